import { cross, TAU, unit3, type Vec3 } from '../../base/maths.ts';
import { emptyMesh, joinRows, type Mesh } from './mesh.ts';

/**
 * Places along one edge of a rounded box, with the tilt of the surface there. The middle is flat, and each round corner
 * has `steps` parts.
 */
function roundedEdge(half: number, r: number, steps: number): [at: number, tilt: number][] {
  const out: [number, number][] = [];
  for (const side of [-1, 1])
    for (let s = 0; s <= steps; s++) {
      const t = side < 0 ? 1 - s / steps : s / steps;
      out.push([side * (half - r), side * Math.tan((t * Math.PI) / 4)]);
    }
  return out;
}

/** A box with round edges. Its centre is the origin. */
export function box(w: number, h: number, d: number, r = 0.05, steps = 4): Mesh {
  const half = [w / 2, h / 2, d / 2] as const;
  const m = emptyMesh();
  for (let face = 0; face < 6; face++) {
    const axis = face >> 1;
    const side = face & 1 ? 1 : -1;
    const b = (axis + 1) % 3;
    const c = (axis + 2) % 3;
    const rows = roundedEdge(half[b]!, r, steps);
    const columns = roundedEdge(half[c]!, r, steps);
    const first = m.points.length / 3;
    for (const [bAt, bTilt] of rows)
      for (const [cAt, cTilt] of columns) {
        const n: Vec3 = [0, 0, 0];
        n[axis] = side;
        n[b] = bTilt;
        n[c] = cTilt;
        const normal = unit3(n);
        const p: Vec3 = [0, 0, 0];
        p[axis] = side * (half[axis]! - r) + normal[axis]! * r;
        p[b] = bAt + normal[b]! * r;
        p[c] = cAt + normal[c]! * r;
        m.points.push(...p);
        m.normals.push(...normal);
        m.uv.push(p[b]! / half[b]! / 2 + 0.5, p[c]! / half[c]! / 2 + 0.5);
      }
    joinRows(m, first, rows.length, columns.length, side > 0);
  }
  return m;
}

/** A corner of an outline: distance from the axis, height, how far the corner is rounded. */
export type Corner = readonly [r: number, y: number, round?: number];

/** An outline with rounded corners: points [r, y] with their normals [nr, ny]. */
function smoothOutline(corners: readonly Corner[], steps: number): [number, number, number, number][] {
  const out: [number, number, number, number][] = [];
  const towards = (a: Corner, b: Corner) => {
    const length = Math.hypot(b[0] - a[0], b[1] - a[1]) || 1;
    return [(b[0] - a[0]) / length, (b[1] - a[1]) / length, length] as const;
  };
  corners.forEach((corner, i) => {
    const before = i > 0 ? towards(corners[i - 1]!, corner) : undefined;
    const after = i < corners.length - 1 ? towards(corner, corners[i + 1]!) : undefined;
    const [r, y, round = 0] = corner;
    if (!before || !after) {
      const d = before ?? after;
      if (d) out.push([r, y, d[1], -d[0]]);
      return;
    }
    const cut = Math.min(round, before[2] * 0.49, after[2] * 0.49);
    if (cut < 1e-5) {
      out.push([r, y, before[1], -before[0]], [r, y, after[1], -after[0]]);
      return;
    }
    for (let s = 0; s <= steps; s++) {
      const t = s / steps;
      const q = 1 - t;
      const dr = q * before[0] + t * after[0];
      const dy = q * before[1] + t * after[1];
      const length = Math.hypot(dr, dy) || 1;
      out.push([
        q * q * (r - before[0] * cut) + 2 * t * q * r + t * t * (r + after[0] * cut),
        q * q * (y - before[1] * cut) + 2 * t * q * y + t * t * (y + after[1] * cut),
        dy / length,
        -dr / length,
      ]);
    }
  });
  return out;
}

/** A solid made by turning an outline about the vertical axis. The outline goes from bottom to top. */
export function lathe(corners: readonly Corner[], around = 48, steps = 6): Mesh {
  const line = smoothOutline(corners, steps);
  const m = emptyMesh();
  for (let s = 0; s <= around; s++) {
    const c = Math.cos((s / around) * TAU);
    const d = Math.sin((s / around) * TAU);
    line.forEach(([r, y, nr, ny], j) => {
      m.points.push(r * c, y, r * d);
      m.normals.push(nr * c, ny, nr * d);
      m.uv.push(s / around, j / (line.length - 1));
    });
  }
  joinRows(m, 0, around + 1, line.length);
  return m;
}

export function sphere(r = 1, around = 48, rows = 24): Mesh {
  const m = emptyMesh();
  for (let s = 0; s <= around; s++)
    for (let j = 0; j <= rows; j++) {
      const up = -Math.PI / 2 + (Math.PI * j) / rows;
      const turn = (s / around) * TAU;
      const n = [Math.cos(up) * Math.cos(turn), Math.sin(up), Math.cos(up) * Math.sin(turn)];
      m.normals.push(...n);
      m.points.push(...n.map((v) => v * r));
      m.uv.push(s / around, j / rows);
    }
  joinRows(m, 0, around + 1, rows + 1);
  return m;
}

/** A round tube along a path. `radius` is a number, or a function of the place along the path, from 0 to 1. */
export function tube(
  path: readonly Vec3[],
  radius: number | ((t: number) => number),
  around = 12,
  closed = false,
): Mesh {
  const m = emptyMesh();
  const n = path.length;
  let up: Vec3 = [0, 1, 0];
  path.forEach((p, k) => {
    const a = path[closed ? (k + n - 1) % n : Math.max(0, k - 1)]!;
    const b = path[closed ? (k + 1) % n : Math.min(n - 1, k + 1)]!;
    const along = unit3([b[0] - a[0], b[1] - a[1], b[2] - a[2]]);
    if (k === 0 && Math.abs(along[1]) > 0.9) up = [0, 0, 1];
    const x = unit3(cross(up, along));
    const y = cross(along, x);
    up = y;
    const r = typeof radius === 'number' ? radius : radius(k / (n - 1));
    for (let s = 0; s <= around; s++) {
      const c = Math.cos((s / around) * TAU);
      const d = Math.sin((s / around) * TAU);
      for (let j = 0; j < 3; j++) {
        const normal = x[j]! * c + y[j]! * d;
        m.normals.push(normal);
        m.points.push(p[j]! + normal * r);
      }
      m.uv.push(s / around, k / (n - 1));
    }
  });
  joinRows(m, 0, n, around + 1);
  if (closed) {
    // Join the last ring to the first one.
    const last = (n - 1) * (around + 1);
    for (let s = 0; s < around; s++) m.corners.push(last + s, last + s + 1, s, last + s + 1, s + 1, s);
  }
  return m;
}
