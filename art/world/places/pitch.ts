import { linear } from '../../base/colour.ts';
import type { Vec3 } from '../../base/maths.ts';
import { quad } from '../mesh/mesh.ts';
import { tube } from '../mesh/solids.ts';
import { line, netHole } from '../paint.ts';
import type { Part } from '../renderer/model.ts';
import type { Material } from '../surface.ts';

const WIDTH = 0.14;

/** Cover of the white lines before a football goal. x 0 is its middle, z leads from the goal line into the field. */
export function pitchLines(x: number, z: number, pixel: number): number {
  const a = Math.abs(x);
  const box = (half: number, deep: number) => {
    const side = z > -WIDTH / 2 && z < deep + WIDTH / 2 ? line(a - half, WIDTH, pixel) : 0;
    return a < half + WIDTH / 2 ? Math.max(side, line(z - deep, WIDTH, pixel * 2.2)) : side;
  };
  const fromSpot = Math.hypot(x, z - 11);
  if (fromSpot < 0.17) return 1;
  return Math.max(
    a < 34 ? line(z, WIDTH, pixel * 2.2) : 0,
    box(9.16, 5.5),
    box(20.16, 16.5),
    z > 16.5 ? line(fromSpot - 9.15, WIDTH, pixel * 1.8) : 0,
    z > 0 ? line(a - 34, WIDTH, pixel) : 0,
  );
}

export const GOAL = { half: 3.66, height: 2.44, post: 0.1 };

/** A football goal on the goal line, with its net behind it. */
export function footballGoal(): Part[] {
  const { half: w, height: h, post } = GOAL;
  const low = 2.1;
  const top = 0.9;
  const white: Material = { colour: linear('#ffffff'), rough: 0.25, mirror: 0.05, noRim: true };
  const net = (across: (x: number, y: number, z: number) => number, up: (x: number, y: number, z: number) => number) =>
    ({
      colour: linear('#f4f7ff'),
      twoSided: true,
      noShadow: true,
      rough: 1,
      mirror: 0,
      hole: (x, y, z) => netHole(across(x, y, z), up(x, y, z), 0.17, 0.0135),
    }) satisfies Material;
  const bar = (a: Vec3, b: Vec3, r = post, around = 12): Part => ({ mesh: tube([a, b], r, around), material: white });
  const parts: Part[] = [
    bar([-w - post, h, 0], [w + post, h, 0]),
    {
      mesh: quad([-w, 0, -low], [w, 0, -low], [w, h, -top], [-w, h, -top]),
      material: net(
        (x) => x,
        (_x, y) => y,
      ),
    },
    {
      mesh: quad([-w, h, -top], [w, h, -top], [w, h, 0], [-w, h, 0]),
      material: net(
        (x) => x,
        (_x, _y, z) => z,
      ),
    },
  ];
  for (const x of [-w, w])
    parts.push(
      bar([x, 0, 0], [x, h, 0]),
      {
        mesh: quad([x, 0, 0], [x, 0, -low], [x, h, -top], [x, h, 0]),
        material: net(
          (_x, _y, z) => z,
          (_x, y) => y,
        ),
      },
      {
        mesh: tube(
          [
            [x, h, 0],
            [x, h, -top],
            [x, 0, -low],
          ],
          0.035,
          8,
        ),
        material: white,
      },
    );
  return parts;
}
