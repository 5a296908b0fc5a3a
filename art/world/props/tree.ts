import type { Canvas } from '../../base/canvas.ts';
import { type Chance, chance } from '../../base/chance.ts';
import type { Vec3 } from '../../base/maths.ts';
import { common, melt, oval } from '../mesh/distance.ts';
import { meshOf } from '../mesh/skin.ts';
import { tube } from '../mesh/solids.ts';
import { buildModel, type Part } from '../renderer/model.ts';
import { shadowGround, type ViewOptions, view } from '../renderer/view.ts';
import { bark, type Leaves, leaves } from './foliage.ts';
import { palm } from './palm.ts';

type Puff = readonly [x: number, y: number, z: number, r: number];
const GOLDEN_TURN = 2.39996;

/** A heap of balls melted together around an oval core. */
function heap(puffs: readonly Puff[], middle: Vec3, core: Vec3, soft: number) {
  return (x: number, y: number, z: number) => {
    let d = oval(x - middle[0], y - middle[1], z - middle[2], ...core);
    for (const [px, py, pz, r] of puffs) d = melt(d, Math.hypot(x - px, y - py, z - pz) - r, soft);
    return d;
  };
}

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
const SNOWY: Leaves = { colour: '#8fc0d6', deep: '#2f7a78', tip: '#ffffff', count: 12 };
const BUSH: Leaves = { colour: '#5da447', deep: '#2c7347', tip: '#a4cf62', count: 13 };
const PINE: Leaves = { colour: '#3f9a4c', deep: '#1c5f44', tip: '#8fd06a', count: 21, long: 2.6 };
const POPLAR: Leaves = { colour: '#72ac48', deep: '#2f7445', tip: '#b4d364', count: 12 };

function broadleaf(r: Chance, look: Leaves): Part[] {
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

/** Skirts of needles: height of the lower edge, radius, height, number of points, turn. */
const SKIRTS = [
  [0.42, 0.66, 0.8, 11, 0],
  [0.86, 0.54, 0.74, 10, 0.4],
  [1.28, 0.42, 0.66, 9, 0.9],
  [1.66, 0.29, 0.56, 8, 0.2],
] as const;

function pine(look = PINE): Part[] {
  const form = (x: number, y: number, z: number) => {
    const turn = Math.atan2(z, x);
    const out = Math.hypot(x, z);
    let d = 9;
    for (const [low, r, h, points, shift] of SKIRTS) {
      const wide = r * (1 + 0.07 * Math.cos(turn * points + shift * 6)) * (1 - (y - low) / h) - 0.02;
      d = melt(d, common((out - wide) * 0.77, low - y - 0.1 * (out / r) + 0.05, 0.1), 0.02);
    }
    return d * 0.8;
  };
  const trunk: Vec3[] = [
    [0, -0.02, 0],
    [0, 0.25, 0],
    [0, 0.6, 0],
  ];
  return [
    { mesh: meshOf(form, [-0.85, 0.2, -0.85], [0.85, 2.35, 0.85], 0.038, 1.6), material: leaves(look, 0.3, 2.2) },
    { mesh: tube(trunk, (t) => 0.13 - 0.04 * t), material: bark('#7a4a2c', '#4c2a1a') },
  ];
}

function poplar(): Part[] {
  const puffs = Array.from({ length: 30 }, (_, i): Puff => {
    const t = i / 29;
    const out = 0.34 * Math.sin(Math.PI * (0.12 + t * 0.83));
    const r = 0.13 + 0.09 * Math.sin(Math.PI * (0.15 + t * 0.8));
    return [Math.cos(i * 2.4) * out, 0.55 + t * 1.75, Math.sin(i * 2.4) * out, r];
  });
  const form = heap(puffs, [0, 1.4, 0], [0.34, 0.92, 0.34], 0.04);
  const trunk: Vec3[] = [
    [0, -0.02, 0],
    [0, 0.3, 0],
    [0, 0.8, 0],
  ];
  return [
    { mesh: meshOf(form, [-0.7, 0.25, -0.7], [0.7, 2.65, 0.7], 0.04), material: leaves(POPLAR, 0.5, 2.5) },
    { mesh: tube(trunk, (t) => 0.11 - 0.04 * t), material: bark() },
  ];
}

const KINDS = {
  round: (r: Chance) => broadleaf(r, GREEN),
  autumn: (r: Chance) => broadleaf(r, AUTUMN),
  blossom: (r: Chance) => broadleaf(r, BLOSSOM),
  bush: (r: Chance) => [roundCrown(r, [0, 0.34, 0], [0.5, 0.32, 0.45], 14, 0.17, BUSH)],
  pine: () => pine(),
  snowyPine: () => pine(SNOWY),
  poplar,
  palm,
};
export type TreeKind = keyof typeof KINDS;

/** Each seed grows another tree of its kind, about 2 m high. */
export const treeParts = (kind: TreeKind = 'round', seed = 1): Part[] => KINDS[kind](chance(`tree ${seed}`));

export function tree(w: number, h: number, options: ViewOptions & { kind?: TreeKind; seed?: number } = {}): Canvas {
  const parts = treeParts(options.kind, options.seed);
  return view(buildModel([...parts, shadowGround(2.2, 0.55)]), w, h, { above: 0.2, ...options });
}
