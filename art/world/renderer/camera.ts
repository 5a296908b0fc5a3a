import { cross, sub3, unit3, type Vec3 } from '../../base/maths.ts';

export interface CameraPlan {
  eye: Vec3;
  at?: Vec3;
  /** Degrees from the lower to the upper edge of the picture. */
  fov?: number;
  w: number;
  h: number;
  /** Where the picture shows the point `at`, as shares of the picture's width and height. */
  middle?: readonly [number, number];
}

interface Projected {
  x: number;
  y: number;
  /** Pixels per metre at that place. */
  scale: number;
}

export interface Camera {
  plan: CameraPlan;
  w: number;
  h: number;
  eye: Vec3;
  forward: Vec3;
  right: Vec3;
  up: Vec3;
  /** Pixels per metre, at a distance of one metre. */
  zoom: number;
  x: number;
  y: number;
  /** Whether the camera shows the scene's reflection in the floor at height 0. */
  mirrored: boolean;
  /** Returns where a point of the scene is in the picture (metres; x right, y up, z towards the viewer). */
  project(x: number, y: number, z: number): Projected;
}

export function buildCamera(plan: CameraPlan, mirrored = false): Camera {
  const { at = [0, 0, 0], fov = 24, w, h, middle = [0.5, 0.5] } = plan;
  const eye: Vec3 = [...plan.eye];
  const forward = unit3(sub3(at, eye));
  const right = unit3(cross(forward, [0, 1, 0]));
  const up = cross(right, forward);
  if (mirrored) {
    eye[1] *= -1;
    forward[1] *= -1;
    up[1] *= -1;
  }
  const zoom = h / 2 / Math.tan((fov * Math.PI) / 360);
  const left = w * middle[0];
  const top = h * middle[1];
  return {
    plan,
    w,
    h,
    eye,
    forward,
    right,
    up,
    zoom,
    x: left,
    y: top,
    mirrored,
    project(x, y, z) {
      const a = x - eye[0];
      const b = y - eye[1];
      const c = z - eye[2];
      const scale = zoom / (a * forward[0] + b * forward[1] + c * forward[2]);
      return {
        x: left + scale * (a * right[0] + b * right[1] + c * right[2]),
        y: top - scale * (a * up[0] + b * up[1] + c * up[2]),
        scale,
      };
    },
  };
}
