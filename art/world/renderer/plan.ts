import type { Canvas } from '../../base/canvas.ts';
import { DAY, type Light } from '../light.ts';
import { buildCamera } from './camera.ts';
import { size } from './matrix.ts';
import { buildModel, type Part, placed } from './model.ts';
import { render } from './render.ts';

export interface PlanOptions {
  /** Pixels per metre. */
  unit: number;
  /** Where the scene's origin is in the picture (default: in the centre). */
  origin?: readonly [x: number, y: number];
  /**
   * Radians by which the camera is tilted away from straight down. Tall things then show a little of their near side.
   */
  tilt?: number;
  light?: Light;
  fine?: number;
  skyMaps?: number;
  skySize?: number;
  sunSize?: number;
}

/** Daylight with softer shadows, because the edges of shadows fill most of a picture from above. */
const SOFT_DAY: Light = { ...DAY, sun: { ...DAY.sun, size: 0.16 } };
/** Distance of the camera, in radii of the model. It is so far away that there is no perspective. */
const DISTANCE = 400;
/** Radians by which the light is turned, so that it comes from the upper left of these pictures, too. */
const LIGHT_TURN = -1.2;

/**
 * Draws a scene from above at an exact scale. At height 0, one metre is `unit` pixels: x goes to the right, z goes
 * down. It is for boards and tables on which a game places things by coordinates.
 */
export function planView(parts: readonly Part[], w: number, h: number, options: PlanOptions): Canvas {
  const { unit, origin = [w / 2, h / 2], tilt = 0.2, light = SOFT_DAY, fine = 3 } = options;
  const slope = Math.max(tilt, 1e-3);
  // The tilted camera shortens the depth, so the scene is stretched by the same factor.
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
