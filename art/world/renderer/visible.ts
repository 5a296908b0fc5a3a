import type { Camera } from './camera.ts';
import type { Model } from './model.ts';

/** What each sample of a picture shows. */
export interface Visible {
  w: number;
  h: number;
  /** Index of the triangle, or −1 for nothing. */
  triangle: Int32Array;
  /** 1 / distance. */
  nearness: Float32Array;
  /**
   * Nine numbers per triangle. Multiplied by x, y and 1, they give the share of each corner, divided by the distance.
   */
  shares: Float64Array;
}

/** How far each point is in front of the camera, and its place in the picture multiplied by this distance. */
function inPicture({ points }: Model, camera: Camera, fine: number) {
  const { eye, forward, right, up } = camera;
  const zoom = camera.zoom * fine;
  const left = camera.x * fine;
  const top = camera.y * fine;
  const count = points.length / 3;
  const cx = new Float64Array(count);
  const cy = new Float64Array(count);
  const away = new Float64Array(count);
  for (let i = 0; i < count; i++) {
    const a = points[i * 3]! - eye[0];
    const b = points[i * 3 + 1]! - eye[1];
    const c = points[i * 3 + 2]! - eye[2];
    const d = a * forward[0] + b * forward[1] + c * forward[2];
    away[i] = d;
    cx[i] = zoom * (a * right[0] + b * right[1] + c * right[2]) + left * d;
    cy[i] = -zoom * (a * up[0] + b * up[1] + c * up[2]) + top * d;
  }
  return { cx, cy, away };
}

export function findVisible(model: Model, camera: Camera, fine: number, ground = true): Visible {
  const { corners, triangles, local, uv } = model;
  const { cx, cy, away } = inPicture(model, camera, fine);
  const w = camera.w * fine;
  const h = camera.h * fine;
  const nearness = new Float32Array(w * h);
  const triangle = new Int32Array(w * h).fill(-1);
  const shares = new Float64Array(triangles * 9);
  const near = 0.008 * model.radius;
  const nearest = 1 / near;
  for (let t = 0; t < triangles; t++) {
    const i0 = corners[t * 3]!;
    const i1 = corners[t * 3 + 1]!;
    const i2 = corners[t * 3 + 2]!;
    const w0 = away[i0]!;
    const w1 = away[i1]!;
    const w2 = away[i2]!;
    if (w0 < near && w1 < near && w2 < near) continue;
    const x0 = cx[i0]!;
    const y0 = cy[i0]!;
    const x1 = cx[i1]!;
    const y1 = cy[i1]!;
    const x2 = cx[i2]!;
    const y2 = cy[i2]!;
    const a0 = y1 * w2 - y2 * w1;
    const b0 = x2 * w1 - x1 * w2;
    const c0 = x1 * y2 - x2 * y1;
    const area = x0 * a0 + y0 * b0 + w0 * c0;
    const material = model.materials[model.materialOf[t]!]!;
    // An area below 0 is a front side, because y grows downwards in a picture.
    if (area === 0 || (!material.twoSided && area > 0 !== camera.mirrored)) continue;
    if ((camera.mirrored && material.floor) || (!ground && material.shadowOnly)) continue;
    const q = 1 / area;
    const o = t * 9;
    const s0 = (shares[o] = a0 * q);
    const s1 = (shares[o + 1] = b0 * q);
    const s2 = (shares[o + 2] = c0 * q);
    const s3 = (shares[o + 3] = (y2 * w0 - y0 * w2) * q);
    const s4 = (shares[o + 4] = (x0 * w2 - x2 * w0) * q);
    const s5 = (shares[o + 5] = (x2 * y0 - x0 * y2) * q);
    const s6 = (shares[o + 6] = (y0 * w1 - y1 * w0) * q);
    const s7 = (shares[o + 7] = (x1 * w0 - x0 * w1) * q);
    const s8 = (shares[o + 8] = (x0 * y1 - x1 * y0) * q);
    let fromX = 0;
    let toX = w - 1;
    let fromY = 0;
    let toY = h - 1;
    if (w0 > near && w1 > near && w2 > near) {
      const px = x0 / w0;
      const py = y0 / w0;
      const qx = x1 / w1;
      const qy = y1 / w1;
      const rx = x2 / w2;
      const ry = y2 / w2;
      fromX = Math.max(0, Math.ceil(Math.min(px, qx, rx) - 0.5));
      toX = Math.min(toX, Math.floor(Math.max(px, qx, rx) - 0.5));
      fromY = Math.max(0, Math.ceil(Math.min(py, qy, ry) - 0.5));
      toY = Math.min(toY, Math.floor(Math.max(py, qy, ry) - 0.5));
    }
    const { hole } = material;
    for (let y = fromY; y <= toY; y++) {
      const r0 = s1 * (y + 0.5) + s2;
      const r1 = s4 * (y + 0.5) + s5;
      const r2 = s7 * (y + 0.5) + s8;
      for (let x = fromX, k = y * w + fromX; x <= toX; x++, k++) {
        const g0 = s0 * (x + 0.5) + r0;
        if (g0 < 0) continue;
        const g1 = s3 * (x + 0.5) + r1;
        if (g1 < 0) continue;
        const g2 = s6 * (x + 0.5) + r2;
        if (g2 < 0) continue;
        const z = g0 + g1 + g2;
        if (z <= nearness[k]! || z > nearest) continue;
        if (hole) {
          const a = g0 / z;
          const b = g1 / z;
          const c = g2 / z;
          const x3 = local[i0 * 3]! * a + local[i1 * 3]! * b + local[i2 * 3]! * c;
          const y3 = local[i0 * 3 + 1]! * a + local[i1 * 3 + 1]! * b + local[i2 * 3 + 1]! * c;
          const z3 = local[i0 * 3 + 2]! * a + local[i1 * 3 + 2]! * b + local[i2 * 3 + 2]! * c;
          const u = uv[i0 * 2]! * a + uv[i1 * 2]! * b + uv[i2 * 2]! * c;
          const v = uv[i0 * 2 + 1]! * a + uv[i1 * 2 + 1]! * b + uv[i2 * 2 + 1]! * c;
          if (hole(x3, y3, z3, u, v)) continue;
        }
        nearness[k] = z;
        triangle[k] = t;
      }
    }
  }
  return { w, h, triangle, nearness, shares };
}
