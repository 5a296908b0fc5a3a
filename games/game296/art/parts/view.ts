import { buildCamera, type Camera } from '../../../../art/world/index.ts';

// The pictures use the same camera as the ball in the game: 50 units behind the penalty spot, turned down by 1.4°.
// The penalty spot is 60 units away from the goal line. On a real pitch, that is 11 m.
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
/** The posts are 35 units apart, and the bar is 15 units above the ground. */
export const GOAL = { half: 17.5 * UNIT, height: 15 * UNIT, post: 0.08, string: 0.009 };
