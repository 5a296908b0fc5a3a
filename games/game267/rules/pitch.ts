// Where things stand on the screen, in units, and how large they are there.

export const WIDTH = 450;
export const HEIGHT = 800;

/** Scale of what stands at this height: lower down is nearer. */
export const perspective = (y: number): number => 0.6 + (0.4 * (y - 200)) / 500;

/** The spot that the ball is kicked from. */
export const BALL = { x: 232, y: 690, radius: 18 };
export const PLAYER = { x: 210, y: 700, left: 188, right: 232, top: 640, bottom: 715 };
export const GOAL = { left: 95, right: 357, y: 165 };
/** A monster's body and its shadow, where the scale is 1. */
export const BODY = { half: 30, tall: 72 };
export const SHADOW = { half: 26, deep: 9 };

interface Seen {
  x: number;
  y: number;
  height: number;
}

/** Where the ball is seen: its middle, and its radius there. */
export function seenBall({ x, y, height }: Seen): { x: number; y: number; radius: number } {
  const radius = BALL.radius * perspective(y);
  return { x, y: y - radius - height, radius };
}
