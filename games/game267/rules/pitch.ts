// Places and sizes of the objects on the screen, in units.

export const WIDTH = 450;
export const HEIGHT = 800;

/** Scale of an object at this y. Objects further down are nearer, so they are larger. */
export const perspective = (y: number): number => 0.6 + (0.4 * (y - 200)) / 500;

/** The spot from which the ball is kicked. */
export const BALL = { x: 232, y: 690, radius: 18 };
export const PLAYER = { x: 210, y: 700, left: 188, right: 232, top: 640, bottom: 715 };
export const GOAL = { left: 95, right: 357, y: 165 };
/** Size of a monster's body and of its shadow, at scale 1. */
export const BODY = { half: 30, tall: 72 };
export const SHADOW = { half: 26, deep: 9 };

interface Seen {
  x: number;
  y: number;
  height: number;
}

/** Returns the centre and the radius of the ball as the player sees it on the screen. */
export function seenBall({ x, y, height }: Seen): { x: number; y: number; radius: number } {
  const radius = BALL.radius * perspective(y);
  return { x, y: y - radius - height, radius };
}
