import type { Vec3 } from '../../base/maths.ts';
import { Culler, TILE } from './cull.ts';
import { distance, type Field, fieldOf } from './field.ts';
import { type Frame, frame, turnX, turnY } from './frame.ts';
import type { Group, Model } from './model.ts';
import { softLight } from './soft-light.ts';
import { type Camera, newSurface, type Surface } from './surface.ts';

interface Detail {
  /** Greatest distance at which other surfaces darken a point, in units. */
  reach?: number;
  /** Soft light is calculated for every n-th pixel in each direction and interpolated in between. */
  coarse?: number;
}

/** Renders a model into a surface. It follows one ray per pixel until the ray hits the model. */
export function render(model: Model, width: number, height: number, camera: Camera, detail: Detail = {}): Surface {
  const view = { ...turnX(turnY(frame(), camera.yaw ?? 0), camera.pitch ?? 0), o: camera.at ?? ([0, 0, 0] as Vec3) };
  const field = fieldOf(model);
  const surface = newSurface(width, height);
  const culler = new Culler(model, view, camera.eye ?? 0);
  const unit = 1 / camera.scale;
  // Positions and normals in the model's coordinates, for the light.
  const places = new Float32Array(width * height * 3);
  const normals = new Float32Array(width * height * 3);
  const trace = new Tracer(field, model.groups, culler, view, surface, places, normals, unit, camera.eye ?? 0);
  for (let y = 0; y < height; y += TILE)
    for (let x = 0; x < width; x += TILE) {
      const half = TILE * 0.71 * unit;
      culler.at((x + TILE / 2 - width / 2) * unit, (height / 2 - y - TILE / 2) * unit, half);
      if (culler.count) trace.square(x, y, TILE, 0);
    }
  softLight({ surface, field, view, places, normals, unit, ...detail });
  return surface;
}

/** Distances above this many units don't need to be exact. */
const FAR = 60;

class Tracer {
  constructor(
    private readonly field: Field,
    private readonly groups: Group[],
    private readonly culler: Culler,
    private readonly view: Frame,
    private readonly surface: Surface,
    private readonly places: Float32Array,
    private readonly normals: Float32Array,
    private readonly unit: number,
    private readonly eye: number,
  ) {}

  /** Moves all rays of a square forward together while none can hit anything, then does the same for each quarter. */
  square(left: number, top: number, size: number, start: number): void {
    const { surface, unit, eye, culler } = this;
    const { width, height } = surface;
    if (left >= width || top >= height) return;
    const free = eye ? 0 : this.fatRay(left + size / 2, top + size / 2, (size - 1) * 0.71 * unit, start);
    if (free > culler.front - culler.back) return;
    if (size > 2 && !eye) {
      const half = size / 2;
      for (let k = 0; k < 4; k++) this.square(left + (k & 1) * half, top + (k >> 1) * half, half, free);
      return;
    }
    const right = Math.min(width, left + size);
    const bottom = Math.min(height, top + size);
    for (let y = top; y < bottom; y++)
      for (let x = left; x < right; x++)
        this.pixel(x, y, (x + 0.5 - width / 2) * unit, (height / 2 - y - 0.5) * unit, free);
  }

  /** How far all rays can go without a hit, if they are at most `half` units away from the pixel atX, atY. */
  private fatRay(atX: number, atY: number, half: number, start: number): number {
    const { field, culler, view, unit, surface } = this;
    const { list, count, front } = culler;
    const x = (atX - surface.width / 2) * unit;
    const y = (surface.height / 2 - atY) * unit;
    const ox = view.o[0] + view.x[0] * x + view.y[0] * y + view.z[0] * front;
    const oy = view.o[1] + view.x[1] * x + view.y[1] * y + view.z[1] * front;
    const oz = view.o[2] + view.x[2] * x + view.y[2] * y + view.z[2] * front;
    const far = front - culler.back;
    let t = start;
    let limit = FAR;
    for (let i = 0; i < 40 && t <= far; i++) {
      const d = distance(field, list, count, ox - view.z[0] * t, oy - view.z[1] * t, oz - view.z[2] * t, limit);
      const free = d * 0.92 - half;
      if (free < unit) break;
      t += free;
      limit = Math.min(FAR, d * 2.2);
    }
    return t;
  }

  private pixel(x: number, y: number, sx: number, sy: number, start: number): void {
    const { field, culler, view, unit, eye } = this;
    const { list, count } = culler;
    const from = eye || culler.front;
    let ox = view.o[0] + view.z[0] * from;
    let oy = view.o[1] + view.z[1] * from;
    let oz = view.o[2] + view.z[2] * from;
    let dx = -view.z[0];
    let dy = -view.z[1];
    let dz = -view.z[2];
    let far = culler.front - culler.back;
    const acrossX = view.x[0] * sx + view.y[0] * sy;
    const acrossY = view.x[1] * sx + view.y[1] * sy;
    const acrossZ = view.x[2] * sx + view.y[2] * sy;
    if (eye) {
      dx = dx * eye + acrossX;
      dy = dy * eye + acrossY;
      dz = dz * eye + acrossZ;
      const length = Math.sqrt(dx * dx + dy * dy + dz * dz);
      dx /= length;
      dy /= length;
      dz /= length;
      far = (eye - culler.back) * 1.4;
    } else {
      ox += acrossX;
      oy += acrossY;
      oz += acrossZ;
    }
    const close = unit * 0.15;
    let t = start;
    let step = 0;
    let before = FAR;
    let d = FAR;
    // After a step, the surface is at most the last distance plus the step away. `limit` skips all shapes farther away.
    for (let i = 0, limit = FAR; i < 110 && t < far; i++) {
      d = distance(field, list, count, ox + dx * t, oy + dy * t, oz + dz * t, limit);
      if (Math.abs(d) < close) break;
      // Close to the surface, the last two distances predict where the ray hits it.
      const slope = step ? (before - d) / step : 0;
      step = d < unit * 2 && slope > 0.25 ? d / slope : d * 0.92;
      t += step;
      before = d;
      limit = Math.min(FAR, Math.abs(d) + Math.abs(step) * 1.2 + unit);
    }
    if (d >= close && (d > unit || t >= far)) return;
    this.meet(y * this.surface.width + x, ox + dx * t, oy + dy * t, oz + dz * t);
  }

  /** Stores the material, texture coordinates, normal and depth of a point on the surface. */
  private meet(id: number, x: number, y: number, z: number): void {
    const { field, culler, view, surface } = this;
    const { list, count } = culler;
    const own = field.nearest;
    const group = this.groups[own]!;
    const e = Math.max(this.unit * 0.7, 0.06);
    const limit = e * 4;
    const a = distance(field, list, count, x + e, y - e, z - e, limit);
    const b = distance(field, list, count, x - e, y - e, z + e, limit);
    const c = distance(field, list, count, x - e, y + e, z - e, limit);
    const d = distance(field, list, count, x + e, y + e, z + e, limit);
    let nx = a - b - c + d;
    let ny = -a - b + c + d;
    let nz = -a + b - c + d;
    let length = Math.sqrt(nx * nx + ny * ny + nz * nz) || 1;
    nx /= length;
    ny /= length;
    nz /= length;
    if (group.folds) {
      const here = group.folds([x, y, z]);
      nx -= (group.folds([x + 0.5, y, z]) - here) * 2;
      ny -= (group.folds([x, y + 0.5, z]) - here) * 2;
      nz -= (group.folds([x, y, z + 0.5]) - here) * 2;
      length = Math.sqrt(nx * nx + ny * ny + nz * nz);
      nx /= length;
      ny /= length;
      nz /= length;
    }
    surface.group[id] = own + 1;
    const spot = group.spot?.([x, y, z]);
    surface.material[id] = spot?.[3] ?? group.material;
    if (spot) {
      surface.u[id] = spot[0];
      surface.v[id] = spot[1];
      surface.w[id] = spot[2];
    }
    surface.nx[id] = nx * view.x[0] + ny * view.x[1] + nz * view.x[2];
    surface.ny[id] = nx * view.y[0] + ny * view.y[1] + nz * view.y[2];
    surface.nz[id] = nx * view.z[0] + ny * view.z[1] + nz * view.z[2];
    surface.depth[id] = (x - view.o[0]) * view.z[0] + (y - view.o[1]) * view.z[1] + (z - view.o[2]) * view.z[2];
    this.places[id * 3] = x;
    this.places[id * 3 + 1] = y;
    this.places[id * 3 + 2] = z;
    this.normals[id * 3] = nx;
    this.normals[id * 3 + 1] = ny;
    this.normals[id * 3 + 2] = nz;
  }
}
