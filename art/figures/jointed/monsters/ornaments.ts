import { Material } from '../../render/materials.ts';
import type { Part } from '../../render/part.ts';
import { feelers, horns, tufts } from '../growths.ts';

const BOTH = [-1, 1] as const;
/** Returns the z coordinate of the skin's front at x, y. */
type Front = (x: number, y: number) => number;

/** Flat spots in the skin, like buttons. */
function spots(b: Part, front: Front, places: readonly (readonly [number, number, number])[]): void {
  b.group(Material.band);
  for (const [x, y, r] of places) b.oval([x, y, front(x, y) - 1], [r, r * 0.9, 2]);
}

/** Things that grow on a body. `top` is the body's height above its middle, `half` is half its width. */
export const ORNAMENTS = {
  belly(b, _top, _half, front) {
    b.group(Material.band).oval([0, -9, front(0, -9) - 5.4], [12.4, 10.6, 6.4]);
  },
  spots: (b, _top, _half, front) =>
    spots(b, front, [
      [-11, -10, 3],
      [-14, -3.4, 2],
      [12, -11.6, 2.6],
      [14.4, -5, 1.8],
      [-7, 14, 2.4],
      [9, 13, 1.9],
    ]),
  warts: (b, _top, _half, front) =>
    spots(b, front, [
      [-12.6, -8, 2.4],
      [-9, -13, 1.7],
      [13.6, -6, 2.1],
    ]),
  horns: (b, top, half) =>
    horns(
      [
        [half * 0.5, top - 5, 0],
        [half * 0.78, top + 3, 0],
        [half * 0.74, top + 11, 1],
      ],
      5,
      Material.accessory,
    )(b),
  /** Horns that are curled like those of a ram. */
  ramHorns: (b, top, half) =>
    horns(
      [
        [half * 0.5, top - 5, 0],
        [half * 0.95, top + 3, 0],
        [half * 1.34, top - 2, 2],
        [half * 1.26, top - 11, 4],
        [half * 0.98, top - 11.6, 6],
      ],
      5.6,
      Material.accessory,
      1.6,
    )(b),
  oneHorn(b, top) {
    b.group(Material.accessory);
    b.cone([0, top - 4, 3], [0, top + 12, 5], 4.8, 0.8);
    for (const y of [1, 5]) b.at(0, top + y, 3.6).ring([0, 0, 0], 3.7 - y * 0.28, 3.7 - y * 0.28, 0.9);
  },
  ears(b, top, half) {
    b.group(Material.skin);
    for (const k of BOTH) b.cone([k * half * 0.62, top - 7, -1], [k * half * 1.12, top + 8, -1], 6.4, 1.6);
    b.group(Material.band);
    for (const k of BOTH) b.cone([k * half * 0.68, top - 4, 3.4], [k * half * 1.02, top + 4.4, 1.2], 3.4, 0.7);
  },
  roundEars(b, top, half) {
    b.group(Material.skin);
    for (const k of BOTH) b.oval([k * half * 0.8, top - 1, -2], [7.4, 7.4, 3.6]);
    b.group(Material.band);
    for (const k of BOTH) b.oval([k * half * 0.8, top - 1, 1], [4.4, 4.4, 1.6]);
  },
  antennae: (b, top) =>
    feelers(
      [
        [4, top - 3, 0],
        [6, top + 6, 0],
        [10.4, top + 12, 2],
      ],
      3.5,
      1.5,
      Material.skin,
      Material.band,
    )(b),
  /** A row of spikes from the forehead to the back. */
  comb: (b, top) =>
    tufts(
      [6, 0, -6].map((z) => [
        [0, top - 3 - Math.abs(z) * 0.4, z],
        [0, top + 9 - Math.abs(z) * 0.4, z - 1],
      ]),
      4,
      Material.accessory,
    )(b),
  spikes: (b, top, half) =>
    tufts(
      [-78, -50, -24, 0, 24, 50, 78].map((a) => {
        const [x, y] = [Math.sin((a * Math.PI) / 180), Math.cos((a * Math.PI) / 180)];
        return [
          [x * half * 0.84, y * top * 0.86, -1],
          [x * (half + 8), y * (top + 8.6), -1],
        ];
      }),
      3.7,
      Material.accessory,
    )(b),
  tuft: (b, top) =>
    tufts(
      [
        [
          [-2.4, top - 3, 0],
          [-8, top + 8, 1],
        ],
        [
          [-1, top - 3, 0],
          [-3, top + 12, 1],
        ],
        [
          [1, top - 3, 0],
          [3.4, top + 11, 1],
        ],
        [
          [2.5, top - 3, 0],
          [8.4, top + 7, 1],
        ],
      ],
      3.2,
      Material.accessory,
    )(b),
  stalk(b, top) {
    b.group(Material.accessory);
    b.chain(
      [
        [0, top - 4, 0],
        [1, top + 4, 0],
        [5, top + 8, 1],
      ],
      [4, 2.8, 2.5],
      1,
    );
    b.group(Material.band).oval([-6, top + 3, 2], [7, 2.6, 4]);
  },
  fin(b, top) {
    b.group(Material.accessory);
    b.chain(
      [
        [0, top - 6, 2],
        [0, top + 4, -3],
        [0, top + 12, -9],
      ],
      [4.4, 3.6, 1],
      3,
    );
  },
  wings(b, _top, half) {
    b.group(Material.band);
    for (const k of BOTH)
      for (const [x, y] of [
        [15, 14],
        [18, 5],
        [15, -4],
      ] as const)
        b.cone([k * half * 0.7, 3, -9], [k * (half + x), y, -11], 3.6, 1.5, 4);
  },
} satisfies Record<string, (b: Part, top: number, half: number, front: Front) => void>;
export type OrnamentName = keyof typeof ORNAMENTS;
