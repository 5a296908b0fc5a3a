/** The numbers that rules and screens share, by their names on the page. */
export const newGlobals = () => ({
  /** Row of the player's side in the teams file, and of the one it meets. */
  selectedTeam: 0,
  opponent: 1,
  /** Of the tournament, 0 to 6. */
  match: 0,
  /** Even: the player shoots; odd: the other side does. */
  penalty: 0,
  /** 1 from the moment of the kick. */
  state: 0,
  /** 3 when the shot is set up. */
  touch: 0,
  /** Power, height and side of the other side's shot. */
  powA: 0,
  verA: 0,
  horA: 0,
  /** 1: the keeper saves this shot; 0: it doesn't; −1: not known yet. */
  save: -1,
  /** The keeper's dive, 0 to 6; −1 for none. */
  jump: -1,
  /** 1 once the player has tapped a zone as keeper. */
  playerState: 0,
  /** 0 while the match isn't paused. */
  pause: 0,
  /** Seconds that the shot flies. */
  leaptime: 0,
  /** 1 when a goal has been scored. */
  goal: 0,
  totalScore: 0,
  bestScore: 0,
});
export type Globals = ReturnType<typeof newGlobals>;
