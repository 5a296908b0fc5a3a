/** State that all screens share. The page can read and set all of it by these names, and the rules follow. */
export const newGlobals = () => ({
  /** The menu or match that is shown. `modes.ts` lists the values. */
  game_state: 0,
  blue_score: 0,
  red_score: 0,
  /** −1 before a kick-off, 0 in play, 1 after a goal by blue, 2 after a goal by red, 3 when the match is won. */
  Goal: -1,
  /** Where to play online: in any room (0), in a new room with a name (1), or in an existing room with a name (2). */
  friends: 0,
  /** Degrees per second that a player turns, and pixels per second that a runner's speed changes each second. */
  speed_rotate: 215,
  speed_move: 400,
  /** Region whose rooms are searched. */
  ID_my_service_region: 'eu',
});

export type Globals = ReturnType<typeof newGlobals>;
