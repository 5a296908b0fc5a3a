/** Numbers of the match. Distances are in pixels of the view, times in seconds. */
export const TUNE = {
  /** Speed of a run, and speed after a bump. */
  topSpeed: 100,
  /** Radius of a player, and how much farther a player who turns on the spot reaches. */
  body: 6,
  sweep: 4,
  /** Distance at which a runner bumps into another player. */
  bumps: 11,
  /**
   * Distances that a player has run with the ball. From `keep` on, releasing the button shoots. At `full` the shot is
   * hardest. After `lose` the ball runs away.
   */
  keep: 30,
  full: 75,
  lose: 110,
  softShot: 150,
  hardShot: 265,
  push: 135,
  /** Speed that the ball loses each second. A ball faster than `trap` bounces off a player. */
  drag: 95,
  trap: 175,
  /** Share of its speed that the ball keeps after it hits a player, and after it hits a board. */
  block: 0.45,
  wall: 0.75,
  /** Time that a player can turn on the spot with the ball before losing it. */
  idle: 3.5,
  /** Time after a steal in which nobody can steal the ball again. */
  safe: 0.35,
  /** Time before the whistle, and time of cheering after a goal. */
  ready: 2.5,
  show: 1.8,
  /** Distance from the ball at a kick-off, for the first and the second player of a side. */
  back: 30,
  farBack: 110,
  /** Time without a goal until both goals grow, with two players and with four. */
  widen: 25,
  widenTeams: 10,
  goals: 5,
};

/** The pitch between its boards. `mouth` and `wide` are half the height of a goal, before and after it grows. */
export const PITCH = { left: 27, right: 324, top: 45, bottom: 192, x: 175.5, y: 118.5, mouth: 30.5, wide: 40 };
export const STEP = 1 / 60;
