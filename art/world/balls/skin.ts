import type { Vec3 } from '../../base/maths.ts';
import { dim } from '../paint.ts';
import type { Matrix } from '../renderer/matrix.ts';
import { newSurface, type Surface } from '../surface.ts';

/** A point on the surface of a ball. */
interface BallSurface extends Surface {
  /** Depth of a finger hole, from 0 to 1. */
  pit: number;
  /** How fluffy the skin is at this point, from 0 to 1. Seams are less fluffy. */
  fluff: number;
  /** Whether the picture is large enough to show pebbles and fuzz. */
  fine: boolean;
}
export const newBallSurface = (fine: boolean): BallSurface => ({ ...newSurface(), pit: 0, fluff: 1, fine });

/** The look of one kind of ball: paint on a sphere of radius 1, and heights for seams and pebbles. */
export interface BallSkin {
  rough: number;
  mirror: number;
  wrap?: number;
  fluff?: number;
  paint(s: BallSurface, x: number, y: number, z: number): void;
  height?(x: number, y: number, z: number, fine: boolean): number;
}

/**
 * Tilts the normal `n` by the slope of the ball's skin at x, y, z, measured over `step`. `m` is the ball's rotation.
 */
export function tilt(n: Vec3, skin: BallSkin, m: Matrix, x: number, y: number, z: number, step: number, fine: boolean) {
  if (!skin.height) return;
  const h = skin.height(x, y, z, fine);
  const gx = (skin.height(x + step, y, z, fine) - h) / step;
  const gy = (skin.height(x, y + step, z, fine) - h) / step;
  const gz = (skin.height(x, y, z + step, fine) - h) / step;
  const wx = m[0] * gx + m[1] * gy + m[2] * gz;
  const wy = m[4] * gx + m[5] * gy + m[6] * gz;
  const wz = m[8] * gx + m[9] * gy + m[10] * gz;
  const outward = wx * n[0] + wy * n[1] + wz * n[2];
  n[0] -= wx - outward * n[0];
  n[1] -= wy - outward * n[1];
  n[2] -= wz - outward * n[2];
  dim(n, 1 / Math.sqrt(n[0] * n[0] + n[1] * n[1] + n[2] * n[2]));
}

/** Signed distance to the curved seam of tennis balls and baseballs. `bend` sets how strongly the seam curves. */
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
