// The court from the side, in screen units. Rules and pictures share these numbers.

export const FLOOR = 390;
/** x of the walls at both ends, from which the ball bounces back. */
export const LEFT = 22;
export const RIGHT = 778;
export const MIDDLE = 400;

/** x of the left ring and of the right ring. */
export const RINGS = [95, 705] as const;
export const RING_HEIGHT = 186;
export const RING_HALF = 25;
export const BOARDS = [58, 742] as const;
export const BOARD_TOP = 92;
export const BOARD_LOW = 200;

export const BALL_RADIUS = 15;
/** In units per second, per second. */
export const BALL_GRAVITY = 950;

/** Side 0 plays from left to right, side 1 from right to left. */
export type Side = 0 | 1;
export const SIDES = [0, 1] as const;
export const otherSide = (side: Side): Side => (side === 0 ? 1 : 0);
/** x of the ring that a side throws at. */
export const goalOf = (side: Side): number => RINGS[otherSide(side)];
