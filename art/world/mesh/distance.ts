import { clamp, type Vec3 } from '../../base/maths.ts';

// A distance function returns how far a point is from a form: negative inside the form. `melt` joins forms, `cut` cuts
// one out of another, and `meshOf` turns the result into triangles.

export type Form = (x: number, y: number, z: number) => number;

/** Union of two forms, given their distances, with a soft seam that is `k` metres wide. */
export function melt(a: number, b: number, k: number): number {
  const h = Math.max(k - Math.abs(a - b), 0) / k;
  return Math.min(a, b) - h * h * k * 0.25;
}
/** Intersection of two forms, with a soft edge. */
export const common = (a: number, b: number, k: number) => -melt(-a, -b, k);
/** The first form without the second, with a soft edge. */
export const cut = (a: number, b: number, k: number) => common(a, -b, k);

/** A block. `w`, `h` and `d` are half its width, height and depth. */
export function block(x: number, y: number, z: number, w: number, h: number, d: number, r = 0): number {
  x = Math.abs(x) - w + r;
  y = Math.abs(y) - h + r;
  z = Math.abs(z) - d + r;
  const a = Math.max(x, 0);
  const b = Math.max(y, 0);
  const c = Math.max(z, 0);
  return Math.sqrt(a * a + b * b + c * c) + Math.min(Math.max(x, y, z), 0) - r;
}

export function oval(x: number, y: number, z: number, a: number, b: number, c: number): number {
  const near = Math.hypot(x / a, y / b, z / c);
  if (near < 1e-6) return -Math.min(a, b, c);
  return (near * (near - 1)) / Math.hypot(x / a / a, y / b / b, z / c / c);
}

/** A limb from a to b, with round ends. */
export function limb(x: number, y: number, z: number, a: Vec3, b: Vec3, r: number, rEnd = r): number {
  const ux = b[0] - a[0];
  const uy = b[1] - a[1];
  const uz = b[2] - a[2];
  const vx = x - a[0];
  const vy = y - a[1];
  const vz = z - a[2];
  const t = clamp((vx * ux + vy * uy + vz * uz) / (ux * ux + uy * uy + uz * uz));
  return Math.hypot(vx - ux * t, vy - uy * t, vz - uz * t) - (r + (rEnd - r) * t);
}

/** Distance to a polygon in a plane, for side views and plans of vehicles. */
export function polygon(points: readonly (readonly [number, number])[]): (x: number, y: number) => number {
  return (x, y) => {
    let nearest = 1e9;
    let sign = 1;
    let [px, py] = points[points.length - 1]!;
    for (const [qx, qy] of points) {
      const ex = px - qx;
      const ey = py - qy;
      const wx = x - qx;
      const wy = y - qy;
      const t = clamp((wx * ex + wy * ey) / (ex * ex + ey * ey));
      const dx = wx - ex * t;
      const dy = wy - ey * t;
      nearest = Math.min(nearest, dx * dx + dy * dy);
      const above = y >= qy;
      const below = y < py;
      const left = ex * wy > ey * wx;
      if (above === below && below === left) sign = -sign;
      px = qx;
      py = qy;
    }
    return sign * Math.sqrt(nearest);
  };
}
