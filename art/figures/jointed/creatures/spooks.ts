import { Material } from '../../render/materials.ts';
import { ball, batEars, ears, feelers, fur, hat, horns, tufts } from '../growths.ts';
import type { Creature } from './creature.ts';

/** Creatures that haunt castles, ships, tents and dreams. */
export const SPOOKS = {
  dracula: {
    skin: '#d9d4f0',
    second: '#b8a8e0',
    hair: '#2a2340',
    iris: '#e5303a',
    trim: '#c2203a',
    head: [
      [15, 16, 14.5, 0, 3],
      [12.5, 9.5, 13, 0, -8, 1],
    ],
    mouth: { y: -9, w: 16, open: 5.5, smile: 3.6, teeth: 'fangs' },
    eyes: {
      at: [
        [-5.8, 3, 4.8],
        [5.8, 3, 4.8],
      ],
      lid: 0.36,
      slant: 8,
      brow: 1.5,
    },
    grows: [
      batEars(14, 1, 11, 9),
      fur(
        [
          [
            [0, 10, -5],
            [16, 12, 12],
          ],
          [
            [0, 14, 6],
            [4.4, 6, 7],
          ],
          [
            [-9, 15, 2],
            [7, 6, 8],
          ],
          [
            [9, 15, 2],
            [7, 6, 8],
          ],
        ],
        Material.hair,
        0.2,
      ),
      (head) => {
        // The collar of a cape.
        head.group(Material.feather);
        for (const k of [-1, 1]) head.cone([k * 9, -16, -8], [k * 22, -2, -8], 4, 1.4, 3);
        head.cone([-9, -16, -8], [9, -16, -8], 4, 4, 3);
      },
    ],
  },
  bogeyman: {
    skin: '#34305e',
    second: '#5b56a0',
    hair: '#34305e',
    iris: '#3a2b00',
    mouthColours: ['#ffe14a', '#ffb422'],
    head: [
      [16.5, 19, 15, 0, 2],
      [18, 10, 15, 0, -9, 0],
    ],
    mouth: { y: -6, w: 25, open: 6, smile: 6, teeth: 'none', tongue: false },
    eyes: {
      at: [
        [-7, 7, 5.6],
        [7, 7, 5.6],
      ],
      lid: 0.3,
      slant: 20,
    },
    grows: [
      tufts(
        [
          [
            [0, 17, 0],
            [4, 30, -2],
          ],
          [
            [-8, 15, 0],
            [-14, 27, -2],
          ],
          [
            [8, 15, 0],
            [17, 25, -2],
          ],
          [
            [-15, 4, -2],
            [-25, 11, -4],
          ],
          [
            [15, 4, -2],
            [25, 9, -4],
          ],
        ],
        5,
        Material.hair,
      ),
    ],
    tail: {
      way: [
        [0, 0, 0],
        [0, 4, -9],
        [0, 0, -18],
      ],
      thick: 4,
    },
  },
  jester: {
    skin: '#ffd3b6',
    second: '#ff8fb0',
    hair: '#e5303a',
    hat: '#7a3fe0',
    trim: '#ffc21f',
    iris: '#1fa05a',
    head: [
      [15, 15, 14, 0, 2],
      [12.5, 9, 13, 0, -7, 1],
    ],
    marks: (x, y, z) =>
      z > 4 && Math.abs(x + 6) * 0.7 + Math.abs(y - 1) * 0.42 < 4.4 && y < 9 ? Material.palm : undefined,
    mouth: { y: -8, w: 19, open: 7, smile: 5, teeth: 'row' },
    eyes: {
      at: [
        [-5.8, 3, 4.9],
        [5.8, 3, 4.9],
      ],
      lid: 0.14,
      slant: 8,
      brow: 1.3,
    },
    grows: [
      (head) => {
        const arm = (k: number) =>
          head.chain(
            [
              [k * 4, 13, -2],
              [k * 14, 23, -2],
              [k * 24, 22, 0],
              [k * 28, 13, 1],
            ],
            [8, 6, 4, 2],
            3,
          );
        head.group(Material.accessory);
        head.oval([-6, 9, -3], [11, 11, 14], 2);
        arm(-1);
        head.group(Material.hair);
        head.oval([6, 9.3, -3], [11, 11, 14], 2);
        arm(1);
        head.group(Material.feather);
        head.ring([0, 6.4, -1], 15.6, 14.6, 2);
        for (const k of [-1, 1]) head.ball([k * 28.4, 10.4, 1], 3.4);
      },
    ],
  },
  flyingDutchman: {
    skin: '#8fe0d0',
    second: '#d6fff4',
    hair: '#3f8f86',
    hat: '#26335e',
    trim: '#ffc21f',
    iris: '#e07a1c',
    head: [
      [15, 15, 14, 0, 3],
      [13, 9, 13, 0, -7, 1],
    ],
    mouth: { y: -7.6, w: 14, open: 5.5, smile: 2, teeth: 'gap' },
    eyes: {
      at: [
        [-5.8, 3.4, 4.6],
        [5.8, 3.4, 4.6],
      ],
      lid: 0.3,
      slant: 10,
      brow: 2,
    },
    grows: [
      tufts(
        [
          [
            [-8, -11, 8],
            [-11, -22, 10],
          ],
          [
            [-3, -13, 11],
            [-4, -26, 14],
          ],
          [
            [3, -13, 11],
            [4, -26, 14],
          ],
          [
            [8, -11, 8],
            [11, -22, 10],
          ],
        ],
        3.8,
      ),
      ball([0, -0.6, 15.6], [3, 2.8, 3], Material.skin),
      (head) => {
        // A captain's hat with the brim turned up on both sides.
        head.group(Material.accessory);
        head.oval([0, 14, -2], [15, 10, 14]);
        for (const k of [-1, 1]) head.cone([0, 16, 10], [k * 23, 15, -3], 5.4, 3, 3);
        head.cone([0, 16, 10], [0, 24, 9], 6, 2, 3);
        head.group(Material.feather);
        head.ball([0, 18, 15.4], 3);
      },
    ],
  },
  skeleton: {
    skin: '#f4efe0',
    second: '#d8cfb8',
    iris: '#ff5a3c',
    mouthColours: ['#2a2440', '#2a2440'],
    head: [
      [16.5, 15.5, 15.5, 0, 5],
      [11.5, 9, 12, 0, -8.5, 2],
    ],
    marks: (x, y, z) =>
      z > 4 && Math.hypot((Math.abs(x) - 6.4) / 6.3, (y - 3.6) / 6.8) < 1 ? Material.lash : undefined,
    mouth: { y: -9.5, w: 19, open: 8, smile: 3, teeth: 'grille', tongue: false },
    eyes: {
      at: [
        [-6.4, 3.6, 4],
        [6.4, 3.6, 4],
      ],
      lid: 0,
    },
    grows: [ball([0, -2.6, 15.6], [1.9, 2.4, 1.2], Material.lash)],
    bulk: 0.8,
  },
  witch: {
    skin: '#9bd36a',
    second: '#c3e79a',
    hair: '#e0532a',
    hat: '#5b3a9e',
    trim: '#ffc21f',
    iris: '#7a3fe0',
    head: [
      [15, 15.5, 14, 0, 2],
      [12.5, 9, 12.5, 0, -7, 1],
    ],
    mouth: { y: -8.5, w: 17, open: 6.5, smile: 4, teeth: 'gap' },
    eyes: {
      at: [
        [-5.6, 3, 5],
        [5.6, 3, 5],
      ],
      lid: 0.2,
      slant: 8,
      brow: 1.2,
    },
    grows: [
      fur([
        [
          [-14, -4, -3],
          [6, 15, 9],
        ],
        [
          [14, -4, -3],
          [6, 15, 9],
        ],
        [
          [0, 4, -6],
          [16, 14, 11],
        ],
      ]),
      ball([0, -1.5, 16], [2.6, 2.6, 4.8], Material.skin),
      hat(12, 24, [14.5, 12, 9], [-7, 30, -2], 6),
    ],
    bulk: 0.92,
  },
  sleepy: {
    skin: '#e8ecff',
    second: '#b9c6f5',
    hat: '#3f74e0',
    trim: '#f4f5f8',
    hair: '#9fb0e8',
    iris: '#5a6ac0',
    head: [
      [16.5, 17.5, 15.5, 0, 2],
      [17, 10, 15, 0, -8, 0],
    ],
    mouth: { y: -8, w: 9, open: 6.5, smile: 0, teeth: 'none' },
    eyes: {
      at: [
        [-6.4, 2.5, 5],
        [6.4, 2.5, 5],
      ],
      lid: 0.62,
      slant: -8,
      look: [0.1, -0.25],
    },
    grows: [
      (head) => {
        head.group(Material.accessory);
        head.chain(
          [
            [0, 10, -2],
            [4, 22, -4],
            [-8, 30, -5],
            [-20, 22, -4],
          ],
          [15, 9.5, 6, 3],
          4,
        );
        head.group(Material.feather);
        head.ring([0, 9.6, -1], 15.8, 15, 3);
        head.wool([-22, 17, -4], [4.8, 4.8, 4.8], 0.8, 0.42);
      },
    ],
  },
  clown: {
    skin: '#fff0e6',
    second: '#8fd0ff',
    hair: '#ff7a1a',
    hat: '#2358dc',
    trim: '#e5303a',
    iris: '#2a76d2',
    head: [
      [15.5, 16, 14.5, 0, 3],
      [14, 9.5, 13.5, 0, -7, 1],
    ],
    marks: (x, y, z) => (z > 3 && Math.hypot((Math.abs(x) - 6) / 4.6, (y - 5) / 9) < 1 ? Material.palm : undefined),
    mouth: { y: -8, w: 21, open: 7.5, smile: 5, teeth: 'row' },
    eyes: {
      at: [
        [-6, 4, 4.8],
        [6, 4, 4.8],
      ],
      lid: 0.1,
      slant: -8,
    },
    grows: [
      fur(
        [
          [
            [-16, 5, -2],
            [8.5, 10, 9],
          ],
          [
            [16, 5, -2],
            [8.5, 10, 9],
          ],
        ],
        Material.hair,
        1.2,
      ),
      ball([0, -0.4, 18], [4.6, 4.4, 4.2], Material.feather),
      hat(17, 10, [6.5, 9, 6], undefined, 12),
    ],
  },
  fairy: {
    skin: '#ffc9dd',
    second: '#ff8fc0',
    hair: '#ffe14a',
    trim: '#8be04e',
    iris: '#2a9fe0',
    head: [
      [15.5, 15.5, 14.5, 0, 2],
      [13.5, 9, 13, 0, -6, 1],
    ],
    mouth: { y: -8, w: 13, open: 5.5, smile: 4, teeth: 'none' },
    eyes: {
      at: [
        [-6.2, 2.4, 5.8],
        [6.2, 2.4, 5.8],
      ],
      lid: 0.06,
      slant: 4,
    },
    grows: [
      fur(
        [
          [
            [0, 10, -4],
            [16.5, 11, 13],
          ],
          [
            [-5, 15, 6],
            [9, 5, 6],
          ],
          [
            [-14, -2, -4],
            [5, 12, 8],
          ],
          [
            [14, -2, -4],
            [5, 12, 8],
          ],
        ],
        Material.hair,
        0.3,
      ),
      feelers(
        [
          [5, 19, 3],
          [8, 27, 5],
          [14, 30, 9],
        ],
        2.6,
        0.9,
        Material.lash,
        Material.feather,
      ),
      batEars(14, 0, 8, 5),
    ],
    bulk: 0.84,
  },
  zombie: {
    skin: '#9fb86a',
    second: '#d86a8a',
    hair: '#4a4a3a',
    iris: '#e8e05a',
    head: [
      [16, 15.5, 15, 0, 3],
      [14, 10, 13.5, 0, -8, 1],
    ],
    marks: (x, y) => (y > 11 + Math.sin(x * 0.9) * 1.2 && x < 6 ? Material.palm : undefined),
    mouth: { y: -9, w: 18, open: 8, smile: -2, teeth: 'gap' },
    eyes: {
      at: [
        [-6.4, 3.5, 6],
        [6.6, 3, 4.4],
      ],
      lid: 0.28,
      slant: -10,
      look: [0.2, -0.1],
    },
    grows: [
      fur(
        [
          [
            [-5, 15, 0],
            [10, 6.5, 11],
          ],
        ],
        Material.palm,
        1.5,
      ),
      tufts(
        [
          [
            [10, 14, 2],
            [14, 21, 3],
          ],
          [
            [13, 11, -2],
            [19, 15, -3],
          ],
          [
            [8, 16, -2],
            [9, 23, -3],
          ],
        ],
        2.4,
      ),
      ears(16, 0, [3.2, 4.6, 2], 78),
    ],
  },
  mummy: {
    skin: '#efe2bf',
    second: '#cdb987',
    hair: '#efe2bf',
    iris: '#2ec4b6',
    mouthColours: ['#3a2b2a', '#3a2b2a'],
    head: [
      [16, 16.5, 15, 0, 3],
      [15, 10, 14, 0, -7, 0],
    ],
    // Bandages with a gap for the eyes.
    marks(x, y, z) {
      if (z > 5 && Math.abs(y - 3.6) < 5.6 - x * 0.12) return Material.lash;
      return Math.abs(((y + x * 0.26 + 60) % 5.4) - 2.7) < 0.45 ? Material.palm : undefined;
    },
    mouth: { y: -8.5, w: 15, open: 4, smile: 1, teeth: 'gap' },
    eyes: {
      at: [
        [-6, 3.4, 5],
        [6.2, 3.4, 5],
      ],
      lid: 0.1,
      slant: 0,
    },
    grows: [
      tufts(
        [
          [
            [-13, 8, -6],
            [-27, 2, -8],
          ],
          [
            [-12, 12, -6],
            [-24, 13, -8],
          ],
        ],
        2.4,
        Material.hair,
      ),
      horns(
        [
          [0, 18, -3],
          [5, 25, -4],
          [12, 26, -2],
        ],
        2,
        Material.hair,
      ),
    ],
  },
} satisfies Record<string, Creature>;
