import type { TablePlan } from '../../../../art/world/props/billiards/table.ts';

/** Pixels in a metre of the model. */
export const UNIT = 100;
/** One step of the table's grid, in pixels; the noses lie 50 steps to the side of the middle and 25 above and below. */
const STEP = 13.8;

const at = (x: number, y: number) => [(x * STEP) / UNIT, (y * STEP) / UNIT] as const;

/** A quarter of the table, which is the same in all four: jaws and pockets where the rules have them. */
export const PLAN: TablePlan = {
  nose: at(50, 25),
  corner: { jaws: [at(46, 25), at(50, 29), at(54, 25), at(50, 21)], pocket: [7.08, 3.57], r: 0.37 },
  side: { jaws: [at(2, 29), at(4, 25)], pocket: [0, 3.79], r: 0.33 },
};

/** The pictures of the table, middle on middle. */
export const TABLE = { w: 1600, h: 910 };
