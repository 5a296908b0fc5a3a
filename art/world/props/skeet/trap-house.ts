import { linear } from '../../../base/colour.ts';
import type { Vec3 } from '../../../base/maths.ts';
import { planks } from '../../materials.ts';
import { quad } from '../../mesh/mesh.ts';
import { box } from '../../mesh/solids.ts';
import { dim } from '../../paint.ts';
import { move } from '../../renderer/matrix.ts';
import type { Part } from '../../renderer/model.ts';
import type { Material } from '../../surface.ts';

const boards = planks({ light: '#f3dfb8', dark: '#dcbd88', width: 0.34, length: 4, gap: 0.5, grain: 0.4 });
const WALL: Material = {
  colour: linear('#f0d9ae'),
  rough: 0.8,
  mirror: 0.01,
  paint(s) {
    const [x, y, z] = s.local;
    boards(s, Math.abs(s.normal[0]) > 0.7 ? z : x, y);
  },
};
const TRIM: Material = { colour: linear('#fbfaf4'), rough: 0.6, mirror: 0.02 };
const INSIDE: Material = { colour: linear('#2a2440'), rough: 1, mirror: 0 };
const ROOF: Material = {
  colour: linear('#e4473a'),
  rough: 0.7,
  mirror: 0.02,
  twoSided: true,
  paint(s) {
    if (Math.abs((s.v * 5) % 1) < 0.09) dim(s.colour, 0.78);
  },
};

/**
 * The house from which clay targets fly, through the opening in its inner side. `inward` is 1 if that side is on the
 * right, −1 if it is on the left.
 */
export function trapHouse(height: number, inward: 1 | -1): Part[] {
  const w = 1.35;
  const d = 1.3;
  const eaves = 0.32;
  const top = height + 1.05;
  const slope = (side: 1 | -1): Part => {
    const low = side * (w + eaves);
    const y = height - 0.14;
    const front: Vec3 = [low, y, d + eaves];
    const back: Vec3 = [low, y, -d - eaves];
    const [a, b] = side > 0 ? [front, back] : [back, front];
    return { mesh: quad(a, b, [0, top, b[2]], [0, top, a[2]]), material: ROOF };
  };
  const hatch = height - 1.25;
  const gable = quad([-w, height, d], [w, height, d], [0.02, top - 0.12, d], [-0.02, top - 0.12, d]);
  return [
    { mesh: box(w * 2, height, d * 2, 0.05, 2), at: move(0, height / 2, 0), material: WALL },
    { mesh: gable, material: WALL },
    slope(1),
    slope(-1),
    { mesh: box(0.1, 1, 1.5, 0.03, 1), at: move(inward * w, hatch, 0.2), material: INSIDE },
    { mesh: box(0.95, 0.8, 0.1, 0.03, 1), at: move(inward * 0.5, hatch, d), material: TRIM },
    { mesh: box(0.75, 0.6, 0.1, 0.03, 1), at: move(inward * 0.5, hatch, d + 0.03), material: INSIDE },
    ...[-1, 1].map(
      (k): Part => ({ mesh: box(0.16, height, 0.16, 0.03, 1), at: move(k * w, height / 2, d), material: TRIM }),
    ),
    {
      mesh: box(w * 2 + 0.3, 0.3, d * 2 + 0.3, 0.04, 1),
      at: move(0, 0.1, 0),
      material: { colour: linear('#b9c0cf'), rough: 0.9 },
    },
  ];
}
