import { linear } from '../../base/colour.ts';
import { smooth, type Vec3 } from '../../base/maths.ts';
import { layeredNoise, noise } from '../../base/noise.ts';
import { block, melt } from '../mesh/distance.ts';
import { meshOf } from '../mesh/skin.ts';
import { dim, lay } from '../paint.ts';
import type { Part } from '../renderer/model.ts';

/** One block of a cliff: x of its middle, its height, half its width and half its depth. */
type Ledge = readonly [x: number, top: number, half: number, deep: number];
const CLIFFS: readonly (readonly Ledge[])[] = [
  [
    [-1.35, 0.62, 0.62, 0.5],
    [-0.55, 1.22, 0.56, 0.5],
    [0.25, 1.46, 0.5, 0.46],
    [0.95, 0.86, 0.56, 0.55],
    [1.6, 0.4, 0.42, 0.5],
    [-1.85, 0.28, 0.26, 0.4],
  ],
  [
    [-1.5, 0.42, 0.5, 0.5],
    [-0.8, 0.84, 0.5, 0.5],
    [0, 0.7, 0.6, 0.6],
    [0.72, 1.44, 0.42, 0.46],
    [1.35, 1.08, 0.46, 0.5],
    [1.82, 0.36, 0.3, 0.42],
  ],
];

/** Colours of rock: of the rock itself, of its dark layers, and of ledges in the sun. */
type Rock = readonly [own: string, deep: string, pale: string];
const RED_ROCK: Rock = ['#cf8d6c', '#a8645a', '#f6cfa4'];

/** Layered rock, about 4 m wide and 1.5 m high: a bank beside a road. */
export function cliff(which = 0, rock = RED_ROCK): Part[] {
  const ledges = CLIFFS[which]!;
  const form = (x: number, y: number, z: number) => {
    let d = 9;
    for (const [at, top, half, deep] of ledges) {
      const foot = 0.16 * (1 - y / top);
      d = melt(d, block(x - at, y - top / 2 + 0.2, z, half + foot, top / 2 + 0.2, deep + foot, 0.07), 0.05);
    }
    const layers = 0.03 * Math.sin(y * 17 + noise(x * 1.5, z * 1.5) * 4);
    return d * 0.8 - (layeredNoise(x * 2.6 + 7, y * 1.6, z * 2.6, 3) - 0.5) * 0.22 - layers;
  };
  const [own, deep, pale] = rock.map(linear) as [Vec3, Vec3, Vec3];
  return [
    {
      mesh: meshOf(form, [-2.3, -0.08, -0.9], [2.3, 1.7, 0.9], 0.045, 1.7),
      material: {
        colour: own,
        rough: 0.95,
        mirror: 0,
        selfLight: 0.06,
        paint(s) {
          const [x, y, z] = s.local;
          const band = noise(0.5, y * 5.5 + noise(x, z) * 1.2, 3);
          lay(s.colour, deep, smooth(0.5, 0.72, band) * 0.6);
          lay(s.colour, pale, smooth(0.45, 0.2, band) * 0.35 + smooth(0.5, 0.95, s.normal[1]) * 0.5);
          if (y < 0.2) dim(s.colour, 0.8 + y);
        },
      },
    },
  ];
}
