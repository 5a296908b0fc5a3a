import { degreesToRadians, type Spot } from '../numbers.ts';
import { dot, length, minus, plus, times, type Vec3, vec } from './vectors.ts';

interface CameraOptions {
  /** Vertical field of view, in degrees. */
  fov: number;
  near: number;
  far: number;
  /** Size of the canvas. */
  width: number;
  height: number;
  position: Vec3;
  /** In degrees: first about the x axis, then about the camera's own y axis. With 90 and 0 the camera looks along y. */
  turn: { x: number; y: number };
}

/** A place on the canvas. `z` is the depth: −1 at the near plane, 1 at the far plane, more than 1 behind the camera. */
interface Projected extends Spot {
  z: number;
}

/** Finds out where objects of the 3D world appear on the canvas. They are drawn as flat pictures. */
export class Camera3D {
  readonly position: Vec3;
  private readonly right: Vec3;
  private readonly up: Vec3;
  private readonly ahead: Vec3;
  /** Canvas pixels per world unit, at a distance of 1. */
  private readonly zoom: number;

  constructor(private readonly options: CameraOptions) {
    const { fov, height, position, turn } = options;
    this.position = position;
    const x = degreesToRadians(turn.x);
    const y = degreesToRadians(turn.y);
    this.right = vec(Math.cos(y), Math.sin(x) * Math.sin(y), -Math.cos(x) * Math.sin(y));
    this.up = vec(0, Math.cos(x), Math.sin(x));
    this.ahead = vec(-Math.sin(y), Math.sin(x) * Math.cos(y), -Math.cos(x) * Math.cos(y));
    this.zoom = height / 2 / Math.tan(degreesToRadians(fov) / 2);
  }

  project(point: Vec3): Projected {
    const { near, far, width, height } = this.options;
    const from = minus(point, this.position);
    const scale = this.scaleAt(point);
    return {
      x: width / 2 + dot(from, this.right) * scale,
      y: height / 2 - dot(from, this.up) * scale,
      z: (far + near - (2 * far * near) / dot(from, this.ahead)) / (far - near),
    };
  }

  /** Canvas pixels per world unit at this point. */
  scaleAt(point: Vec3): number {
    return this.zoom / dot(minus(point, this.position), this.ahead);
  }

  /** Unit vector from the camera towards the point of the world that is visible at this place of the canvas. */
  unproject({ x, y }: Spot): Vec3 {
    const { width, height } = this.options;
    const aside = plus(times(this.right, x - width / 2), times(this.up, height / 2 - y));
    const way = plus(times(this.ahead, this.zoom), aside);
    return times(way, 1 / length(way));
  }
}
