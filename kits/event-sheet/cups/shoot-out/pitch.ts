import type { Point } from '../../geometry/angles.ts';

// The match in its own pixels: we look from behind the spot at the goal. Across the pitch the ball's mark on the ground
// moves, and things become smaller up to the goal line.

export const SPOT: Point = { x: 400, y: 411 };
export const GOAL_LINE = 180;
/** Middles of the posts where they stand, and the height of the crossbar's middle. */
export const POSTS = [168, 643] as const;
export const BAR = 22;
/** Half as thick as posts and bar are for the ball. */
export const THICK = 6;
/** Where the ball's mark meets the net behind the line, and the boards beside the goal. */
export const NET = 164;
export const BOARDS = 139;
/** The strip of the goal line in which a keeper can hold the ball. */
export const SAVING = { from: 176, to: 202 };

/** What an aim, which is so large, has to touch for a ball to come down under the net's roof. */
const AIM = { w: 20, h: 18 };
const INSIDE = { left: 171, right: 629, top: 27, bottom: 163 };

export const scaleAt = (y: number): number => 0.4 + (0.6 * (y - GOAL_LINE)) / 270;

/** Whether an aim touches the goal or the boards beside it. */
export const isAtGoal = ({ x, y }: Point): boolean => {
  const touches = (left: number, top: number, right: number, bottom: number) =>
    x + AIM.w > left && x - AIM.w < right && y + AIM.h > top && y - AIM.h < bottom;
  return touches(INSIDE.left, INSIDE.top, INSIDE.right, INSIDE.bottom) || touches(-9, 107, 800, BOARDS);
};
