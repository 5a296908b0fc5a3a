import type { TablePlan } from '../../../../art/world/props/billiards/table.ts';

/** Pixels per metre of the table's model. */
export const UNIT = 100;
/**
 * Pixels per step of the table's grid. From the table's middle, the cushions are 50 steps to each side and 25 steps up
 * and down.
 */
const STEP = 13.8;

const at = (x: number, y: number) => [(x * STEP) / UNIT, (y * STEP) / UNIT] as const;

/** One quarter of the table. The others mirror it. Jaws and pockets are in the same places as in the game's physics. */
export const PLAN: TablePlan = {
  nose: at(50, 25),
  corner: { jaws: [at(46, 25), at(50, 29), at(54, 25), at(50, 21)], pocket: [7.08, 3.57], r: 0.37 },
  side: { jaws: [at(2, 29), at(4, 25)], pocket: [0, 3.79], r: 0.33 },
};

/** Size of the table's pictures in pixels. They all have the same middle. */
export const TABLE = { w: 1600, h: 910 };
