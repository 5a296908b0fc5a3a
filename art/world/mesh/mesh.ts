import { cross, unit3, type Vec3 } from '../../base/maths.ts';

/**
 * Triangles. Each corner has x, y, z in `points` and in `normals`, and u, v (its place on the surface) in `uv`.
 * `corners` lists three corners for each triangle.
 */
export interface Mesh {
  points: number[];
  normals: number[];
  uv?: number[];
  corners: number[];
}

export const emptyMesh = (): Required<Mesh> => ({ points: [], normals: [], uv: [], corners: [] });

/** Joins rows of `perRow` corners into a surface, beginning with corner `first`. */
export function joinRows(mesh: Mesh, first: number, rows: number, perRow: number, inward = false): void {
  for (let r = 0; r < rows - 1; r++)
    for (let c = 0; c < perRow - 1; c++) {
      const q = first + r * perRow + c;
      const next = q + perRow;
      if (inward) mesh.corners.push(q, next, q + 1, q + 1, next, next + 1);
      else mesh.corners.push(q, q + 1, next, q + 1, next + 1, next);
    }
}

/** A level rectangle around the origin, divided into `across` × `along` parts. */
export function plane(w: number, d: number, across = 1, along = 1): Mesh {
  const m = emptyMesh();
  for (let a = 0; a <= across; a++)
    for (let b = 0; b <= along; b++) {
      m.points.push((a / across - 0.5) * w, 0, (b / along - 0.5) * d);
      m.normals.push(0, 1, 0);
      m.uv.push(a / across, b / along);
    }
  joinRows(m, 0, across + 1, along + 1);
  return m;
}

/** A face with four corners, counter-clockwise seen from the front, beginning at the lower left. */
export function quad(a: Vec3, b: Vec3, c: Vec3, d: Vec3): Mesh {
  const n = unit3(cross([b[0] - a[0], b[1] - a[1], b[2] - a[2]], [d[0] - a[0], d[1] - a[1], d[2] - a[2]]));
  return {
    points: [...a, ...b, ...c, ...d],
    normals: [...n, ...n, ...n, ...n],
    uv: [0, 1, 1, 1, 1, 0, 0, 0],
    corners: [0, 1, 2, 0, 2, 3],
  };
}
