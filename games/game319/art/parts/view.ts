import { buildCamera, type Camera } from '../../../../art/world/index.ts';

// The keeper's eye: 10 units above the ground, level, 33 units behind the goal line. The goal is 15 units high.
export const UNIT = 2.44 / 15;
const EYE = 62;
/** Where the goal line and the ball's start are in the place, in metres. */
export const LINE = EYE - 33 * UNIT;
export const BALL = EYE - 125 * UNIT;

export const PLAN = {
  eye: [0, 10 * UNIT, EYE] as [number, number, number],
  at: [0, 10 * UNIT, 0] as [number, number, number],
  fov: 45,
  w: 1280,
  h: 768,
};
export const VIEW: Camera = buildCamera(PLAN);
