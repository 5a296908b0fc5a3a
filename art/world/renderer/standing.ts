import type { Canvas } from '../../base/canvas.ts';
import type { Vec3 } from '../../base/maths.ts';
import { COAT, type Light } from '../light.ts';
import { buildCamera, type CameraPlan } from './camera.ts';
import type { Model } from './model.ts';
import { render } from './render.ts';

// Draws things at a fixed scale, for frames that a game puts on its own ground: all things keep their size relative to
// each other, also while they turn. `view` fits each picture by itself instead, so a long vehicle would shrink while it
// turns.

interface Sight {
  /** Radians by which the camera goes round the thing to the right, and by which it looks down. */
  turn?: number;
  above?: number;
  /** Metres from the camera to the thing's centre. A near camera shows more perspective. */
  distance?: number;
}

/**
 * A distance in metres from which there is no perspective. Such pictures fit ground that is only turned and squashed.
 */
export const FAR_AWAY = 300;

interface StandingOptions extends Sight {
  /** Pixels per metre at the thing's centre. */
  unit: number;
  /**
   * Where the picture shows the origin of the thing's ground. If it's a single number, the thing is centred, and its
   * lowest point is this many pixels above the lower edge.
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

/** Bounds of the solid parts in the picture (left, top, right, bottom), measured from the centre of the model. */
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

/** The largest scale at which a thing fits a frame in all these views. */
export function largestUnit(model: Model, w: number, h: number, foot: number, sights: readonly Sight[]): number {
  const units = sights.map((sight) => {
    const [left, top, right, low] = extent(model, plan(model.middle, 100, 100, 1, sight));
    return Math.min((w - 4) / (right - left), (h - foot - 2) / (low - top));
  });
  return Math.min(...units);
}

/** Removes the faintest traces of a shadow. Nobody sees them, but they double the size of the file. */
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
