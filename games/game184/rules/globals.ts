/** What lives on from screen to screen. The page reads and sets all of it by these names, and the rules obey. */
export const newGlobals = () => ({
  /** Which menu or match shows; see `modes.ts`. */
  game_state: 0,
  blue_score: 0,
  red_score: 0,
  /** −1 before a kick-off, 0 in play, 1 after a goal of blue and 2 after one of red, 3 once the match is won. */
  Goal: -1,
  /** How an online match is found: any room (0), a new one with a name (1), or one by its name (2). */
  friends: 0,
  /** Degrees a second of a player who turns, and what a run gains and loses in a second. */
  speed_rotate: 215,
  speed_move: 400,
  /** The part of the world whose rooms are looked for. */
  ID_my_service_region: 'eu',
});

export type Globals = ReturnType<typeof newGlobals>;
