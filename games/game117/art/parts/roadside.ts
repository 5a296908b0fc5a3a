import { type Canvas, newCanvas } from '../../../../art/base/canvas.ts';
import { chance } from '../../../../art/base/chance.ts';
import { linear } from '../../../../art/base/colour.ts';
import { smooth } from '../../../../art/base/maths.ts';
import {
  box,
  broadleaf,
  buildModel,
  lathe,
  move,
  type Part,
  pine,
  placed,
  type Surface,
  shadowGround,
  size,
  treeParts,
  tube,
  view,
} from '../../../../art/world/index.ts';
import { lay } from '../../../../art/world/paint.ts';
import { cliff } from '../../../../art/world/props/cliff.ts';
import { cactus } from '../../../../art/world/props/trees/cactus.ts';
import { palm } from '../../../../art/world/props/trees/palm.ts';
import { type HouseLook, house } from './houses.ts';

// Objects beside the road, in the sizes of the game's atlas.

function lampPost(): Part[] {
  const metal = { colour: linear('#5a6488'), rough: 0.4, mirror: 0.08 };
  return [
    {
      mesh: tube(
        [
          [0, 0, 0],
          [0, 2.2, 0],
          [0.06, 2.36, 0],
          [0.2, 2.43, 0],
        ],
        (t) => 0.045 - 0.018 * t,
        12,
      ),
      material: metal,
    },
    { mesh: box(0.3, 0.06, 0.14, 0.025, 3), material: metal, at: move(0.28, 2.43, 0) },
    {
      mesh: box(0.22, 0.03, 0.1, 0.01, 2),
      material: { colour: linear('#fff3c4'), selfLight: 0.8 },
      at: move(0.29, 2.395, 0),
    },
    {
      mesh: lathe(
        [
          [0.1, 0],
          [0.1, 0.2, 0.03],
          [0.05, 0.28, 0.02],
        ],
        20,
        3,
      ),
      material: metal,
    },
  ];
}

/** A post with a red reflector. */
function bollard(colour: string): Part[] {
  const dark = linear('#2a2d45');
  const red = linear('#ff2a2a');
  return [
    {
      mesh: lathe(
        [
          [0.2, 0],
          [0.16, 0.1, 0.04],
          [0.13, 1.1, 0.07],
          [0.001, 1.14],
        ],
        28,
        5,
      ),
      material: {
        colour: linear(colour),
        rough: 0.35,
        mirror: 0.03,
        selfLight: 0.1,
        paint(s) {
          const y = s.local[1];
          if (y < 0.16) s.colour.splice(0, 3, ...dark);
          if (y > 0.72 && y < 0.94) {
            s.colour.splice(0, 3, ...red);
            s.glow = [0.35, 0.02, 0.02];
          }
        },
      },
    },
  ];
}

const HOUSES: readonly HouseLook[] = [
  { walls: '#f6dfae', roof: '#c8553a', door: '#2f7d6b', floors: 3 },
  { walls: '#e9eef6', roof: '#4a5f9a', door: '#c9483c', floors: 2 },
];

const SNOW = linear('#fbfdff');
/** Puts snow on all surfaces that face up. */
export const snowy = (parts: Part[]): Part[] =>
  parts.map(({ material, ...part }) => ({
    ...part,
    material: {
      ...material,
      paint(s: Surface) {
        const up = s.normal[1];
        material.paint?.(s);
        lay(s.colour, SNOW, smooth(0.12, 0.42, up));
      },
    },
  }));

/** A bridge over the road. Its opening is as wide as the tarmac with the verges. */
function bridge(): Part[] {
  const stone = { colour: linear('#d5d9e6'), rough: 0.8, mirror: 0.01 };
  const red = { colour: linear('#e4303a'), rough: 0.4, mirror: 0.04 };
  const rail = { colour: linear('#5a6488'), rough: 0.4, mirror: 0.08 };
  return [
    { mesh: box(6.7, 0.26, 0.7, 0.04, 3), material: stone, at: move(0, 1.02, 0) },
    { mesh: box(6.72, 0.07, 0.74, 0.02, 2), material: red, at: move(0, 1.12, 0) },
    { mesh: box(6.7, 0.03, 0.04, 0.01, 2), material: rail, at: move(0, 1.3, 0.32) },
    ...Array.from({ length: 18 }, (_, i) => ({
      mesh: box(0.03, 0.18, 0.03, 0.01, 2),
      material: rail,
      at: move((i - 8.5) * 0.385, 1.21, 0.32),
    })),
    ...[-2.9, -1.95, 1.95, 2.9].map((x) => ({
      mesh: box(0.3, 1, 0.55, 0.05, 3),
      material: stone,
      at: move(x, 0.45, 0),
    })),
  ];
}

/** Pictures of the atlas, in their order: name, width, height. */
export const PIECES = [
  ['bollard2', 24, 31],
  ['scenery00', 403, 149],
  ['scenery01', 404, 149],
  ['bollard0', 24, 31],
  ['scenery10r', 380, 281],
  ['scenery11r', 385, 281],
  ['scenery10l', 384, 280],
  ['scenery11l', 380, 281],
  ['scenery20', 173, 248],
  ['scenery21', 163, 251],
  ['scenery30', 70, 241],
  ['bollard3', 24, 31],
  ['scenery40', 149, 291],
  ['scenery41', 149, 291],
  ['scenery31', 133, 295],
  ['scenery32', 55, 277],
  ['scenery33', 71, 255],
  ['bridge', 682, 134],
] as const;
export type Piece = (typeof PIECES)[number][0];

const PARTS: Record<Piece, () => Part[]> = {
  bollard0: () => bollard('#f6f7fb'),
  bollard2: () => bollard('#a87440'),
  bollard3: () => bollard('#fff3dc'),
  scenery00: () => cliff(0),
  scenery01: () => cliff(1),
  scenery10l: () => house(-1, HOUSES[0]!),
  scenery11l: () => house(-1, HOUSES[1]!),
  scenery10r: () => house(1, HOUSES[0]!),
  scenery11r: () => house(1, HOUSES[1]!),
  scenery20: () => treeParts(broadleaf, 3),
  scenery21: () => treeParts(pine, 1),
  scenery30: () => placed(cactus(2), size(0.9, 1.25, 0.9)),
  scenery31: () => palm(chance('palm'), 3.6),
  scenery32: lampPost,
  scenery33: () => placed(cactus(1), size(1, 1.1, 1)),
  scenery40: () => snowy(treeParts(pine, 1)),
  scenery41: () => snowy(placed(treeParts(pine, 4), size(0.85, 1.1, 0.85))),
  bridge,
};

/**
 * These pictures hang over the road with a third of their width. The value is their side of the road: −1 is left, 1 is
 * right.
 */
const HANGS_OVER: Partial<Record<Piece, -1 | 1>> = { scenery10l: -1, scenery11l: -1, scenery10r: 1, scenery11r: 1 };

/** Borders of the pictures. The objects stand on the lower edge. */
const BORDER = [0.01, 0.01, 0.01, 0.015] as const;

export const ROADSIDE = Object.fromEntries(
  PIECES.map(([name, w, h]) => [
    name,
    () => {
      const ground = name === 'bridge' ? [] : [shadowGround(1.2, 0.5)];
      const model = buildModel([...PARTS[name](), ...ground]);
      const side = HANGS_OVER[name];
      if (!side) return view(model, w, h, { above: 0.1, border: BORDER });
      // The third of the picture that is over the road stays empty.
      const [canvas, g] = newCanvas(w, h);
      const third = Math.round(w / 3);
      g.drawImage(view(model, w - third, h, { above: 0.1, border: BORDER }), side > 0 ? third : 0, 0);
      return canvas;
    },
  ]),
) as unknown as Record<Piece, () => Canvas>;
