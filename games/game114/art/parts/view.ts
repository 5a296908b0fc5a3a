import { buildCamera, type Camera, type GoalLook } from '../../../../art/world/index.ts';
import { AREA, MOUTH } from '../../pitch.ts';

export { AREA, LINE, RUN } from '../../pitch.ts';

/** Size of the screen in game units. Wide phones show more on both sides, up to the width `wide`. */
export const SCREEN = { w: 854, h: 480, wide: 1056 };

const HALF = 3.66;
/** Pixels per metre at the goal line, then the camera's distance from that line and its height, both in metres. */
const UNIT = (MOUTH.right - MOUTH.left) / 2 / HALF;
const FAR = 30.6;
const HIGH = 4.5;
const HORIZON = MOUTH.ground - UNIT * HIGH;

/** The camera looks horizontally, so the goal is a true rectangle. The horizon is above the picture. */
export const plan = (w: number, h: number) => ({
  eye: [0, HIGH, FAR] as [number, number, number],
  at: [0, HIGH, 0] as [number, number, number],
  fov: (2 * Math.atan(SCREEN.h / 2 / (UNIT * FAR)) * 180) / Math.PI,
  middle: [0.5, HORIZON / SCREEN.h] as const,
  w,
  h,
});
/** The same view, but of the whole area. */
export const areaPlan = (w: number, h: number) => ({
  ...plan(w, h),
  fov: (2 * Math.atan(AREA.h / 2 / (UNIT * FAR)) * 180) / Math.PI,
  middle: [0.5, (HORIZON - AREA.y) / AREA.h] as const,
});
export const VIEW: Camera = buildCamera(plan(SCREEN.w, SCREEN.h));

const POST = 0.085;
export const GOAL: GoalLook = {
  half: HALF + POST,
  height: (MOUTH.ground - MOUTH.top) / UNIT + POST,
  post: POST,
  string: 0.014,
};

/** Screen position of the ball on the penalty spot. */
export const SPOT = VIEW.project(0, 0, 11);
