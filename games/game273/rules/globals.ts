/** What lives on when the screen begins anew; high score, ball and games played are stored as well. */
export const newGlobals = () => ({
  LSNAME: 'pallivant2018',
  /** 1 while the banner slides in. */
  animation: 0,
  /** The chosen ball, 0 to 23. */
  ball: 0,
  /** Touches in the current try. */
  score: 0,
  highscore: 0,
  /** The panels: 0 still, 1 to the shop, 2 back to the menu. */
  move: 0,
  /** Tries begun. */
  times: 0,
  /** 1 after the first start of the screen. */
  firsttime: 0,
  /** 1 on, 0 off; on at every launch. */
  sound: 1,
});

export type Globals = ReturnType<typeof newGlobals>;
