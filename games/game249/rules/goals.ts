/** A goal of one size. */
export interface Goal {
  /** The ball is in when its middle lies below `yContact` and beyond `xContact`. */
  xContact: number;
  yContact: number;
  /** Roof and back: middle and width. */
  bars: readonly [Crossbar, Crossbar];
  /** Of its picture; mirrored at the right. */
  scale: number;
}
type Crossbar = readonly [x: number, y: number, width: number];

const goal = (xContact: number, yContact: number, roof: Crossbar, back: Crossbar, scale: number): Goal => ({
  xContact,
  yContact,
  bars: [roof, back],
  scale,
});

/** How the roof and the back of a goal lean, in degrees. */
export const LEANS = { left: [10, -70], right: [-10, 70] } as const;

// The two sides aren't quite alike.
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

/** The goal of a size step, which begins at −1; beyond the largest it stays that one. */
export const goalOf = (side: 'left' | 'right', step: number): Goal => GOALS[side][Math.min(step, 2) + 1]!;
