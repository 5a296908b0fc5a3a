/** The measures of a goal of one size. */
export interface Goal {
  /** A ball is in the goal when its middle is below `yContact` and beyond `xContact`. */
  xContact: number;
  yContact: number;
  /** The goal's roof and its back. */
  bars: readonly [Crossbar, Crossbar];
  /** Scale of the goal's picture. It is negative on the right, where the picture is mirrored. */
  scale: number;
}
type Crossbar = readonly [x: number, y: number, width: number];

const goal = (xContact: number, yContact: number, roof: Crossbar, back: Crossbar, scale: number): Goal => ({
  xContact,
  yContact,
  bars: [roof, back],
  scale,
});

/** Angles of the roof and the back of a goal, in degrees. */
export const LEANS = { left: [10, -70], right: [-10, 70] } as const;

// The left and the right goal differ a little.
const GOALS = {
  left: [
    goal(55, 270, [20, 260, 50], [0, 290, 50], 0.75),
    goal(55, 270, [30, 210, 50], [20, 220, 50], 1),
    goal(67, 220, [33, 176, 80], [20, 195, 60], 1.25),
    goal(80, 186, [47, 126, 80], [20, 150, 60], 1.5),
  ],
  right: [
    goal(760, 270, [780, 260, 50], [800, 290, 50], -0.75),
    goal(760, 270, [770, 210, 50], [780, 220, 50], -1),
    goal(740, 220, [760, 176, 60], [780, 195, 50], -1.25),
    goal(718, 186, [753, 126, 80], [780, 150, 60], -1.5),
  ],
} as const;

/** The goal for a size step. Steps begin at −1. From step 2 on, the goal doesn't grow any more. */
export const goalOf = (side: 'left' | 'right', step: number): Goal => GOALS[side][Math.min(step, 2) + 1]!;
