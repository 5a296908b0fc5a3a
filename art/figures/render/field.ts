import type { Vec3 } from '../../base/maths.ts';
import { Form, Join, type Model } from './model.ts';

// The distance from any point to a model's surface. A picture needs it millions of times, so all shapes are in one flat
// array. Each shape has a bounding sphere, so that shapes that are too far away are skipped quickly.

/** Numbers per shape: 0 form, 1 group, 2 blend, 3 join, 4–6 centre, 7 radius of influence, from 8 on its measures. */
const STRIDE = 24;

export interface Field {
  data: Float64Array;
  /** Indices of each group's shapes, and a bounding sphere for each group: x, y, z, radius. */
  groups: Int32Array[];
  balls: Float64Array;
  /** The group to which the last measured distance belongs. */
  nearest: number;
}

export function fieldOf(model: Model): Field {
  const data = new Float64Array(model.shapes.length * STRIDE);
  // The radius includes the widest blend of the group. Otherwise the renderer would skip shapes that still blend with a
  // later one, and the surface would have cracks.
  const rooms = model.widestMelts();
  model.shapes.forEach((s, i) => {
    const reach = s.reach + rooms[s.group]!;
    data.set([s.form, s.group, s.blend, s.join, ...s.centre, reach, ...s.values], i * STRIDE);
  });
  const balls = new Float64Array(model.groups.length * 4);
  const groups = model.groups.map((group, i) => {
    const shapes = model.shapes.slice(group.from, group.to).filter((s) => s.join === Join.add);
    const centre = [0, 1, 2].map((k) => shapes.reduce((sum, s) => sum + s.centre[k]!, 0) / shapes.length) as Vec3;
    const away = (p: Vec3) => Math.hypot(p[0] - centre[0], p[1] - centre[1], p[2] - centre[2]);
    balls.set([...centre, Math.max(...shapes.map((s) => away(s.centre) + s.reach + s.blend * 0.25))], i * 4);
    return Int32Array.from({ length: group.to - group.from }, (_, j) => group.from + j);
  });
  return { data, groups, balls, nearest: 0 };
}

/** Distance to the first `count` shapes of `list`, which are in the model's order. It is never more than `limit`. */
export function distance(
  field: Field,
  list: Int32Array,
  count: number,
  x: number,
  y: number,
  z: number,
  limit: number,
): number {
  const data = field.data;
  let best = limit;
  let current = 1e9;
  let group = -1;
  for (let i = 0; i < count; i++) {
    const o = list[i]! * STRIDE;
    const own = data[o + 1]!;
    if (own !== group) {
      if (current < best) {
        best = current;
        field.nearest = group;
      }
      current = 1e9;
      group = own;
    }
    const k = data[o + 2]!;
    const join = data[o + 3]!;
    if (join === Join.keep) {
      if (current < 1e8) current = melt(current, measure(data, o, x, y, z), k, -1);
      continue;
    }
    // An added shape matters only if it is nearer than the nearest surface so far. A cut matters only if it reaches
    // into the solid part of its group.
    const near = data[o + 7]! + (join === Join.cut ? -current : Math.min(current, best));
    const dx = x - data[o + 4]!;
    const dy = y - data[o + 5]!;
    const dz = z - data[o + 6]!;
    if (near <= 0 ? join === Join.cut : dx * dx + dy * dy + dz * dz > near * near) continue;
    const d = measure(data, o, x, y, z);
    current = join === Join.add ? melt(current, d, k, 1) : melt(current, -d, k, -1);
  }
  if (current < best) {
    best = current;
    field.nearest = group;
  }
  return best;
}

/** The smaller (`sign` 1) or greater (−1) of two distances. If they differ by less than `k`, they blend smoothly. */
function melt(a: number, b: number, k: number, sign: 1 | -1): number {
  const gap = a < b ? b - a : a - b;
  const hard = a < b === (sign === 1) ? a : b;
  return gap < k ? hard - (sign * 0.25 * (k - gap) * (k - gap)) / k : hard;
}

/** Distance to the whole model. It is never more than `limit`. */
export function distanceToAll(field: Field, x: number, y: number, z: number, limit: number): number {
  const { groups, balls } = field;
  let best = limit;
  for (let g = 0; g < groups.length; g++) {
    const dx = x - balls[g * 4]!;
    const dy = y - balls[g * 4 + 1]!;
    const dz = z - balls[g * 4 + 2]!;
    const near = balls[g * 4 + 3]! + best;
    if (near < 0 || dx * dx + dy * dy + dz * dz > near * near) continue;
    const d = distance(field, groups[g]!, groups[g]!.length, x, y, z, best);
    if (d < best) best = d;
  }
  return best;
}

function measure(data: Float64Array, o: number, x: number, y: number, z: number): number {
  const form = data[o]!;
  if (form === Form.cone) {
    const px = x - data[o + 8]!;
    const py = y - data[o + 9]!;
    const pz = z - data[o + 10]!;
    const along = px * data[o + 11]! + py * data[o + 12]! + pz * data[o + 13]!;
    const h = data[o + 14]!;
    const off2 = px * px + py * py + pz * pz - along * along;
    const off = off2 > 0 ? Math.sqrt(off2) : 0;
    const sine = data[o + 17]!;
    const cosine = data[o + 18]!;
    const k = along * cosine - off * sine;
    if (k < 0) return Math.sqrt(off * off + along * along) - data[o + 15]!;
    if (k > cosine * h) return Math.sqrt(off * off + (along - h) * (along - h)) - data[o + 16]!;
    return off * cosine + along * sine - data[o + 15]!;
  }
  if (form === Form.plane)
    return (x - data[o + 4]!) * data[o + 8]! + (y - data[o + 5]!) * data[o + 9]! + (z - data[o + 6]!) * data[o + 10]!;
  if (form === Form.drum) return drum(data, o, x, y, z);
  const px = x - data[o + 4]!;
  const py = y - data[o + 5]!;
  const pz = z - data[o + 6]!;
  const lx = px * data[o + 8]! + py * data[o + 9]! + pz * data[o + 10]!;
  const ly = px * data[o + 11]! + py * data[o + 12]! + pz * data[o + 13]!;
  const lz = px * data[o + 14]! + py * data[o + 15]! + pz * data[o + 16]!;
  if (form === Form.oval) return oval(data, o, lx, ly, lz);
  if (form === Form.box) return box(data, o, lx, ly, lz);
  return ring(data, o, lx, ly, lz);
}

function drum(data: Float64Array, o: number, x: number, y: number, z: number): number {
  const px = x - data[o + 8]!;
  const py = y - data[o + 9]!;
  const pz = z - data[o + 10]!;
  const h = data[o + 14]!;
  const r1 = data[o + 15]!;
  const r2 = data[o + 16]!;
  const along = px * data[o + 11]! + py * data[o + 12]! + pz * data[o + 13]!;
  const off2 = px * px + py * py + pz * pz - along * along;
  const off = off2 > 0 ? Math.sqrt(off2) : 0;
  // Find the nearest point of the two flat ends and of the slanted side, in the half plane through the axis.
  const lid = along < 0 ? r1 : r2;
  const lidX = off - Math.min(off, lid);
  const lidY = Math.abs(along) - h;
  const wallX = r2 - r1;
  const wallY = 2 * h;
  let t = ((r2 - off) * wallX + (h - along) * wallY) / (wallX * wallX + wallY * wallY);
  t = t < 0 ? 0 : Math.min(t, 1);
  const dx = off - r2 + wallX * t;
  const dy = along - h + wallY * t;
  const a = lidX * lidX + lidY * lidY;
  const b = dx * dx + dy * dy;
  return (dx < 0 && lidY < 0 ? -1 : 1) * Math.sqrt(Math.min(a, b)) - data[o + 17]!;
}

function oval(data: Float64Array, o: number, x: number, y: number, z: number): number {
  // The array has 1 / radius, because a division here would take longer than the rest of the function.
  const rx = data[o + 17]!;
  const ry = data[o + 18]!;
  const rz = data[o + 19]!;
  const ax = x * rx;
  const ay = y * ry;
  const az = z * rz;
  const bx = ax * rx;
  const by = ay * ry;
  const bz = az * rz;
  const k0 = Math.sqrt(ax * ax + ay * ay + az * az);
  const k1 = Math.sqrt(bx * bx + by * by + bz * bz);
  const d = k1 < 1e-9 ? -1 / Math.max(rx, ry, rz) : (k0 * (k0 - 1)) / k1;
  const curl = data[o + 20]!;
  if (curl === 0) return d;
  // Curls make the distance inexact. The result is reduced, so that rays take smaller steps and don't miss the surface.
  if (d > curl * 4) return d * 0.7;
  const fade = d > 0 ? 1 - d / (curl * 4) : 1;
  const f = data[o + 21]!;
  const a = Math.sin(x * f + Math.sin(z * f * 0.7));
  const b = Math.sin(y * f + Math.sin(x * f * 0.6) + 1);
  const c = Math.sin(z * f + Math.sin(y * f * 0.8) + 2);
  return (d - curl * fade * (a * b + b * c + c * a) * 0.6) * 0.7;
}

function box(data: Float64Array, o: number, x: number, y: number, z: number): number {
  const qx = Math.abs(x) - data[o + 17]!;
  const qy = Math.abs(y) - data[o + 18]!;
  const qz = Math.abs(z) - data[o + 19]!;
  const mx = Math.max(qx, 0);
  const my = Math.max(qy, 0);
  const mz = Math.max(qz, 0);
  const inner = Math.max(qx, qy, qz);
  return Math.sqrt(mx * mx + my * my + mz * mz) + Math.min(inner, 0) - data[o + 20]!;
}

function ring(data: Float64Array, o: number, x: number, y: number, z: number): number {
  const rx = data[o + 17]!;
  const rz = data[o + 18]!;
  const ax = x / rx;
  const az = z / rz;
  const k0 = Math.sqrt(ax * ax + az * az);
  const k1 = Math.sqrt((ax * ax) / (rx * rx) + (az * az) / (rz * rz));
  const d = k1 < 1e-9 ? -Math.min(rx, rz) : (k0 * (k0 - 1)) / k1;
  return Math.sqrt(d * d + y * y) - data[o + 19]!;
}
