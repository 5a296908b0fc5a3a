import { MOUTH } from './pitch.ts';

/**
 * An area of the goal that a tap can choose for the keeper's dive. The dive codes 3 and 4 lead to the right, 5 and 6 to
 * the left, and 0 to 2 stay in the middle.
 */
export interface Zone {
  /** Position and size on the screen. */
  area: readonly [x: number, y: number, w: number, h: number];
  diveCode: number;
  /** 1 left, 2 right, 0 middle. */
  zoneClass: number;
}

const LEFT = MOUTH.left;
const TOP = MOUTH.top;
const WIDE = 144;

export const ZONES: readonly Zone[] = [
  { area: [LEFT, TOP, WIDE, 83], diveCode: 6, zoneClass: 1 },
  { area: [LEFT, TOP + 83, WIDE, 83], diveCode: 5, zoneClass: 1 },
  { area: [LEFT + WIDE, TOP, WIDE, 55], diveCode: 0, zoneClass: 0 },
  { area: [LEFT + WIDE, TOP + 55, WIDE, 56], diveCode: 2, zoneClass: 0 },
  { area: [LEFT + WIDE, TOP + 111, WIDE, 55], diveCode: 1, zoneClass: 0 },
  { area: [LEFT + 2 * WIDE, TOP, WIDE, 83], diveCode: 4, zoneClass: 2 },
  { area: [LEFT + 2 * WIDE, TOP + 83, WIDE, 83], diveCode: 3, zoneClass: 2 },
];
