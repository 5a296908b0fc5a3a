import type { Vec3 } from '../base/maths.ts';
import { comb, cropped, parted, strands } from './body/scalp.ts';
import { Material } from './render/materials.ts';
import { Join } from './render/model.ts';
import type { Part } from './render/part.ts';

// Each function is a `style` of a person. It uses the coordinates of the head: x to its left, y up, z to the front.
// The skull has a radius of about 14 units.

export const bald = (): void => {};

export const closeCut = (h: Part): void => cropped(h, 0.8, 0.6);

export const mohawk = (h: Part): void => comb(h, 25.5, 1.7);

export const lowMohawk = (h: Part): void => comb(h, 21.6, 2.6);

export const fringe = (h: Part): void => parted(h);

/** A side parting, with the fringe combed across the forehead. */
export function short(h: Part): void {
  cropped(h, 1, 0.8);
  strands(h);
  h.oval([0.6, 8.6, -1.2], [13.8, 9.2, 13.6], 2);
  h.chain(
    [
      [-9.2, 13.2, 4],
      [-4, 16.8, 10.5],
      [4.5, 15.6, 12.2],
      [11.6, 9.6, 9.4],
    ],
    [2, 3.2, 2.9, 0.7],
    1.2,
  );
  h.chain(
    [
      [-8.6, 14.6, 0],
      [-1, 18.6, 5],
      [8.4, 16.2, 6],
      [14, 9.5, 4.5],
    ],
    [2.2, 3.6, 3.2, 0.9],
    1.2,
  );
  h.chain(
    [
      [-7.6, 15, -5],
      [2, 18.2, -3],
      [11, 14.6, -3],
      [15, 8, -3],
    ],
    [2.4, 3.6, 3.2, 1],
    1.2,
  );
  h.chain(
    [
      [-6, 14, -9],
      [3, 15.6, -10],
      [10, 11, -10],
    ],
    [2.4, 3.4, 1.5],
    1.2,
  );
}

/** Short sides, and on top a wave of pointed locks that are all combed the same way. */
export function quiff(h: Part): void {
  cropped(h, 0.75, 0.6);
  strands(h);
  const locks = [
    [-9.5, 4, 0],
    [-6, 6.6, 1],
    [-2, 8.4, 1],
    [2.4, 9, 0],
    [6.6, 7.6, -1],
    [10, 4.6, -2],
  ] as const;
  for (const [x, height, back] of locks) {
    const away = Math.abs(x);
    h.chain(
      [
        [x, 11.4 - away * 0.12, 10.2 - away * 0.25],
        [x * 1.04 + 0.8, 12.5 + height, 13.2 - away * 0.3],
        [x * 1.02 + 2.6, 13.4 + height * 1.08, 7],
        [x * 0.95 + 3.6, 12.8 + height * 0.6, back - 1],
      ],
      [2.6, 3.3, 3.1, 0.9],
      1.1,
    );
  }
  h.oval([0.8, 9, -2], [13, 9.6, 12.8], 2.5);
}

const SPIKES: [from: Vec3, to: Vec3][] = [
  [
    [-8, 10, 7],
    [-12, 18, 15],
  ],
  [
    [-3, 12, 8],
    [-3, 22, 17],
  ],
  [
    [4, 12, 8],
    [7, 21.5, 16],
  ],
  [
    [9, 9, 5],
    [17, 16, 9],
  ],
  [
    [-5, 13, 0],
    [-9, 25, 3],
  ],
  [
    [3, 14, 0],
    [4, 27, 3],
  ],
  [
    [9, 11, -3],
    [16, 21, -3],
  ],
  [
    [-11, 7, 0],
    [-20, 13, 2],
  ],
  [
    [0, 13, -8],
    [0, 24, -11],
  ],
  [
    [-9, 8, -8],
    [-17, 15, -12],
  ],
  [
    [9, 7, -9],
    [17, 13, -14],
  ],
  [
    [0, 4, -11],
    [0, 9, -22],
  ],
  [
    [12, 4, -2],
    [21, 7, -3],
  ],
  [
    [-11, 1, -8],
    [-18, 4, -14],
  ],
  [
    [10, 0, -9],
    [18, 3, -15],
  ],
];

export function spiky(h: Part): void {
  cropped(h, 1.3, 0.4);
  strands(h);
  for (const [from, to] of SPIKES) h.cone(from, to, 5.4, 0.5, 2.4);
}

export function afro(h: Part): void {
  strands(h);
  h.wool([0, 8, -3.5], [20.5, 18.5, 18], 0.9, 0.95);
  h.wool([0, -3.5, -6], [15.5, 11.5, 12.5], 0.9, 0.95, 6);
  h.oval([0, -5, 16.5], [12.8, 19.6, 15], 1.6, Join.cut);
  for (const k of [-1, 1]) h.oval([k * 16, -8, 4], [6, 9, 7], 1.4, Join.cut);
  h.trim([0, -12.5, 0], [0, -1, 0.1], 2.5);
}

export function curls(h: Part): void {
  cropped(h, 0.8, 0.4);
  strands(h);
  h.wool([0, 9.5, -2], [16.6, 11.4, 16], 1.5, 0.62);
  h.oval([0, -4, 17], [12.2, 15, 12], 1.6, Join.cut);
}

export function pony(h: Part): void {
  parted(h);
  strands(h);
  h.chain(
    [
      [0, 11, -13],
      [3, 16, -20],
      [9, 11, -26],
      [12, -1, -27],
      [9, -13, -22],
    ],
    [3, 5.6, 6.6, 5.4, 0.8],
    3,
  );
  h.group(Material.band).ball([1, 13.6, -15.6], 4.1);
}

export function buns(h: Part): void {
  parted(h);
  strands(h);
  for (const k of [-1, 1]) h.wool([k * 13.5, 17, -2.5], [7, 7, 7], 0.35, 0.9);
  h.group(Material.band);
  for (const k of [-1, 1])
    h.at(k * 9.8, 12.4, -2.2)
      .turnZ(k * -42)
      .ring([0, 0, 0], 4.6, 4.6, 1.5);
}

export function bob(h: Part): void {
  strands(h);
  h.oval([0, 3, -1.6], [16.3, 15.4, 16]);
  h.oval([0, -6, -3.5], [17, 12.5, 13.5], 5);
  h.oval([0, -6, 15], [11.8, 16, 14], 1.6, Join.cut);
  h.trim([0, -14.5, 0], [0, -1, 0], 2.5);
  strands(h);
  h.chain(
    [
      [-6, 14.5, 9.5],
      [4, 13.2, 12],
      [12, 6, 8.5],
      [14, -2, 6],
    ],
    [2.6, 3.6, 2.4, 0.8],
    2,
  );
}

export function flat(h: Part): void {
  cropped(h, 0.7, 0.6);
  strands(h);
  h.turnX(-7).box([0, 13.4, -1.6], [13.6, 7, 13], 5.5);
  h.oval([0, -4.6, 15], [12.4, 15.6, 12], 1.2, Join.cut);
}

/** Dreadlocks that fall from the top of the head. */
export function dreads(h: Part): void {
  cropped(h, 1, 0.4);
  for (let i = 0; i < 17; i++) {
    const a = -2.2 + i * 0.275 + Math.PI;
    const front = Math.cos(a) > 0.62;
    const fall = front ? 6 : -13 + 3 * Math.sin(i * 2.4);
    const at = (r: number, y: number): Vec3 => [Math.sin(a) * r, y, Math.cos(a) * r - 1];
    strands(h);
    h.chain([at(5, 17.4), at(14.4, 13.4), at(18, 4 + fall * 0.3), at(18.6, fall)], [3, 3.3, 3, 1.9], 0.8);
  }
  strands(h);
  for (const x of [-7, -2, 3.4, 8.4])
    h.chain(
      [
        [x * 0.6, 18, 4],
        [x, 16.4, 11.6],
        [x * 1.3, 10.4, 15],
      ],
      [2.8, 3, 1.5],
      0.8,
    );
}

/** Long hair that falls over the shoulders on both sides. */
export function long(h: Part): void {
  parted(h);
  strands(h);
  h.oval([0, 2, -5], [17.4, 16.4, 14.6]);
  h.oval([0, -5, 15.4], [13.2, 20, 13], 1.6, Join.cut);
  for (const k of [-1, 1])
    h.chain(
      [
        [k * 11, 11, 2],
        [k * 17, 1, 1],
        [k * 17.4, -10, 1.4],
        [k * 20.4, -19, 3.4],
      ],
      [4, 5, 5, 0.9],
      3,
    );
}

export function topknot(h: Part): void {
  cropped(h, 0.9, 0.6);
  strands(h);
  h.oval([0, 8, -2], [13.6, 10.6, 14], 2);
  h.group(Material.band).ring([0, 16.6, -5], 4.4, 4.4, 1.6);
  strands(h);
  h.wool([0, 20, -6], [8.2, 5.4, 8], 0.35, 0.9);
}

export function pigtails(h: Part): void {
  parted(h);
  strands(h);
  for (const k of [-1, 1])
    h.chain(
      [
        [k * 12, 10, -3],
        [k * 17.4, 11, -2],
        [k * 19.6, 2, -1],
        [k * 18.6, -9, 1],
        [k * 21.6, -14.6, 2],
      ],
      [3, 4.6, 5.4, 4.2, 0.8],
      2.4,
    );
  h.group(Material.band);
  for (const k of [-1, 1]) h.ball([k * 14.4, 11, -1.6], 3.4);
}
