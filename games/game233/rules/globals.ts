/** State that all screens share. The page can read and set all of it by these names, and the rules follow. */
export const newGlobals = () => ({
  /** On one device: whose turn it is, 0 or 1. It is −1 while nobody can aim. */
  Turno: -1,
  PontosP1: 0,
  PontosP2: 0,
  /**
   * On two devices: the side of this device (1 blue, 2 red), the side whose turn it is, and the seconds left in the
   * turn.
   */
  GlobalPlayer: 0,
  GlobalTurno: 0,
  Tempo: 26,
  GAME_NAME: 'brennock-quillmar-online',
  INSTANCE_NAME: 'default',
  /** State of a match on two devices: "waiting", "organizando", "READY" or "VALENDO" (in play). */
  GameState: 'waiting',
  /** "GameOver" between a win and the next match. */
  notif: '',
  ROOM_NAME: 'RANDOM',
  MyUsername: 'PLAYER',
  /** The field into which the keyboard writes: 1 for the name, 2 for the room. */
  activeTextTeclado: 0,
  audioGame: 0,
});

export type Globals = ReturnType<typeof newGlobals>;
