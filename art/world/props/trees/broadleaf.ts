import type { Chance } from '../../../base/chance.ts';
import type { Vec3 } from '../../../base/maths.ts';
import { meshOf } from '../../mesh/skin.ts';
import { tube } from '../../mesh/solids.ts';
import type { Part } from '../../renderer/model.ts';
import { bark, type Leaves, leaves } from './foliage.ts';
import { heap, type Puff } from './heap.ts';

const GOLDEN_TURN = 2.39996;

function roundCrown(r: Chance, middle: Vec3, size: Vec3, count: number, puff: number, look: Leaves): Part {
  const puffs = Array.from({ length: count }, (_, i): Puff => {
    const y = 1 - (2 * (i + 0.5)) / count;
    const out = Math.sqrt(1 - y * y);
    const turn = GOLDEN_TURN * i + r();
    return [
      middle[0] + Math.cos(turn) * out * size[0],
      middle[1] + y * size[1] * r.range(0.9, 1.1),
      middle[2] + Math.sin(turn) * out * size[2],
      puff + r() * 0.07,
    ];
  });
  const [, y] = middle;
  return {
    mesh: meshOf(heap(puffs, middle, size, 0.05), [-1.1, y - 1, -1.1], [1.1, y + 1.05, 1.1], 0.042),
    material: leaves(look, y - size[1], y + size[1] * 1.2),
  };
}

const GREEN: Leaves = { colour: '#58a245', deep: '#256a47', tip: '#a2cd5c', count: 10 };
const AUTUMN: Leaves = { colour: '#f08a24', deep: '#b8451c', tip: '#ffc647', count: 10 };
const BLOSSOM: Leaves = { colour: '#f7a3c4', deep: '#b9588f', tip: '#ffe0ea', count: 11 };
const BUSH: Leaves = { colour: '#5da447', deep: '#2c7347', tip: '#a4cf62', count: 13 };

function grown(r: Chance, look: Leaves): Part[] {
  const wood = bark();
  const trunk: Vec3[] = [
    [0, -0.02, 0],
    [0.01, 0.2, 0],
    [0, 0.6, 0],
    [0.03, 1.2, 0],
  ];
  const branch = (path: Vec3[], thick: number): Part => ({ mesh: tube(path, thick, 8), material: wood });
  return [
    roundCrown(r, [0, 1.55, 0], [0.62, 0.55, 0.58], 24, 0.245, look),
    { mesh: tube(trunk, (t) => 0.19 - 0.28 * t * (1 - t * 0.55), 14), material: wood },
    branch(
      [
        [0, 0.62, 0],
        [0.22, 0.95, 0.08],
        [0.34, 1.2, 0.1],
      ],
      0.05,
    ),
    branch(
      [
        [0, 0.7, 0],
        [-0.22, 1, 0.02],
        [-0.34, 1.2, 0.05],
      ],
      0.045,
    ),
  ];
}

export const broadleaf = (r: Chance): Part[] => grown(r, GREEN);
export const autumnTree = (r: Chance): Part[] => grown(r, AUTUMN);
export const blossomTree = (r: Chance): Part[] => grown(r, BLOSSOM);
export const bush = (r: Chance): Part[] => [roundCrown(r, [0, 0.34, 0], [0.5, 0.32, 0.45], 14, 0.17, BUSH)];
