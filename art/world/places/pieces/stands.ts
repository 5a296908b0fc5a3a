import { emptyMesh, type Mesh } from '../../mesh/mesh.ts';
import type { Part } from '../../renderer/model.ts';
import type { Material } from '../../surface.ts';

/** A point beside the field: x and z, and the direction that leads outwards. */
type Spot = readonly [x: number, z: number, outX: number, outZ: number];
/** Returns a point of the stands: `along` metres along their edge from its middle, and `out` metres outwards. */
export type Edge = (along: number, out: number) => Spot;
/** A row of seats: metres outwards, height. */
export type Row = readonly [out: number, y: number];

/**
 * Stands on three sides with round corners. `half` is half the length of the straight far side, `corner` the radius of
 * the corners, and `far` the z of the far side.
 */
export function bowl(half: number, corner: number, far: number): Edge {
  const bend = (Math.PI / 2) * corner;
  return (along, out) => {
    const side = Math.sign(along) || 1;
    const a = Math.abs(along);
    if (a < half) return [along, far - out, 0, -1];
    if (a < half + bend) {
      const turn = (a - half) / corner;
      const sin = Math.sin(turn);
      const cos = Math.cos(turn);
      return [side * (half + sin * (corner + out)), far + corner - cos * (corner + out), side * sin, -cos];
    }
    return [side * (half + corner + out), far + corner + (a - half - bend), side, 0];
  };
}

/** Returns the distance from a point on the field to the edge of stands with these measures. */
export function fromEdge(half: number, corner: number, far: number) {
  return (x: number, z: number): number => {
    const a = Math.abs(x) - half;
    const b = far + corner - z;
    if (a > 0 && b > 0) return corner - Math.hypot(a, b);
    return Math.min(z - far, corner - a);
  };
}

/** Builds a surface by moving a profile along the edge of the stands. */
export function sweep(edge: Edge, from: number, to: number, step: number, profile: readonly Row[]): Mesh {
  const m = emptyMesh();
  const parts = Math.ceil((to - from) / step);
  for (let j = 0; j < profile.length - 1; j++) {
    const [out0, y0] = profile[j]!;
    const [out1, y1] = profile[j + 1]!;
    const length = Math.hypot(out1 - out0, y1 - y0);
    const outward = -(y1 - y0) / length;
    const up = (out1 - out0) / length;
    const first = m.points.length / 3;
    for (let k = 0; k <= parts; k++) {
      const along = from + ((to - from) * k) / parts;
      for (const [out, y, v] of [[out0, y0, 0] as const, [out1, y1, 1] as const]) {
        const [x, z, ox, oz] = edge(along, out);
        m.points.push(x, y, z);
        m.normals.push(ox * outward, up, oz * outward);
        m.uv.push(along, v);
      }
    }
    for (let k = 0; k < parts; k++) {
      const q = first + k * 2;
      m.corners.push(q, q + 2, q + 1, q + 1, q + 2, q + 3);
    }
  }
  return m;
}

export const seatRows = (count: number, out: number, y: number, outStep: number, yStep: number): Row[] =>
  Array.from({ length: count }, (_, i) => [out + i * outStep, y + i * yStep] as const);

/** The steps below rows of seats. */
export function terrace(
  edge: Edge,
  rows: readonly Row[],
  reach: number,
  step: number,
  material: Material,
  floor = 0,
  depth = 0.4,
): Part {
  const profile: Row[] = rows.flatMap(([out, y], i) => [
    [out - depth, i ? rows[i - 1]![1] : floor],
    [out - depth, y],
  ]);
  const [out, y] = rows[rows.length - 1]!;
  profile.push([out + 0.6, y]);
  return { mesh: sweep(edge, -reach, reach, step, profile), material };
}
