import { Material } from '../../render/materials.ts';
import { ball, batEars, crest, ears, feelers, fur, horns, tufts } from '../growths.ts';
import type { Creature } from './creature.ts';

/** Giants, demons and aliens. */
export const BRUTES = {
  frankie: {
    skin: '#7fcfa0',
    second: '#c8a0e0',
    hair: '#2b2f55',
    trim: '#ffe14a',
    iris: '#2f7a4e',
    head: [
      [17, 15.5, 15, 0, 3],
      [16, 10.5, 14.5, 0, -8, 1],
    ],
    // Two skins of different colours, sewn together.
    marks(x, y, z) {
      const seam = x + y * 0.25 - 4;
      if (z > 2 && Math.abs(seam) < 0.5) return Material.lash;
      if (z > 2 && Math.abs(seam) < 2.2 && Math.abs(((y + 40) % 4.4) - 2.2) < 0.45) return Material.lash;
      return seam > 0 ? Material.palm : undefined;
    },
    mouth: { y: -9.5, w: 19, open: 5, smile: -1.5, teeth: 'gap' },
    eyes: {
      at: [
        [-6.4, 3.5, 5.6],
        [6.6, 3.5, 4.2],
      ],
      lid: 0.34,
      slant: 2,
      brow: 2.2,
    },
    grows: [
      fur([
        [
          [0, 13, -3],
          [16.5, 7.5, 14],
        ],
      ]),
      (head) => {
        head.group(Material.metal);
        head.drum([0, 18, 0], [0, 23, 0], 4.2, 3.8, 0.8);
        head.group(Material.feather);
        head.ball([0, 28, 0], 6);
      },
    ],
    bulk: 1.2,
  },
  ogre: {
    skin: '#8cc63f',
    second: '#b9de6a',
    hair: '#3d5a1c',
    horn: '#fff0cf',
    iris: '#c8501e',
    head: [
      [18, 17, 16, 0, 3],
      [20, 11, 15.5, 0, -8, 1],
    ],
    mouth: { y: -9.5, w: 23, open: 5.5, smile: -2.5, teeth: 'tusks' },
    eyes: {
      at: [
        [-6.6, 5, 5],
        [6.6, 5, 5],
      ],
      lid: 0.3,
      slant: 16,
      brow: 2.2,
    },
    grows: [
      batEars(18, 1, 12, 4),
      ball([0, -0.6, 17.4], [4.6, 3.6, 3.6], Material.skin),
      horns(
        [
          [0, 17, 4],
          [0, 25, 7],
        ],
        3,
      ),
    ],
    bulk: 1.2,
  },
  gorak: {
    skin: '#9a8fb0',
    second: '#c9bfe0',
    hair: '#ff8a2a',
    horn: '#4a3f66',
    iris: '#ff7a1a',
    head: [
      [17, 15, 15, 0, 3],
      [19.5, 12, 16, 0, -8, 1],
      [14, 5, 6, 0, 9, 11],
    ],
    marks: (x, y, z) =>
      Math.abs(Math.sin(x * 0.5 + y * 0.21 + 1) + Math.sin(y * 0.46 - x * 0.2)) < 0.09 && z > -6
        ? Material.hair
        : undefined,
    mouth: { y: -9, w: 22, open: 6.5, smile: 1, teeth: 'points' },
    eyes: {
      at: [
        [-6.4, 3, 4],
        [6.4, 3, 4],
      ],
      lid: 0.3,
      slant: 18,
    },
    grows: [
      horns(
        [
          [13, 10, 0],
          [23, 13, 1],
          [25, 24, 5],
        ],
        5,
      ),
    ],
    bulk: 1.25,
  },
  cyclop: {
    skin: '#f59a2e',
    second: '#ffd27a',
    hair: '#7a3f1a',
    horn: '#fff6da',
    iris: '#2a9fe0',
    head: [
      [17.5, 18, 16.5, 0, 3],
      [18, 10.5, 15.5, 0, -8],
    ],
    mouth: { y: -9.5, w: 21, open: 9, smile: 3.4, teeth: 'gap' },
    eyes: { at: [[0, 6.5, 9]], lid: 0.16, slant: 0, brow: 2.3, look: [0.1, 0] },
    grows: [
      horns(
        [
          [13, 14, 0],
          [19, 19, 0],
          [19, 26, 1],
        ],
        4.2,
      ),
      ears(17, -3, [3.4, 5, 2], 80),
    ],
  },
  threeEyed: {
    skin: '#a05ae0',
    second: '#d6a8ff',
    trim: '#8be04e',
    iris: '#2f8a4e',
    head: [
      [19, 14.5, 15, 0, 5],
      [12, 10, 12.5, 0, -8, 2],
    ],
    mouth: { y: -9.5, w: 14, open: 6.5, smile: 3, teeth: 'row' },
    eyes: {
      at: [
        [-10.6, 4, 4.8],
        [0, 6.5, 5.6],
        [10.6, 4, 4.8],
      ],
      lid: 0.18,
      slant: 8,
    },
    grows: [
      feelers(
        [
          [7, 17, 2],
          [10, 26, 2],
        ],
        3,
        1.3,
        Material.skin,
        Material.feather,
      ),
    ],
  },
  tripod: {
    skin: '#2ec4b6',
    second: '#a8f0e0',
    trim: '#ff5d8f',
    iris: '#d8432f',
    head: [
      [17, 12, 15, 0, -2],
      [15, 8, 14, 0, -8, 1],
    ],
    mouth: { y: -7.5, w: 20, open: 8, smile: 4, teeth: 'gap' },
    eyes: {
      at: [
        [-10, 13, 5.2],
        [0, 18, 6],
        [10, 13, 5.2],
      ],
      lid: 0.2,
      slant: 6,
      out: 7,
    },
    marks: (x, y, z) =>
      Math.hypot(((x + 50) % 9) - 4.5, ((y + 50) % 8) - 4) < 1.7 && z < 9 ? Material.feather : undefined,
    tail: {
      way: [
        [0, -2, 0],
        [0, -10, -6],
        [0, -16, -12],
      ],
      thick: 4,
    },
  },
  demonLord: {
    skin: '#4b3a8c',
    second: '#8a70d8',
    hair: '#ff7a1a',
    horn: '#f4e6c8',
    iris: '#ffb422',
    head: [
      [16, 16, 15, 0, 3],
      [15, 10, 14.5, 0, -8, 2],
    ],
    mouth: { y: -8.5, w: 21, open: 6, smile: 4, teeth: 'fangs' },
    eyes: {
      at: [
        [-6.4, 4, 4.8],
        [6.4, 4, 4.8],
      ],
      lid: 0.34,
      slant: 20,
      brow: 1.9,
    },
    grows: [
      horns(
        [
          [10, 13, 0],
          [21, 17, -1],
          [26, 27, 3],
          [21, 34, 6],
        ],
        5,
      ),
      tufts(
        [
          [
            [0, 16, 2],
            [0, 29, 5],
          ],
          [
            [-5, 16, 0],
            [-7, 25, 3],
          ],
          [
            [5, 16, 0],
            [7, 25, 3],
          ],
          [
            [0, -16, 8],
            [0, -23, 12],
          ],
        ],
        4.2,
      ),
    ],
    bulk: 1.15,
    tail: {
      way: [
        [0, 0, 0],
        [0, -5, -10],
        [0, -2, -20],
        [0, 6, -25],
      ],
      thick: 3.4,
      tip: 'arrow',
    },
  },
  satan: {
    skin: '#e5303a',
    second: '#ff8a6a',
    hair: '#3a1420',
    horn: '#3a1420',
    iris: '#ffd23c',
    head: [
      [15.5, 15, 14.5, 0, 4],
      [12, 10, 13, 0, -7, 2],
    ],
    mouth: { y: -8, w: 18, open: 5, smile: 5, teeth: 'row' },
    eyes: {
      at: [
        [-6.2, 4.5, 5],
        [6.2, 4.5, 5],
      ],
      lid: 0.3,
      slant: 18,
      brow: 1.5,
    },
    grows: [
      horns(
        [
          [7, 16, 3],
          [10, 22, 5],
          [8, 27, 8],
        ],
        3,
      ),
      batEars(14, 2, 9, 6),
      tufts(
        [
          [
            [0, -14, 10],
            [0, -23, 15],
          ],
        ],
        3,
      ),
    ],
    bulk: 0.9,
    tail: {
      way: [
        [0, 0, 0],
        [0, -4, -10],
        [0, 3, -19],
        [0, 13, -21],
      ],
      thick: 2.4,
      tip: 'arrow',
    },
  },
  mask: {
    skin: '#c9773a',
    second: '#ffe0a0',
    trim: '#2358dc',
    hair: '#f0c93c',
    iris: '#5b1220',
    head: [
      [16.5, 20, 12, 0, 2],
      [12, 9, 11, 0, -11, 1],
    ],
    // A wooden mask with war paint.
    marks(x, y, z) {
      if (z < 0) return undefined;
      const a = Math.abs(x);
      if (a < 1.8 && y > 8) return Material.feather;
      if (a > 8 && y < 0 && y > -9 && Math.abs(((y + 40) % 4) - 2) < 0.9) return Material.palm;
      return y > 12 && Math.abs(((a + y * 0.4 + 40) % 5) - 2.5) < 0.9 ? Material.palm : undefined;
    },
    mouth: { y: -9.5, w: 18, open: 8.5, smile: 0, teeth: 'grille' },
    eyes: {
      at: [
        [-6, 4, 5],
        [6, 4, 5],
      ],
      lid: 0.3,
      slant: -10,
      brow: 2,
    },
    grows: [
      ball([0, -1, 12.6], [2.6, 5, 3.4], Material.skin),
      tufts(
        [
          [
            [-9, 18, -2],
            [-17, 31, -3],
          ],
          [
            [0, 20, -2],
            [0, 36, -3],
          ],
          [
            [9, 18, -2],
            [17, 31, -3],
          ],
          [
            [-4, 19, -2],
            [-8, 35, -3],
          ],
          [
            [4, 19, -2],
            [8, 35, -3],
          ],
        ],
        3.2,
      ),
    ],
  },
  tracker: {
    skin: '#6a8f4a',
    second: '#a8c878',
    hat: '#5c3d24',
    trim: '#ff5a3c',
    hair: '#3a2a1e',
    iris: '#ff5a3c',
    head: [
      [15.5, 15.5, 14.5, 0, 3],
      [14, 9, 14, 0, -7, 2],
    ],
    mouth: { y: -9, w: 17, open: 3.4, smile: 2, teeth: 'fangs' },
    eyes: {
      at: [
        [-6.2, 4, 4.6],
        [6.4, 4, 6.2],
      ],
      lid: 0.2,
      slant: 10,
      brow: 0,
    },
    grows: [
      (head) => {
        // A telescope that is strapped over one eye.
        head.group(Material.accessory);
        head.drum([6.6, 4, 11], [7.4, 4, 19], 7, 7.8, 1);
        head.group(Material.lash);
        head.ring([0, 4.4, -0.4], 15.8, 15, 1.3);
        head.group(Material.feather);
        head.oval([7.4, 4, 18.6], [5.8, 5.8, 2]);
      },
      tufts(
        [
          [
            [-7, 15, 0],
            [-16, 25, -6],
          ],
          [
            [-2, 17, 0],
            [-6, 30, -8],
          ],
          [
            [4, 17, 0],
            [3, 31, -9],
          ],
          [
            [9, 14, 0],
            [12, 25, -7],
          ],
        ],
        3.4,
      ),
      crest([[0, 6, -13]], 5, Material.hair),
    ],
  },
} satisfies Record<string, Creature>;
