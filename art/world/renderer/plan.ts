import type { Canvas } from '../../base/canvas.ts';
import { DAY, type Light } from '../light.ts';
import { buildCamera } from './camera.ts';
import { size } from './matrix.ts';
import { buildModel, type Part, placed } from './model.ts';
import { render } from './render.ts';

export interface PlanOptions {
  /** Pixels in a metre. */
  unit: number;
  /** Where in the picture the scene's middle lies (default: its middle). */
  origin?: readonly [x: number, y: number];
  /** Radians off straight down: what stands high shows a little of its near side. */
  tilt?: number;
  light?: Light;
  fine?: number;
  skyMaps?: number;
  skySize?: number;
  sunSize?: number;
}

/** Seen from above, most of a picture is shadow edges: they are softer here. */
const SOFT_DAY: Light = { ...DAY, sun: { ...DAY.sun, size: 0.16 } };
/** So far away that there is no perspective left. */
const DISTANCE = 400;
/** The light comes from the upper left of the picture here too. */
const LIGHT_TURN = -1.2;

/**
 * A scene from above, true to measure: what lies at height 0 is exactly `unit` pixels a metre from the origin, to the
 * right along x and down along z. For boards and tables on which a game places things by numbers.
 */
export function planView(parts: readonly Part[], w: number, h: number, options: PlanOptions): Canvas {
  const { unit, origin = [w / 2, h / 2], tilt = 0.2, light = SOFT_DAY, fine = 3 } = options;
  const slope = Math.max(tilt, 1e-3);
  // The slanting look shortens depth: the scene is stretched by as much.
  const model = buildModel(placed(parts, size(1, 1, 1 / Math.cos(slope))));
  const far = model.radius * DISTANCE;
  const camera = buildCamera({
    eye: [0, Math.cos(slope) * far, Math.sin(slope) * far],
    fov: (Math.atan(h / 2 / unit / far) * 360) / Math.PI,
    middle: [origin[0] / w, origin[1] / h],
    w,
    h,
  });
  const { skyMaps = 72, skySize = 384, sunSize = 1024 } = options;
  return render(model, camera, light, { fine, turn: LIGHT_TURN, skyMaps, skySize, sunSize, sunMaps: 18 }).canvas;
}
