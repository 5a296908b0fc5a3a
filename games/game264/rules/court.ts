// The court from the side, in the screen's units. Bodies, ball and pictures agree about it.

export const FLOOR = 390;
/** Where the ball comes back from the ends. */
export const LEFT = 22;
export const RIGHT = 778;
export const MIDDLE = 400;

/** The left ring and the right one. */
export const RINGS = [95, 705] as const;
export const RING_HEIGHT = 186;
export const RING_HALF = 25;
export const BOARDS = [58, 742] as const;
export const BOARD_TOP = 92;
export const BOARD_LOW = 200;

export const BALL_RADIUS = 15;
/** Units a second, each second. */
export const BALL_GRAVITY = 950;

/** 0 plays from left to right, 1 from right to left. */
export type Side = 0 | 1;
export const SIDES = [0, 1] as const;
export const otherSide = (side: Side): Side => (side === 0 ? 1 : 0);
/** The ring that a side throws at. */
export const goalOf = (side: Side): number => RINGS[otherSide(side)];
