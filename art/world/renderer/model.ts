import type { Vec3 } from '../../base/maths.ts';
import type { Mesh } from '../mesh/mesh.ts';
import type { Material } from '../surface.ts';
import { chain, type Matrix, still } from './matrix.ts';
import type { ShadowMap } from './shadows.ts';

export interface Part {
  mesh: Mesh;
  material: Material;
  /** Place, rotation and size of the part in the model. */
  at?: Matrix;
}

/** Parts joined into one set of triangles. `local` keeps the place of each corner on its own part, for painting. */
export interface Model {
  points: Float32Array;
  local: Float32Array;
  normals: Float32Array;
  uv: Float32Array;
  corners: Uint32Array;
  triangles: number;
  /** Material of each triangle, as an index of `materials`. */
  materialOf: Uint16Array;
  materials: Material[];
  /** For each of the `materials`: whether it casts no shadow. */
  shadowless: boolean[];
  /** Centre and radius of everything that casts shadows. */
  middle: Vec3;
  radius: number;
  /**
   * Shadow maps for light from the sky. All views of the model share them, because the sky is the same from every side.
   */
  skyMaps?: ShadowMap[];
}

/** The matrix that turns normals. It consists of the cofactors of `m`, so that stretched parts are lit correctly. */
function normalMatrix(m: Matrix): number[] {
  const at = (r: number, c: number) => m[(r % 3) * 4 + (c % 3)]!;
  const minor = (r: number, c: number) => at(r + 1, c + 1) * at(r + 2, c + 2) - at(r + 1, c + 2) * at(r + 2, c + 1);
  const out = [0, 1, 2].flatMap((r) => [0, 1, 2].map((c) => minor(r, c)));
  const mirrored = at(0, 0) * out[0]! + at(0, 1) * out[1]! + at(0, 2) * out[2]! < 0;
  return mirrored ? out.map((v) => -v) : out;
}

function findExtent(model: Model): void {
  const low: Vec3 = [1e9, 1e9, 1e9];
  const high: Vec3 = [-1e9, -1e9, -1e9];
  for (let t = 0; t < model.triangles; t++) {
    if (model.shadowless[model.materialOf[t]!]) continue;
    for (let j = 0; j < 3; j++)
      for (let k = 0; k < 3; k++) {
        const v = model.points[model.corners[t * 3 + j]! * 3 + k]!;
        if (v < low[k]!) low[k] = v;
        if (v > high[k]!) high[k] = v;
      }
  }
  if (low[0] > high[0]) return; // nothing casts a shadow
  model.middle = low.map((v, k) => (v + high[k]!) / 2) as Vec3;
  model.radius = (Math.hypot(high[0] - low[0], high[1] - low[1], high[2] - low[2]) / 2) * 1.02;
}

/**
 * Joins parts into one model. With `small`, the background casts no shadows, so that the shadows of near things stay
 * sharp.
 */
export function buildModel(parts: readonly Part[], { small = false } = {}): Model {
  const points = parts.reduce((n, p) => n + p.mesh.points.length / 3, 0);
  const corners = parts.reduce((n, p) => n + p.mesh.corners.length, 0);
  const materials = [...new Set(parts.map((p) => p.material))];
  const model: Model = {
    points: new Float32Array(points * 3),
    local: new Float32Array(points * 3),
    normals: new Float32Array(points * 3),
    uv: new Float32Array(points * 2),
    corners: new Uint32Array(corners),
    triangles: corners / 3,
    materialOf: new Uint16Array(corners / 3),
    materials,
    shadowless: materials.map((m) => Boolean(m.noShadow || m.shadowOnly || (small && m.far))),
    middle: [0, 0, 0],
    radius: 1,
  };
  let firstPoint = 0;
  let firstCorner = 0;
  for (const { mesh, material, at: m = still } of parts) {
    const turn = normalMatrix(m);
    const count = mesh.points.length / 3;
    for (let i = 0; i < count; i++) {
      const o = (firstPoint + i) * 3;
      const x = mesh.points[i * 3]!;
      const y = mesh.points[i * 3 + 1]!;
      const z = mesh.points[i * 3 + 2]!;
      model.local[o] = x;
      model.local[o + 1] = y;
      model.local[o + 2] = z;
      const a = mesh.normals[i * 3]!;
      const b = mesh.normals[i * 3 + 1]!;
      const c = mesh.normals[i * 3 + 2]!;
      let length = 0;
      for (let r = 0; r < 3; r++) {
        model.points[o + r] = m[r * 4]! * x + m[r * 4 + 1]! * y + m[r * 4 + 2]! * z + m[r * 4 + 3]!;
        const n = turn[r * 3]! * a + turn[r * 3 + 1]! * b + turn[r * 3 + 2]! * c;
        model.normals[o + r] = n;
        length += n * n;
      }
      const k = 1 / (Math.sqrt(length) || 1);
      for (let r = 0; r < 3; r++) model.normals[o + r]! *= k;
    }
    if (mesh.uv) model.uv.set(mesh.uv, firstPoint * 2);
    for (let i = 0; i < mesh.corners.length; i++) model.corners[firstCorner + i] = mesh.corners[i]! + firstPoint;
    model.materialOf.fill(materials.indexOf(material), firstCorner / 3, (firstCorner + mesh.corners.length) / 3);
    firstPoint += count;
    firstCorner += mesh.corners.length;
  }
  findExtent(model);
  return model;
}

/** The same parts, moved or turned together. */
export const placed = (parts: readonly Part[], at: Matrix): Part[] =>
  parts.map((p) => ({ ...p, at: p.at ? chain(at, p.at) : at }));
