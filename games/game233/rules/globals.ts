/** What lives on from screen to screen. The page reads and sets all of it by these names, and the rules obey. */
export const newGlobals = () => ({
  /** On one device: whose turn it is, 0 or 1; −1 while nobody may aim. */
  Turno: -1,
  PontosP1: 0,
  PontosP2: 0,
  /** Over two devices: this one's side (1 blue, 2 red), whose turn it is, and the seconds that are left of it. */
  GlobalPlayer: 0,
  GlobalTurno: 0,
  Tempo: 26,
  GAME_NAME: 'brennock-quillmar-online',
  INSTANCE_NAME: 'default',
  /** "waiting", "organizando", "READY" and "VALENDO", which is play. */
  GameState: 'waiting',
  /** "GameOver" between a win and the next match. */
  notif: '',
  ROOM_NAME: 'RANDOM',
  MyUsername: 'PLAYER',
  /** The field that the keyboard writes into: 1 the name, 2 the room. */
  activeTextTeclado: 0,
  audioGame: 0,
});

export type Globals = ReturnType<typeof newGlobals>;
