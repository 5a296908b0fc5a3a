import type { Canvas } from '../../base/canvas.ts';
import type { Vec3 } from '../../base/maths.ts';
import type { Camera } from '../renderer/camera.ts';

/** A finished background and the camera that saw it: `camera.project(x, y, z)` tells where things stand in it. */
export interface Place {
  canvas: Canvas;
  camera: Camera;
}

/** The view into a place; each has defaults that suit upright and wide pictures. */
export interface View {
  eye?: Vec3;
  at?: Vec3;
  /** Degrees from the lower to the upper edge. */
  fov?: number;
  /** Where in the picture the point looked at lies, as shares of its size: a level view with a high or low horizon. */
  middle?: readonly [number, number];
  /** Samples each way in a pixel. */
  fine?: number;
}
