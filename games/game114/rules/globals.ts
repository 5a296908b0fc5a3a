/** Numbers that rules and screens share. Scripts of the page can use them as global variables. */
export const newGlobals = () => ({
  /** Rows of the player's team and of its opponent in the teams file. */
  selectedTeam: 0,
  opponent: 1,
  /** Number of the match in the tournament, 0 to 6. */
  match: 0,
  /** Number of the penalty. The player shoots if it is even, the other team if it is odd. */
  penalty: 0,
  /** 1 from the moment of the kick. */
  state: 0,
  /** 3 as soon as the shot's aim is fixed. */
  touch: 0,
  /** Power, height and side of the other team's shot. */
  powA: 0,
  verA: 0,
  horA: 0,
  /** 1: the keeper saves this shot. 0: he doesn't. −1: not decided yet. */
  save: -1,
  /** Code of the keeper's dive, 0 to 6. −1 if he doesn't dive. */
  jump: -1,
  /** 1 as soon as the player's keeper has started a dive. */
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
