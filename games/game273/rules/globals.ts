/** State that is kept when the screen is rebuilt. High score, ball and games played are also stored. */
export const newGlobals = () => ({
  /** Key of the stored record. */
  LSNAME: 'pallivant2018',
  /** 1 while the banner slides in. */
  animation: 0,
  /** The chosen ball, 0 to 23. */
  ball: 0,
  /** Touches of the ball in the current try. */
  score: 0,
  highscore: 0,
  /** How the panels move. 0: not at all. 1: to the shop. 2: back to the menu. */
  move: 0,
  /** Number of tries begun. */
  times: 0,
  /** 1 after the screen has been shown for the first time. */
  firsttime: 0,
  /** 1: on. 0: off. The sound is on whenever the game is opened. */
  sound: 1,
});

export type Globals = ReturnType<typeof newGlobals>;
