import type { Vec3 } from '../base/maths.ts';
import { Material, type MaterialId } from './materials.ts';
import { Join } from './model.ts';
import type { Part } from './part.ts';
import type { HairStyle, Who } from './who.ts';

// Hair is built on the head's own frame: x to its left, y up, z to the face. The skull is about 14 in radius.

/** u, v, w are the place on the head, from which `paint.ts` makes fine strands. */
export const strands = (h: Part, material: MaterialId = Material.hair) => h.group(material, (x, y, z) => [x, y, z]);

/** A cap around the skull down to the nape, then the face and the ears cut free. */
export function cropped(h: Part, thick: number, line: number): void {
  strands(h);
  h.oval([0, 3.2, -1.2], [14.3 + thick, 14 + thick, 14.8 + thick]);
  h.oval([0, -5.2, 0.6], [11.6 + thick * 0.6, 9.8, 11.8 + thick * 0.6], 6);
  h.oval([0, line - 4, 15], [12.4, 15.6, 13], 1.4, Join.cut);
  for (const k of [-1, 1]) h.oval([k * 15.5, -4.5, 2], [6, 8.6, 5.8], 1.2, Join.cut);
  h.trim([0, -5, 2], [0, -0.8, 0.6], 1.5);
}

/** Swept to both sides from a parting: under a pony tail and buns. */
export function parted(h: Part): void {
  cropped(h, 1.3, 0.2);
  strands(h);
  for (const k of [-1, 1])
    h.chain(
      [
        [k * -2, 15.6, 8.5],
        [k * 7, 13.2, 10.5],
        [k * 12.8, 5.5, 7.4],
        [k * 13.8, -1.5, 4.6],
      ],
      [2, 2.8, 2.3, 0.7],
      1.5,
    );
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

/** A comb of hair from the brow to the nape. */
export function comb(h: Part, height: number, tip: number): void {
  cropped(h, 0.35, 0.4);
  strands(h);
  for (let i = 0; i < 9; i++) {
    const angle = -0.62 + i * 0.33;
    const along = (r: number): Vec3 => [0, 3 + Math.cos(angle) * r, -1 - Math.sin(angle) * r];
    h.cone(along(12), along(height - Math.abs(i - 3) * 0.55), 3.9, tip, 2.6);
  }
}

const STYLES: Record<HairStyle, (h: Part) => void> = {
  bald: () => {},
  /** Side parting, fringe combed across. */
  short(h) {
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
  },
  /** Cropped sides, a wave of tapering locks on top, all combed the same way. */
  quiff(h) {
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
  },
  spiky(h) {
    cropped(h, 1.3, 0.4);
    strands(h);
    for (const [from, to] of SPIKES) h.cone(from, to, 5.4, 0.5, 2.4);
  },
  afro(h) {
    strands(h);
    h.wool([0, 8, -3.5], [20.5, 18.5, 18], 0.9, 0.95);
    h.oval([0, -5, 16.5], [12.8, 19.6, 15], 1.6, Join.cut);
    h.trim([0, -8, 0], [0, -1, 0], 4);
  },
  curls(h) {
    cropped(h, 0.8, 0.4);
    strands(h);
    h.wool([0, 9.5, -2], [16.6, 11.4, 16], 1.5, 0.62);
    h.oval([0, -4, 17], [12.2, 15, 12], 1.6, Join.cut);
  },
  mohawk: (h) => comb(h, 25.5, 1.7),
  fringe: parted,
  pony(h) {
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
  },
  buns(h) {
    parted(h);
    strands(h);
    for (const k of [-1, 1]) h.wool([k * 13.5, 17, -2.5], [7, 7, 7], 0.35, 0.9);
    h.group(Material.band);
    for (const k of [-1, 1])
      h.at(k * 9.8, 12.4, -2.2)
        .turnZ(k * -42)
        .ring([0, 0, 0], 4.6, 4.6, 1.5);
  },
  bob(h) {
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
  },
  flat(h) {
    cropped(h, 0.7, 0.6);
    strands(h);
    h.turnX(-7).box([0, 13.4, -1.6], [13.6, 7, 13], 5.5);
    h.oval([0, -4.6, 15], [12.4, 15.6, 12], 1.2, Join.cut);
  },
  cap(h) {
    cropped(h, 0.8, 0.4);
    strands(h, Material.accessory);
    h.oval([0, 6, -1.2], [16, 14.8, 16.4]);
    h.trim([0, 9.2, 0], [0, -1, 0.2], 0.8);
    h.ball([0, 21, -1.2], 1.6, 0.6);
    h.group(Material.band);
    const peak = h.at(0, 9.2, 10.5).turnX(14);
    peak.oval([0, 0, 3], [13.2, 4.6, 13.4]);
    peak.oval([0, -2.1, 2], [15.5, 4.9, 16], 0.5, Join.cut);
    peak.trim([0, 0, 0], [0, 0, -1], 0.6);
  },
};

export function hair(h: Part, who: Who): void {
  const { style = 'short', hat } = who;
  if (typeof style === 'string') STYLES[style](h);
  else style(h);
  hat?.(h);
  if (who.headband) {
    const band = h.at(0, 8.6, -1).turnX(-11);
    band.group(Material.band);
    band.ring([0, 0, 0], 13.6, 14, 1.4);
    band.ring([0, 1.7, 0], 12.9, 13.2, 1.4, 1.4);
  }
  if (who.beard) beard(h, who.beard);
  if (who.moustache) {
    strands(h);
    for (const k of [-1, 1])
      h.chain(
        [
          [k * 0.9, -6.7, 14.8],
          [k * 4.4, -7.2, 14],
          [k * 8.6, who.moustache - 9, 11.4],
        ],
        [1.7, 2.2, 0.6],
        0.8,
      );
  }
}

/** A bib of hair with the face and the mouth cut out again. */
function beard(h: Part, size: number): void {
  strands(h);
  h.wool([0, -7.2, 2.2], [13.6 + size * 0.3, 10.4 + size * 1.6, 13.4], 0.45, 0.75);
  h.wool([0, -13 - size * 1.8, 7.5], [7.4 + size, 4.6 + size * 2, 6.6], 0.45, 0.75, 6);
  h.oval([0, 2.2, 15.5], [10.8, 8.6, 10], 1.6, Join.cut);
  h.oval([0, -9.4, 17], [6.6, 3.2, 8], 1, Join.cut);
  h.trim([0, 0, 0], [0, 1, 0], 2);
}
