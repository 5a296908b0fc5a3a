import { linear } from '../../base/colour.ts';
import { smooth } from '../../base/maths.ts';
import type { Cover } from '../materials.ts';
import { box, lathe } from '../mesh/solids.ts';
import { inside, lay } from '../paint.ts';
import { chain, type Matrix, still, turnX, turnZ } from '../renderer/matrix.ts';
import type { Part } from '../renderer/model.ts';

const SPOTS: readonly (readonly (readonly [number, number])[])[] = [
  [],
  [[0, 0]],
  [
    [-1, -1],
    [1, 1],
  ],
  [
    [-1, -1],
    [0, 0],
    [1, 1],
  ],
  [
    [-1, -1],
    [1, 1],
    [-1, 1],
    [1, -1],
  ],
  [
    [-1, -1],
    [1, 1],
    [-1, 1],
    [1, -1],
    [0, 0],
  ],
  [
    [-1, -1],
    [1, 1],
    [-1, 1],
    [1, -1],
    [-1, 0],
    [1, 0],
  ],
];

/** For each number of a die: the rotation that brings this number to the top. */
export const DIE_UP: readonly Matrix[] = [
  still,
  turnX(-Math.PI / 2),
  turnX(Math.PI),
  turnZ(Math.PI / 2),
  turnZ(-Math.PI / 2),
  still,
  turnX(Math.PI / 2),
];

/** A die with edges of `edge` metres. The origin is in its middle. */
export function die(edge = 1, { colour = '#fbf7ee', spots = '#1d2236', one = '#e4252f' } = {}): Part {
  const half = edge / 2;
  const ink = linear(spots);
  const single = linear(one);
  return {
    mesh: box(edge, edge, edge, edge * 0.16, 5),
    material: {
      colour: linear(colour),
      rough: 0.12,
      mirror: 0.05,
      paint(s) {
        const p = s.local;
        const [x, y, z] = p.map(Math.abs) as [number, number, number];
        const axis = x > y ? (x > z ? 0 : 2) : y > z ? 1 : 2;
        const u = p[(axis + 1) % 3]! / half;
        const v = p[(axis + 2) % 3]! / half;
        const number = (p[axis]! > 0 ? [3, 5, 1] : [4, 2, 6])[axis]!;
        const r = number === 1 ? 0.26 : 0.165;
        const soft = Math.max(0.03, s.pixel / half);
        for (const [cx, cy] of SPOTS[number]!) {
          const d = Math.hypot(u - cx * 0.48, v - cy * 0.48) - r;
          if (d < soft) lay(s.colour, number === 1 ? single : ink, inside(d, soft));
        }
      },
    },
  };
}

/** A die that shows a number on top, at a place. */
export const dieShowing = (number: number, edge = 1, at: Matrix = still, colours = {}): Part => ({
  ...die(edge, colours),
  at: chain(at, DIE_UP[number]!),
});

export interface CheckerLook {
  colour?: string;
  /** Colour of the inlaid ring. `metal` makes the ring shine. */
  ring?: string;
  metal?: boolean;
  /** A material instead of the plain colour. */
  cover?: Cover;
}

/** A backgammon or draughts piece that stands on its flat side, with an inlaid ring. */
export function checker(r: number, h: number, look: CheckerLook = {}): Part {
  const { colour = '#fbf4e4', ring = '#c9a66a', metal = false, cover } = look;
  const inlay = linear(ring);
  return {
    mesh: lathe(
      [
        [0.001, 0],
        [r * 0.94, 0, h * 0.2],
        [r, h * 0.5, h * 0.4],
        [r * 0.94, h, h * 0.25],
        [r * 0.74, h, h * 0.12],
        [r * 0.7, h * 0.82, h * 0.1],
        [r * 0.62, h * 0.82, h * 0.1],
        [r * 0.58, h * 0.95, h * 0.12],
        [0.001, h * 0.95],
      ],
      40,
      4,
    ),
    material: {
      colour: linear(colour),
      rough: 0.1,
      mirror: 0.05,
      paint(s) {
        const [x, y, z] = s.local;
        cover?.(s, x, z);
        if (y <= h * 0.7) return;
        const q = Math.hypot(x, z) / r;
        const inRing = smooth(0.6, 0.63, q) * (1 - smooth(0.7, 0.73, q));
        lay(s.colour, inlay, inRing * (metal ? 1 : 0.75));
        if (!metal || inRing < 0.5) return;
        s.metal = 0.8;
        s.mirror = 0.5;
        s.rough = 0.2;
      },
    },
  };
}
