import type { TablePlan } from '../../../../art/world/props/billiards/table.ts';

/** Pixels per metre of the 3D model. */
export const UNIT = 100;
export const BALL = 44;

/** Size of the table's picture and the place of its middle on the screen of 1920 × 1080. */
export const TABLE = { w: 1448, h: 856, x: 960, y: 580 };

const at = (x: number, y: number) => [x / UNIT, y / UNIT] as const;

/** The lower right quarter of the table, in pixels from its middle. Its cushions are exactly where the balls bounce. */
export const PLAN: TablePlan = {
  nose: at(610, 305),
  corner: { jaws: [at(559, 305), at(599, 335), at(640, 293), at(610, 253)], pocket: at(642, 336), r: 0.385 },
  side: { jaws: [at(41, 335), at(46, 305)], pocket: at(0, 346), r: 0.385 },
};

/** Widths of cushions and rails; the rest of the picture's height is for the shadow. */
export const RIM = { cushion: 0.3, rail: 0.8 };

/** X coordinates of the white ball and of the first ball of the rack, on the screen. */
export const SPOTS = [640, 1210] as const;
