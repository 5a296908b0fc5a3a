import { degreesToRadians, type Spot } from '../numbers.ts';
import { dot, length, minus, plus, times, type Vec3, vec } from './vectors.ts';

interface CameraOptions {
  /** How much it sees from top to bottom, in degrees. */
  fov: number;
  near: number;
  far: number;
  /** The canvas. */
  width: number;
  height: number;
  position: Vec3;
  /** Turned about x and then about its own y, in degrees: 90 and 0 look along y, with z up. */
  turn: { x: number; y: number };
}

/** Where a place of the world is seen, and how deep: −1 at the near plane, 1 at the far one, more behind the camera. */
interface Projected extends Spot {
  z: number;
}

/** Nothing is drawn in 3D: pictures are put where this camera sees the things that they show. */
export class Camera3D {
  readonly position: Vec3;
  private readonly right: Vec3;
  private readonly up: Vec3;
  private readonly ahead: Vec3;
  /** Pixels of the canvas that a unit takes at a distance of one. */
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

  /** How many pixels of the canvas a unit takes there. */
  scaleAt(point: Vec3): number {
    return this.zoom / dot(minus(point, this.position), this.ahead);
  }

  /** The way, one unit long, from the camera to whatever is seen at a place of the canvas. */
  unproject({ x, y }: Spot): Vec3 {
    const { width, height } = this.options;
    const aside = plus(times(this.right, x - width / 2), times(this.up, height / 2 - y));
    const way = plus(times(this.ahead, this.zoom), aside);
    return times(way, 1 / length(way));
  }
}
