import type { Canvas } from '../../base/canvas.ts';
import type { Vec3 } from '../../base/maths.ts';
import type { Camera } from '../renderer/camera.ts';

/** A finished background and its camera. `camera.project(x, y, z)` returns where a point is in the picture. */
export interface Place {
  canvas: Canvas;
  camera: Camera;
}

/** The view into a place. The defaults of each place suit upright and wide pictures. */
export interface View {
  eye?: Vec3;
  at?: Vec3;
  /** Angle of view from the lower to the upper edge, in degrees. */
  fov?: number;
  /** Position of the point `at` in the picture, as shares of its size. It moves the horizon without a tilted camera. */
  middle?: readonly [number, number];
  /** Samples per pixel in each direction. */
  fine?: number;
}
