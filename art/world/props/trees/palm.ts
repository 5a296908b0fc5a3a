import type { Chance } from '../../../base/chance.ts';
import { linear } from '../../../base/colour.ts';
import { smooth, TAU, type Vec3 } from '../../../base/maths.ts';
import { emptyMesh, joinRows } from '../../mesh/mesh.ts';
import { sphere, tube } from '../../mesh/solids.ts';
import { cycle, lay } from '../../paint.ts';
import { move } from '../../renderer/matrix.ts';
import type { Part } from '../../renderer/model.ts';
import type { Material } from '../../surface.ts';

const PARTS = 14;

/** A leaf that rises from the top of the trunk and then hangs down: three points across, `PARTS` pieces along. */
function frond(r: Chance, top: Vec3, turn: number): Part['mesh'] {
  const m = emptyMesh();
  const length = r.range(0.95, 1.1);
  const hang = r.range(0.35, 0.8);
  const rise = r.range(0.28, 0.48);
  const c = Math.cos(turn);
  const s = Math.sin(turn);
  for (let i = 0; i <= PARTS; i++) {
    const t = i / PARTS;
    const y = rise * Math.sin(t * 2.2) * 1.2 - hang * t * t * 1.25;
    const half = 0.155 * Math.sin(Math.PI * Math.min(1, t * 0.93 + 0.07)) ** 0.7;
    for (const [side, drop] of [
      [-1, -0.055],
      [0, 0.02],
      [1, -0.055],
    ] as const) {
      m.points.push(
        top[0] + c * length * t - s * half * side,
        top[1] + y + drop * half * 9,
        top[2] + s * length * t + c * half * side,
      );
      m.normals.push(-c * 0.3 - s * side * 0.55, 1, -s * 0.3 + c * side * 0.55);
      m.uv.push(side * 0.5 + 0.5, t);
    }
  }
  joinRows(m, 0, PARTS + 1, 3);
  return m;
}

const RIB = linear('#b5e05a');
const leaf: Material = {
  colour: linear('#4fae44'),
  rough: 0.5,
  mirror: 0.03,
  twoSided: true,
  wrap: 0.3,
  hole: (_x, _y, _z, u, v) => Math.abs(u - 0.5) > 0.12 && cycle(v * 13 - Math.abs(u - 0.5) * 2.2) > 0.24,
  paint: (s) => lay(s.colour, RIB, (1 - smooth(0, 0.09, Math.abs(s.u - 0.5))) * 0.8 + s.v * 0.25),
};
const RING = linear('#7d5432');
const trunk: Material = {
  colour: linear('#b98a58'),
  rough: 0.9,
  mirror: 0,
  paint: (s) => lay(s.colour, RING, smooth(0.6, 0.95, Math.abs(cycle(s.local[1] * 6.3)) * 2) * 0.8),
};

/** `tall` is the height of the trunk in metres. */
export function palm(r: Chance, tall = 1.75): Part[] {
  const path = Array.from({ length: 15 }, (_, i): Vec3 => [0.34 * (i / 14) ** 2 - 0.12, (i / 14) * tall, 0]);
  const top = path[14]!;
  const nut: Material = { colour: linear('#7b4a26'), rough: 0.6 };
  const nuts = [
    [0.07, 0.09],
    [-0.09, 0.05],
    [0.02, -0.1],
  ] as const;
  return [
    { mesh: tube(path, (t) => 0.125 - 0.055 * t + 0.012 * Math.abs(cycle(t * 11)), 14), material: trunk },
    ...Array.from({ length: 9 }, (_, k) => ({ mesh: frond(r, top, (k / 9) * TAU + 0.3), material: leaf })),
    ...nuts.map(([x, z]) => ({
      mesh: sphere(0.075, 16, 10),
      at: move(top[0] + x, top[1] - 0.06, top[2] + z),
      material: nut,
    })),
  ];
}
