import type { Canvas } from '../../base/canvas.ts';
import { smooth, type Vec3 } from '../../base/maths.ts';
import { DAY, type Light } from '../light.ts';
import { plane } from '../mesh/mesh.ts';
import { buildCamera, type Camera } from './camera.ts';
import type { Model, Part } from './model.ts';
import { render } from './render.ts';

/** Ground that shows nothing except the shadows of the things on it. */
export const shadowGround = (reach: number, strength = 0.62): Part => ({
  mesh: plane(reach * 2, reach * 2),
  material: {
    colour: [1, 1, 1],
    shadowOnly: strength,
    noShadow: true,
    fade: (s) => 1 - smooth(reach * 0.7, reach, Math.hypot(s.place[0], s.place[2])),
  },
});

export interface ViewOptions {
  /** Radians by which the camera goes round the thing to the right. The light goes with it. */
  turn?: number;
  /** Radians by which the camera looks down: 0 from the side, π/2 from above. */
  above?: number;
  /**
   * Free space at the edges, as shares of the picture: left, top, right, bottom. Shadows fall to the right, so by
   * default there is space for them. With `noShadow` the thing reaches from edge to edge.
   */
  border?: readonly [number, number, number, number];
  noShadow?: boolean;
  /** Keeps the scale and the centre the same for every `turn`, for frames of a turning thing. */
  steady?: boolean;
  light?: Light;
  fine?: number;
  rim?: number;
}

/**
 * Bounds of the model's solid parts in a picture: left, top, right, bottom. If `steady`, they leave room for a full
 * turn: they include the leftmost, rightmost, nearest and farthest place that each point reaches.
 */
function extent(
  model: Model,
  project: Camera['project'],
  steady: boolean,
  turn: number,
): [number, number, number, number] {
  const box: [number, number, number, number] = [1e9, 1e9, -1e9, -1e9];
  const add = (x: number, y: number, z: number) => {
    const p = project(x, y, z);
    box[0] = Math.min(box[0], p.x);
    box[1] = Math.min(box[1], p.y);
    box[2] = Math.max(box[2], p.x);
    box[3] = Math.max(box[3], p.y);
  };
  const [mx, , mz] = model.middle;
  const sin = Math.sin(turn);
  const cos = Math.cos(turn);
  for (let t = 0; t < model.triangles; t++) {
    if (model.materials[model.materialOf[t]!]!.shadowOnly) continue;
    for (let j = t * 3; j < t * 3 + 3; j++) {
      const i = model.corners[j]! * 3;
      const x = model.points[i]!;
      const y = model.points[i + 1]!;
      const z = model.points[i + 2]!;
      if (!steady) add(x, y, z);
      else {
        const r = Math.hypot(x - mx, z - mz);
        for (const k of [r, -r]) {
          add(mx + cos * k, y, mz - sin * k);
          add(mx + sin * k, y, mz + cos * k);
        }
      }
    }
  }
  return box;
}

/** Distance of the camera, in radii of the model. It is far away, so that there is little perspective. */
const DISTANCE = 9;
const TRIAL_FOV = 10;
/** Slightly less than a right angle, because a camera that looks straight down has no upward direction. */
const STRAIGHT_DOWN = Math.PI / 2 - 1e-3;

/** Draws a model so that it fits the picture. */
export function view(model: Model, w: number, h: number, options: ViewOptions = {}): Canvas {
  const { turn = 0, above = 0.3, noShadow = false, steady = false, light = DAY, fine = 4, rim = 0.35 } = options;
  const [left, top, right, bottom] = options.border ?? (noShadow ? [0, 0, 0, 0] : [0.04, 0.04, 0.2, 0.08]);
  const [mx, my, mz] = model.middle;
  const far = model.radius * DISTANCE;
  const tilt = Math.min(above, STRAIGHT_DOWN);
  const side = Math.cos(tilt) * far;
  const plan = {
    eye: [mx + Math.sin(turn) * side, my + Math.sin(tilt) * far, mz + Math.cos(turn) * side] as Vec3,
    at: model.middle,
    w,
    h,
  };
  // The first camera measures how large the thing is. The second one is zoomed and shifted so that the thing fits.
  const [x0, y0, x1, y1] = extent(model, buildCamera({ ...plan, fov: TRIAL_FOV }).project, steady, turn);
  const zoom = Math.min((w * (1 - left - right)) / (x1 - x0), (h * (1 - top - bottom)) / (y1 - y0));
  const fov = (Math.atan(Math.tan((TRIAL_FOV * Math.PI) / 360) / zoom) * 360) / Math.PI;
  const middle = [
    (1 + left - right) / 2 - (((x0 + x1) / 2 - w / 2) * zoom) / w,
    (1 + top - bottom) / 2 - (((y0 + y1) / 2 - h / 2) * zoom) / h,
  ] as const;
  return render(model, buildCamera({ ...plan, fov, middle }), light, { fine, rim, turn, ground: !noShadow }).canvas;
}
