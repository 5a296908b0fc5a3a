import type { Point } from './faces.ts';
import { PIN } from './measures.ts';
import { type Fit, fieldOfView, ViewCamera } from './view-camera.ts';

/** The camera's distance behind the rolling ball, in centimetres. */
const TRAIL = 400;
/** The camera that follows the ball stops here, where it can show every pin as it falls. */
export const LAST_VIEW = PIN.head - 400;

interface View {
  height: number;
  /** The height that the picture shows at a distance of 1. */
  span: number;
  /** The position of the horizon: its distance from the picture's upper edge, as a share of the height. */
  horizon: number;
}

/** The views in landscape and in portrait orientation. */
const LYING: View = { height: 64, span: 0.27, horizon: 0.355 };
const UPRIGHT: View = { height: 125, span: 0.68, horizon: 0.37 };
/**
 * Near the pins, the view in portrait orientation changes to this one. Otherwise the lit picture would fill the screen.
 */
const UPRIGHT_NEAR: View = { height: 96, span: 0.86, horizon: 0.38 };

const share = (from: number, to: number, x: number) => Math.min(1, Math.max(0, (x - from) / (to - from)));

/**
 * The bowler's view from any place behind the ball. The camera looks level down the lane, so that pins look straight,
 * and the picture is shifted instead. In portrait orientation the camera is higher, so that the lane fills the height
 * of the screen.
 */
const bowlersView: Fit = (camera, shape) => {
  const upright = share(1.6, 0.46, shape);
  const near = share(500, LAST_VIEW, camera.z);
  const sunk = near * near * (3 - 2 * near);
  const view = (key: keyof View) => {
    const high = UPRIGHT[key] + (UPRIGHT_NEAR[key] - UPRIGHT[key]) * sunk;
    return LYING[key] + (high - LYING[key]) * upright;
  };
  camera.y = view('height');
  camera.lens.fieldOfView = fieldOfView(view('span'));
  camera.lens.horizon = view('horizon');
};

/** A camera at the point `at` that looks towards `to`. `span`: the height that the picture shows at a distance of 1. */
export function looking(name: string, at: Point, to: Point, span: number): ViewCamera {
  const [x, y, z] = to.map((value, i) => value - at[i]!) as Point;
  const degrees = 180 / Math.PI;
  const camera = new ViewCamera(name, {
    x: at[0],
    y: at[1],
    z: at[2],
    rotationX: -Math.atan2(y, Math.hypot(x, z)) * degrees,
    rotationY: Math.atan2(x, z) * degrees,
  });
  Object.assign(camera.lens, { fieldOfView: fieldOfView(span), near: 8 });
  return camera;
}

const bowling = (level: number) => new ViewCamera(`MainCamera_${level}`, { z: -TRAIL }, bowlersView);

/**
 * All cameras of the hall. A name says what the camera is for: "MainCamera_" and the number of a level, or "Camera_0…"
 * for the main menu.
 */
export const hallCameras = (): ViewCamera[] => [
  looking('MainCamera_0', [30, 19, 560], [-6, 40, 1500], 0.6),
  looking('MainCamera_1', [-30, 120, 700], [0, 50, 1800], 0.5),
  looking('MainCamera_2', [-30, 120, 700], [0, 50, 1800], 0.5),
  bowling(3),
  looking('IntroCamera', [0, 74, 1240], [0, 24, 1830], 0.4),
  looking('Camera_01', [30, 19, 560], [-6, 40, 1500], 0.6),
  looking('Camera_02', [-60, 26, -20], [20, 30, 1830], 0.54),
  looking('Camera_03', [40, 60, -230], [10, 20, 300], 0.73),
  looking('Camera_04', [-30, 120, 700], [0, 50, 1800], 0.5),
];
