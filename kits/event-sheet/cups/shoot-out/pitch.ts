import type { Point } from '../../geometry/angles.ts';

// Positions are in pixels. The player sees the goal from behind the penalty spot. The ball's mark is the point on the
// ground below the ball. It moves up the screen towards the goal, and the ball becomes smaller.

export const SPOT: Point = { x: 400, y: 411 };
export const GOAL_LINE = 180;
/** The x of each post where it stands on the ground, and the y of the crossbar, each at the middle of its thickness. */
export const POSTS = [168, 643] as const;
export const BAR = 22;
/** Half the thickness of posts and crossbar, for a ball that hits them. */
export const THICK = 6;
/** The y at which the ball's mark reaches the net behind the goal line, and the boards beside the goal. */
export const NET = 164;
export const BOARDS = 139;
/** A keeper can hold the ball while the y of the ball's mark is in this range. */
export const SAVING = { from: 176, to: 202 };

/** Half the size of an aim, and the inside of the goal. If they touch, the ball stays under the roof of the net. */
const AIM = { w: 20, h: 18 };
const INSIDE = { left: 171, right: 629, top: 27, bottom: 163 };

export const scaleAt = (y: number): number => 0.4 + (0.6 * (y - GOAL_LINE)) / 270;

/** Whether an aim touches the goal or the boards beside it. */
export const isAtGoal = ({ x, y }: Point): boolean => {
  const touches = (left: number, top: number, right: number, bottom: number) =>
    x + AIM.w > left && x - AIM.w < right && y + AIM.h > top && y - AIM.h < bottom;
  return touches(INSIDE.left, INSIDE.top, INSIDE.right, INSIDE.bottom) || touches(-9, 107, 800, BOARDS);
};
