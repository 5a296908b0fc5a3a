import { Material } from '../../render/materials.ts';
import { ball, batEars, crest, ears, feelers, fur, horns, tufts } from '../growths.ts';
import type { Creature } from './creature.ts';

/** Creatures with fur, scales, feelers or leaves. */
export const BEASTS = {
  werewolf: {
    skin: '#8f97b8',
    second: '#e6e9f5',
    hair: '#5b6288',
    horn: '#fff0cf',
    iris: '#ffb422',
    head: [
      [15.5, 14.5, 14, 0, 3],
      [12.5, 8, 12, 0, -6, 5],
      [7.8, 6, 8, 0, -6, 15],
    ],
    marks: (_x, y, z) => (y < -8 && z > 0 ? Material.palm : undefined),
    mouth: { y: -9, w: 19, open: 5, smile: 3, teeth: 'points' },
    eyes: {
      at: [
        [-6, 5, 4.6],
        [6, 5, 4.6],
      ],
      lid: 0.3,
      slant: 16,
      brow: 2,
    },
    grows: [
      batEars(9, 13, 6, 15),
      fur([
        [
          [-14, -5, -1],
          [6, 9, 8],
        ],
        [
          [14, -5, -1],
          [6, 9, 8],
        ],
        [
          [0, 8, -8],
          [14, 11, 10],
        ],
      ]),
      tufts(
        [
          [
            [-17, -6, 2],
            [-24, -11, 1],
          ],
          [
            [17, -6, 2],
            [24, -11, 1],
          ],
          [
            [0, 16, 2],
            [3, 24, 4],
          ],
        ],
        4,
      ),
      ball([0, -2.6, 22.4], [3.4, 2.6, 2.2], Material.lash),
    ],
    tail: {
      way: [
        [0, 0, 0],
        [0, 3, -10],
        [0, 9, -17],
      ],
      thick: 4.5,
      tip: 'tuft',
    },
  },
  megaAnt: {
    skin: '#d8432f',
    second: '#ff9a5a',
    horn: '#ffd27a',
    iris: '#1d2233',
    head: [
      [16.5, 15, 14.5, 0, 4],
      [11.5, 8, 11.5, 0, -8, 3],
    ],
    mouth: { y: -9.5, w: 13, open: 5.5, smile: 2, tongue: true },
    eyes: {
      at: [
        [-9, 4.5, 7],
        [9, 4.5, 7],
      ],
      lid: 0.24,
      slant: 14,
    },
    grows: [
      feelers(
        [
          [6, 16, 4],
          [9, 26, 5],
          [16, 30, 10],
        ],
        2.9,
        1.4,
      ),
      horns(
        [
          [8, -10, 10],
          [11, -14, 16],
          [4, -16, 20],
        ],
        2.6,
      ),
    ],
  },
  unicorn: {
    skin: '#f6eefc',
    second: '#ffc2dc',
    hair: '#ff6db4',
    horn: '#ffc93c',
    iris: '#7a3fe0',
    head: [
      [14.5, 15, 14, 0, 4],
      [11.5, 9, 13, 0, -7, 7],
    ],
    marks: (_x, y, z) => (y < -3.5 && z > 12 ? Material.palm : undefined),
    mouth: { y: -11, w: 15, open: 5.4, smile: 3, teeth: 'row' },
    eyes: {
      at: [
        [-7, 4.5, 5.4],
        [7, 4.5, 5.4],
      ],
      lid: 0.14,
      slant: 10,
    },
    grows: [
      horns(
        [
          [0, 16, 7],
          [0, 35, 15],
        ],
        3.8,
      ),
      ears(9.5, 15, [3.6, 5.4, 2.4], 16),
      fur(
        [
          [
            [0, 14, -5],
            [8, 10, 12],
          ],
          [
            [-6, 18, 2],
            [6, 6, 6],
          ],
          [
            [0, 1, -14],
            [8, 15, 7],
          ],
        ],
        Material.hair,
        0.9,
      ),
      ball([-3.4, -5.5, 19.8], [1.2, 1.5, 0.8], Material.lash),
      ball([3.4, -5.5, 19.8], [1.2, 1.5, 0.8], Material.lash),
    ],
    tail: {
      way: [
        [0, 0, 0],
        [0, 3, -9],
        [0, -4, -15],
      ],
      thick: 3,
      tip: 'tuft',
    },
  },
  swampDragon: {
    skin: '#1fa08c',
    second: '#ffe08a',
    horn: '#fff0cf',
    trim: '#ff7a3c',
    iris: '#ffb422',
    head: [
      [15.5, 14.5, 14, 0, 3],
      [13, 8.5, 13, 0, -6, 9],
    ],
    marks: (_x, y, z) => (y < -10 && z > 0 ? Material.palm : undefined),
    mouth: { y: -9, w: 21, open: 3.4, smile: 4, teeth: 'fangs' },
    eyes: {
      at: [
        [-7, 6, 5.2],
        [7, 6, 5.2],
      ],
      lid: 0.3,
      slant: 12,
    },
    grows: [
      horns(
        [
          [9, 13, -2],
          [14, 21, -4],
          [13, 28, -2],
        ],
        3.4,
      ),
      batEars(15, -1, 13, 6, Material.feather),
      crest(
        [
          [0, 16, 3],
          [0, 15, -5],
          [0, 9, -12],
        ],
        8,
      ),
      ball([-4, -1.5, 20.6], [2.2, 2, 1.6], Material.skin),
      ball([4, -1.5, 20.6], [2.2, 2, 1.6], Material.skin),
    ],
    tail: {
      way: [
        [0, 0, 0],
        [0, -6, -11],
        [0, -6, -21],
        [0, 1, -29],
      ],
      thick: 6,
      tip: 'arrow',
    },
  },
  plant: {
    skin: '#62b83a',
    second: '#a8e05a',
    hair: '#ff4b7a',
    iris: '#2a6a1e',
    mouthColours: ['#7a1236', '#ff8fa8'],
    head: [
      [16, 14, 15, 0, 1],
      [14, 9, 14, 0, -5, 3],
    ],
    mouth: { y: -6, w: 24, open: 10, smile: 4.5, teeth: 'points' },
    eyes: {
      at: [
        [-6, 8, 4.6],
        [6, 8, 4.6],
      ],
      lid: 0.26,
      slant: 10,
      out: 1,
    },
    grows: [
      (head) => {
        head.group(Material.hair);
        for (let i = 0; i < 9; i++) {
          const petal = head.at(0, 1, -4).turnZ(i * 40 + 10);
          petal.oval([0, 20, 0], [7.4, 9, 2.6]);
        }
      },
      tufts(
        [
          [
            [0, 13, 2],
            [4, 22, 5],
          ],
          [
            [0, 13, 2],
            [-6, 20, 4],
          ],
        ],
        2,
        Material.palm,
      ),
    ],
    tail: {
      way: [
        [0, 0, 0],
        [0, 5, -9],
        [0, 3, -18],
        [0, 10, -24],
      ],
      thick: 2.6,
    },
  },
  boarman: {
    skin: '#b8684a',
    second: '#f2a48a',
    hair: '#5a2f2a',
    horn: '#fff0cf',
    iris: '#4a2c18',
    head: [
      [17.5, 15.5, 15, 0, 2],
      [14, 9, 13, 0, -7, 5],
    ],
    mouth: { y: -12.5, w: 19, open: 3, smile: 2, teeth: 'tusks' },
    eyes: {
      at: [
        [-7.4, 4.5, 4.2],
        [7.4, 4.5, 4.2],
      ],
      lid: 0.3,
      slant: 16,
      brow: 2.1,
    },
    grows: [
      (head) => {
        head.group(Material.palm, (x, y, z) => [
          0,
          0,
          0,
          z > 23 && Math.hypot((Math.abs(x) - 2.5) / 1.2, y + 4) < 1.6 ? Material.lash : Material.palm,
        ]);
        head.drum([0, -4, 16], [0, -4, 24], 6.4, 6.8, 1.4);
      },
      batEars(12, 10, 8, 8),
      tufts(
        [
          [
            [0, 16, 4],
            [0, 25, 6],
          ],
          [
            [0, 16, -2],
            [0, 25, -3],
          ],
          [
            [0, 12, -9],
            [0, 20, -14],
          ],
          [
            [0, 15, 9],
            [0, 22, 13],
          ],
        ],
        3.6,
      ),
    ],
    bulk: 1.15,
    tail: {
      way: [
        [0, 0, 0],
        [0, 3, -6],
        [3, 6, -8],
        [0, 8, -11],
      ],
      thick: 2,
    },
  },
  anglerfish: {
    skin: '#3b4a9c',
    second: '#7f9df0',
    trim: '#58d7ff',
    hair: '#ffe14a',
    iris: '#ffe14a',
    head: [
      [18, 16, 16, 0, 2],
      [18, 10.5, 16, 0, -7, 3],
    ],
    marks: (_x, y) => (y < -13 ? Material.palm : undefined),
    mouth: { y: -8, w: 28, open: 8, smile: -3.5, teeth: 'points' },
    eyes: {
      at: [
        [-8, 6, 5],
        [8, 6, 5],
      ],
      lid: 0.32,
      slant: 14,
    },
    grows: [
      feelers(
        [
          [0, 17, 4],
          [0, 28, 8],
          [1, 31, 17],
          [2, 27, 23],
        ],
        4,
        1.2,
        Material.palm,
        Material.hair,
      ),
      batEars(16, -2, 11, 3, Material.feather),
      crest(
        [
          [0, 16, -4],
          [0, 12, -11],
        ],
        8,
      ),
    ],
    tail: {
      way: [
        [0, 0, 0],
        [0, 0, -9],
        [0, 7, -15],
      ],
      thick: 4.5,
    },
  },
  croc: {
    skin: '#2fb56a',
    second: '#e3f09a',
    horn: '#fff0cf',
    trim: '#f08a1c',
    iris: '#f0a91c',
    head: [
      [15.5, 13, 14, 0, 4],
      [14.5, 8.5, 13, 0, -5, 9],
      [11, 6.8, 9, 0, -5, 18],
    ],
    marks: (_x, y, z) => (y < -9 && z > -2 ? Material.palm : undefined),
    mouth: { y: -7.5, w: 26, open: 3.6, smile: 4, teeth: 'points' },
    eyes: {
      at: [
        [-6.8, 13, 5.6],
        [6.8, 13, 5.6],
      ],
      lid: 0.26,
      slant: 12,
    },
    grows: [
      ball([-3.6, 0.4, 25], [2, 1.8, 1.8], Material.skin),
      ball([3.6, 0.4, 25], [2, 1.8, 1.8], Material.skin),
      crest(
        [
          [0, 15, -1],
          [0, 12, -8],
          [0, 5, -13],
        ],
        7,
      ),
    ],
    tail: {
      way: [
        [0, 0, 0],
        [0, -6, -12],
        [0, -7, -23],
        [0, -1, -32],
      ],
      thick: 7,
    },
  },
  bigfoot: {
    skin: '#d9ab7a',
    second: '#f0d3a8',
    hair: '#8a5230',
    head: [
      [15.5, 16, 14.5, 0, 2],
      [14, 9, 14.5, 0, -7, 2],
    ],
    mouth: { y: -8.5, w: 18, open: 7, smile: 3, teeth: 'row' },
    eyes: {
      at: [
        [-5.4, 5, 4.8],
        [5.4, 5, 4.8],
      ],
      lid: 0.12,
      brow: 1.9,
    },
    grows: [
      fur([
        [
          [0, 11, -4],
          [19, 14, 14],
        ],
        [
          [-15, -2, -3],
          [7, 14, 11],
        ],
        [
          [15, -2, -3],
          [7, 14, 11],
        ],
        [
          [0, -15.5, 2],
          [10, 5, 9],
        ],
      ]),
      tufts(
        [
          [
            [0, 21, 2],
            [3, 32, 4],
          ],
          [
            [-5, 20, 2],
            [-7, 29, 3],
          ],
          [
            [5, 19, 2],
            [10, 28, 2],
          ],
        ],
        4,
      ),
      ball([0, -1.2, 16.2], [4, 2.8, 2.6], Material.lash),
    ],
    bulk: 1.15,
  },
  pterosaur: {
    skin: '#f0923a',
    second: '#ffd98a',
    trim: '#2ea0c4',
    horn: '#ffe6a8',
    iris: '#1f5a8a',
    head: [
      [13, 13, 13, 0, 4],
      [9, 7.5, 10, 0, -3, 8],
    ],
    eyes: {
      at: [
        [-7, 6, 5.4],
        [7, 6, 5.4],
      ],
      lid: 0.26,
      slant: 14,
    },
    grows: [
      (head) => {
        head.group(Material.boot, () => [0, 0, 1]);
        head.cone([0, -4.5, 14], [0, -7, 26], 3.4, 1);
        head.group(Material.band);
        head.cone([0, -1.4, 13], [0, -3.4, 35], 5.2, 1, 1);
        head.cone([0, -8, 11], [0, -11, 28], 4, 0.9, 1);
      },
      (head) => {
        head.group(Material.feather);
        head.cone([0, 13, -2], [0, 27, -17], 5.4, 1.4, 2);
      },
    ],
    tail: {
      way: [
        [0, 0, 0],
        [0, 0, -9],
        [0, 3, -19],
      ],
      thick: 2.6,
      tip: 'arrow',
    },
  },
  fishman: {
    skin: '#38b6c4',
    second: '#c8f3e2',
    trim: '#ff7d5a',
    iris: '#0f4a5a',
    head: [
      [15, 16, 15, 0, 2],
      [14, 9, 14, 0, -7, 3],
    ],
    marks: (_x, y) => (y < -10.5 ? Material.palm : undefined),
    mouth: { y: -7.5, w: 13, open: 6.5, smile: -1, teeth: 'none' },
    eyes: {
      at: [
        [-8.6, 6, 6.2],
        [8.6, 6, 6.2],
      ],
      lid: 0.08,
      look: [0.1, 0.05],
    },
    grows: [
      batEars(14, -2, 12, 7, Material.feather),
      crest(
        [
          [0, 17, 6],
          [0, 18, 0],
          [0, 16, -6],
          [0, 10, -12],
        ],
        9,
      ),
    ],
    tail: {
      way: [
        [0, 0, 0],
        [0, 1, -10],
        [0, 8, -17],
      ],
      thick: 4.5,
    },
  },
} satisfies Record<string, Creature>;
