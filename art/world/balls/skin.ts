import { newSurface, type Surface } from '../surface.ts';

/** A point of a ball. */
export interface BallSurface extends Surface {
  /** Depth of a finger hole, from 0 to 1. */
  pit: number;
  /** Share of the skin's fluff that stands here. */
  fluff: number;
  /** The picture is large enough for pebbles and fuzz. */
  fine: boolean;
}
export const newBallSurface = (fine: boolean): BallSurface => ({ ...newSurface(), pit: 0, fluff: 1, fine });

/** What tells one ball from another: paint on a sphere of radius 1, and a height for seams and pebbles. */
export interface BallSkin {
  rough: number;
  mirror: number;
  wrap?: number;
  fluff?: number;
  paint(s: BallSurface, x: number, y: number, z: number): void;
  height?(x: number, y: number, z: number, fine: boolean): number;
}

/** Signed distance to the curved seam that tennis balls and baseballs share; `bend` shapes it. */
export function curvedSeam(x: number, y: number, z: number, bend: number): number {
  const f = z - bend * (x * x - y * y);
  const gx = -2 * bend * x;
  const gy = 2 * bend * y;
  const out = gx * x + gy * y + z;
  const tx = gx - out * x;
  const ty = gy - out * y;
  const tz = 1 - out * z;
  return f / Math.sqrt(tx * tx + ty * ty + tz * tz + 0.02);
}
