/** Numbers of the match; distances in pixels of the view, times in seconds. */
export const TUNE = {
  /** Of a run, and of a bump. */
  topSpeed: 100,
  /** Radius of a player; one who turns on the spot reaches a little farther. */
  body: 6,
  sweep: 4,
  /** At which a runner bumps into another. */
  bumps: 11,
  /** Let go after fewer pixels with the ball, it stays at the feet; after this many the shot is hardest; then it runs away. */
  keep: 30,
  full: 75,
  lose: 110,
  softShot: 150,
  hardShot: 265,
  push: 135,
  /** What the ball loses of its speed in a second; a faster one than `trap` bounces off a body. */
  drag: 95,
  trap: 175,
  /** Of its speed after a body, and after a board. */
  block: 0.45,
  wall: 0.75,
  /** How long somebody may turn on the spot with the ball, in all. */
  idle: 3.5,
  /** After a steal nobody steals it back. */
  safe: 0.35,
  /** Before the whistle, and while a goal is cheered. */
  ready: 2.5,
  show: 1.8,
  /** From a first player to the ball at a kick-off, and from a second one. */
  back: 30,
  farBack: 110,
  /** Without a goal for so long, both goals grow; sooner with four players. */
  widen: 25,
  widenTeams: 10,
  goals: 5,
};

/** The field between its boards, and half the height of a goal. */
export const PITCH = { left: 27, right: 324, top: 45, bottom: 192, x: 175.5, y: 118.5, mouth: 30.5, wide: 40 };
export const STEP = 1 / 60;
