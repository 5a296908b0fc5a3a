import { buildCamera, type Camera } from '../../../../art/world/index.ts';

// The pictures are seen by the camera that places the ball: 50 units behind the penalty spot, turned down by 1.4°.
// A unit is so long that the spot lies 11 m before the goal line.
const UNIT = 11 / 60;
const FALL = Math.tan((1.4 * Math.PI) / 180);

export const PLAN = {
  eye: [-1.11 * UNIT, 5.33 * UNIT, 110 * UNIT] as [number, number, number],
  at: [-1.11 * UNIT, (5.33 - 110 * FALL) * UNIT, 0] as [number, number, number],
  fov: 15,
  w: 1360,
  h: 640,
};
export const VIEW: Camera = buildCamera(PLAN);
/** Posts 35 apart, bar 15 above the ground. */
export const GOAL = { half: 17.5 * UNIT, height: 15 * UNIT, post: 0.08, string: 0.009 };
