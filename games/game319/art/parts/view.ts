import { buildCamera, type Camera } from '../../../../art/world/index.ts';

// The camera is the keeper's eye. It is 10 units above the ground and 33 units behind the goal line, and looks straight
// ahead. The goal is 15 units high. On a real pitch, that is 2.44 m.
export const UNIT = 2.44 / 15;
const EYE = 62;
/** z of the goal line and of the place where shots start, in metres. */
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
