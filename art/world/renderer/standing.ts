import type { Canvas } from '../../base/canvas.ts';
import type { Vec3 } from '../../base/maths.ts';
import { COAT, type Light } from '../light.ts';
import { buildCamera, type CameraPlan } from './camera.ts';
import type { Model } from './model.ts';
import { render } from './render.ts';

// Pictures at a scale of one's own, for frames that a game sets on its ground: all things and turns stay true to measure.
// `view` fits each picture for itself instead, so that a long vehicle would shrink while it turns.

interface Sight {
  /** Radians the camera goes round the thing to the right, and looks down. */
  turn?: number;
  above?: number;
  /** Metres from the eye to its middle: near eyes see more perspective. */
  distance?: number;
}

/** So far away that there is no perspective left: pictures fit ground that is only turned and squashed. */
export const FAR_AWAY = 300;

interface StandingOptions extends Sight {
  /** Pixels in a metre at the thing's middle. */
  unit: number;
  /**
   * Where the origin of its ground lies in the picture. A number: it is centred across, and its lowest point stands so
   * many pixels above the lower edge.
   */
  foot: number | readonly [x: number, y: number];
  light?: Light;
  fine?: number;
  ground?: boolean;
}

function plan([x, y, z]: Vec3, w: number, h: number, unit: number, sight: Sight): CameraPlan {
  const { turn = 0, above = 0.15, distance = 12 } = sight;
  const side = Math.cos(above) * distance;
  return {
    eye: [x + Math.sin(turn) * side, y + Math.sin(above) * distance, z + Math.cos(turn) * side] as Vec3,
    at: [x, y, z],
    fov: (Math.atan(h / 2 / unit / distance) * 360) / Math.PI,
    w,
    h,
  };
}

/** Where the solid parts lie in a picture whose middle is the model's: left, top, right, bottom. */
function extent(model: Model, view: CameraPlan): [number, number, number, number] {
  const { project } = buildCamera({ ...view, middle: [0, 0] });
  const box: [number, number, number, number] = [1e9, 1e9, -1e9, -1e9];
  for (let t = 0; t < model.triangles; t++) {
    if (model.materials[model.materialOf[t]!]!.shadowOnly) continue;
    for (let j = t * 3; j < t * 3 + 3; j++) {
      const i = model.corners[j]! * 3;
      const { x, y } = project(model.points[i]!, model.points[i + 1]!, model.points[i + 2]!);
      box[0] = Math.min(box[0], x);
      box[1] = Math.min(box[1], y);
      box[2] = Math.max(box[2], x);
      box[3] = Math.max(box[3], y);
    }
  }
  return box;
}

/** The largest scale at which a thing fits a frame from all these sides. */
export function largestUnit(model: Model, w: number, h: number, foot: number, sights: readonly Sight[]): number {
  const units = sights.map((sight) => {
    const [left, top, right, low] = extent(model, plan(model.middle, 100, 100, 1, sight));
    return Math.min((w - 4) / (right - left), (h - foot - 2) / (low - top));
  });
  return Math.min(...units);
}

/** The last traces of a shadow are seen by nobody, but double the weight of a picture. */
function dropTraces(canvas: Canvas, least = 7): Canvas {
  const context = canvas.getContext('2d');
  const image = context.getImageData(0, 0, canvas.width, canvas.height);
  for (let i = 3; i < image.data.length; i += 4) if (image.data[i]! < least) image.data.fill(0, i - 3, i + 1);
  context.putImageData(image, 0, 0);
  return canvas;
}

export function standing(model: Model, w: number, h: number, options: StandingOptions): Canvas {
  const { unit, foot, turn = 0, light = COAT, fine = 4, ground = true } = options;
  const centred = typeof foot === 'number';
  const view = plan(centred ? model.middle : [0, 0, 0], w, h, unit, options);
  let middle: [number, number];
  if (centred) {
    const [left, , right, low] = extent(model, view);
    middle = [0.5 - (left + right) / 2 / w, (h - foot - low) / h];
  } else middle = [foot[0] / w, foot[1] / h];
  const { canvas } = render(model, buildCamera({ ...view, middle }), light, { fine, rim: 0.35, turn, ground });
  return ground ? dropTraces(canvas) : canvas;
}
