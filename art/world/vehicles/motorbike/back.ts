import { linear } from '../../../base/colour.ts';
import { clamp, smooth, type Vec3 } from '../../../base/maths.ts';
import { numberAt, numberMask } from '../../balls/heavy.ts';
import { box, lathe, sphere, tube } from '../../mesh/solids.ts';
import { cycle, dim, glow, inside, lay } from '../../paint.ts';
import { chain, move, size, turnX, turnY, turnZ } from '../../renderer/matrix.ts';
import type { Part } from '../../renderer/model.ts';
import type { Material } from '../../surface.ts';
import { ALLOY, CHROME, DARK } from '../finish.ts';

// The parts of a motorbike that are seen from behind: tail lamp, number plate, indicators, mirrors, levers, exhaust and
// tread.

/** A lamp that is on: white in the middle, its own colour at the rim. */
const lamp = (colour: string, half: number): Material => {
  const own = linear(colour);
  return {
    colour: own,
    rough: 0.15,
    mirror: 0.05,
    noShadow: true,
    paint(s) {
      const core = 1 - smooth(0.1, 0.8, Math.abs(s.local[2]) / half);
      glow(s, own, 0.28 + 0.3 * core);
      glow(s, [0.25, 0.07, 0.03], core);
    },
  };
};

const PLATE = linear('#fdfdf6');
const INK = linear('#1a1d42');
/** A white plate with a dark number, `w` × `h` metres. */
export function plateMaterial(number: number, w = 0.2, h = 0.14): Material {
  const mask = numberMask(number);
  const size = h * 0.72;
  return {
    colour: PLATE,
    rough: 0.4,
    selfLight: 0.34,
    paint(s) {
      const [, y, z] = s.local;
      lay(s.colour, INK, numberAt(mask, z / size, y / size));
      lay(s.colour, INK, 0.8 * inside(Math.min(w / 2 - Math.abs(z), h / 2 - Math.abs(y)) - 0.008, 0.003));
    },
  };
}

const ORANGE: Material = { colour: linear('#ff9416'), rough: 0.15, mirror: 0.06, selfLight: 0.45 };
/** The mirrors face the rider, so they show the sky above a dark road. */
const glass: Material = {
  colour: linear('#9ed2ff'),
  rough: 0.05,
  mirror: 0.05,
  selfLight: 0.3,
  paint(s) {
    lay(s.colour, linear('#4d5c74'), smooth(-0.008, -0.016, s.local[1] + s.local[2] * 0.12));
  },
};

function mirrorParts(side: number): Part[] {
  const at: Vec3 = [0.52, 1.42, side * 0.53];
  const shape = chain(move(...at), turnY(side * 0.22), turnX(side * 0.14));
  return [
    { mesh: tube([[0.52, 1.18, side * 0.39], [0.55, 1.3, side * 0.42], at], 0.015, 8), material: DARK },
    { mesh: sphere(1, 28, 14), material: DARK, at: chain(shape, size(0.035, 0.062, 0.108)) },
    { mesh: sphere(1, 28, 14), material: glass, at: chain(shape, move(-0.022, 0, 0), size(0.019, 0.047, 0.09)) },
  ];
}

/** Grip, bar end and lever of one hand. */
function gripParts(side: number): Part[] {
  return [
    {
      mesh: tube(
        [
          [0.55, 1.12, side * 0.18],
          [0.52, 1.18, side * 0.34],
          [0.485, 1.19, side * 0.56],
        ],
        0.024,
        10,
      ),
      material: DARK,
    },
    { mesh: sphere(0.032, 14, 8), material: ALLOY, at: move(0.482, 1.19, side * 0.575) },
    {
      mesh: tube(
        [
          [0.57, 1.18, side * 0.34],
          [0.61, 1.18, side * 0.42],
          [0.57, 1.16, side * 0.56],
        ],
        0.011,
        6,
      ),
      material: ALLOY,
    },
  ];
}

/** A silencer that ends in a dark hole with a bright ring. */
function silencer(can: Material, x: number, y: number, z: number, scale = 1): Part[] {
  const at = chain(move(x, y, z), turnZ(-0.36), turnY(Math.sign(z) * 0.05), turnZ(Math.PI / 2), size(scale));
  const hull = lathe(
    [
      [0.03, -0.27],
      [0.058, -0.24, 0.02],
      [0.08, -0.12, 0.03],
      [0.088, 0.24, 0.012],
      [0.07, 0.25],
    ],
    28,
    4,
  );
  const ring = lathe(
    [
      [0.09, 0.19, 0.01],
      [0.094, 0.255, 0.012],
      [0.062, 0.262, 0.01],
      [0.056, 0.16],
    ],
    28,
    4,
  );
  const hole = lathe(
    [
      [0.001, 0.17],
      [0.07, 0.17],
    ],
    20,
  );
  return [
    { mesh: hull, material: { ...can, twoSided: true }, at },
    { mesh: ring, material: { ...CHROME, twoSided: true }, at },
    { mesh: hole, material: { colour: linear('#08080c'), rough: 1, mirror: 0, twoSided: true, noRim: true }, at },
  ];
}

/** One bar, one round lamp as on old bikes, or two slanting blades. */
function tailLamps(kind: BackLook['lamps']): Part[] {
  const red = lamp('#ff1420', 0.095);
  if (kind === 'round') {
    const round = (r: number, deep: number) => chain(move(-1.16, 1.03, 0), size(deep, r, r));
    return [
      { mesh: sphere(1, 28, 14), material: CHROME, at: round(0.082, 0.06) },
      { mesh: sphere(1, 28, 14), material: lamp('#ff1420', 0.9), at: chain(move(-0.025, 0, 0), round(0.064, 0.06)) },
    ];
  }
  if (kind === 'blades')
    return [-1, 1].flatMap((side): Part[] => {
      const at = chain(move(-1.14, 1.035, side * 0.085), turnX(side * -0.42));
      return [
        { mesh: box(0.06, 0.07, 0.17, 0.022, 4), material: DARK, at },
        { mesh: box(0.05, 0.036, 0.14, 0.016, 4), material: red, at: chain(at, move(-0.02, 0, 0)) },
      ];
    });
  return [
    { mesh: box(0.06, 0.078, 0.225, 0.025, 4), material: DARK, at: move(-1.15, 1.02, 0) },
    { mesh: box(0.05, 0.046, 0.185, 0.02, 4), material: red, at: move(-1.17, 1.02, 0) },
  ];
}

/** Luggage cases, each with a reflector. */
const cases = (colour: string): Part[] =>
  [-1, 1].flatMap((side): Part[] => [
    {
      mesh: box(0.5, 0.36, 0.2, 0.06, 4),
      material: { colour: linear(colour), rough: 0.16, mirror: 0.04, selfLight: 0.12 },
      at: move(-0.86, 0.72, side * 0.41),
    },
    { mesh: box(0.52, 0.03, 0.21, 0.01, 2), material: DARK, at: move(-0.86, 0.76, side * 0.41) },
    { mesh: box(0.02, 0.045, 0.1, 0.008, 2), material: lamp('#ff1420', 0.05), at: move(-1.11, 0.64, side * 0.41) },
  ]);

export interface BackLook {
  number: number;
  /** One silencer low on the right, one on each side, or two small ones under the seat. */
  exhaust: 'right' | 'twin' | 'high';
  lamps: 'bar' | 'round' | 'blades';
  /** Colour of the luggage cases. */
  cases?: string | undefined;
}

export function bikeBack({ number, exhaust, lamps, cases: luggage }: BackLook): Part[] {
  const can: Material = { colour: linear('#aeb6c6'), metal: 0.6, mirror: 0.55, rough: 0.24 };
  const hanger = chain(move(-1.13, 0.8, 0), turnZ(0.22));
  const sides = { right: [1], twin: [1, -1], high: [1, -1] }[exhaust];
  return [
    ...tailLamps(lamps),
    ...(luggage ? cases(luggage) : []),
    // Number plate and indicators on their holder.
    {
      mesh: tube(
        [
          [-1.02, 0.98, 0],
          [-1.12, 0.86, 0],
        ],
        0.035,
        8,
      ),
      material: DARK,
    },
    { mesh: box(0.014, 0.14, 0.2, 0.006, 2), material: plateMaterial(number), at: hanger },
    { mesh: box(0.014, 0.165, 0.225, 0.006, 2), material: DARK, at: chain(hanger, move(0.012, 0, 0)) },
    ...[-1, 1].flatMap((side): Part[] => [
      {
        mesh: tube(
          [
            [-1.08, 0.93, 0],
            [-1.08, 0.93, side * 0.19],
          ],
          0.012,
          6,
        ),
        material: DARK,
      },
      {
        mesh: sphere(1, 18, 10),
        material: ORANGE,
        at: chain(move(-1.09, 0.93, side * 0.2), size(0.036, 0.026, 0.045)),
      },
      ...mirrorParts(side),
      ...gripParts(side),
    ]),
    ...sides.flatMap((side) =>
      exhaust === 'high' ? silencer(can, -0.93, 0.985, side * 0.185, 0.72) : silencer(can, -0.86, 0.665, side * 0.215),
    ),
  ];
}

/** A wide round tyre with slanting grooves. */
export function bikeTyre(r: number, width: number): Part {
  const half = width / 2;
  const corners = [
    [r * 0.68, -half * 0.8],
    [r * 0.78, -half, 0.03],
    [r * 0.9, -half * 0.9, 0.04],
    [r, -half * 0.3, 0.06],
    [r, half * 0.3, 0.06],
    [r * 0.9, half * 0.9, 0.04],
    [r * 0.78, half, 0.03],
    [r * 0.68, half * 0.8],
  ] as const;
  return {
    mesh: lathe(corners, 56, 6),
    material: {
      colour: linear('#2b2d37'),
      rough: 0.7,
      mirror: 0.03,
      paint(s) {
        const [x, y, z] = s.local;
        if (Math.hypot(x, z) < r * 0.86) return;
        const a = Math.abs(y) / half;
        const around = (Math.atan2(z, x) / Math.PI) * 11 + a * 1.3;
        const groove = smooth(0.13, 0.09, Math.abs(cycle(around))) * smooth(0.14, 0.2, a) * smooth(0.86, 0.78, a);
        dim(s.colour, 1 - 0.72 * groove * clamp(1.5 - s.pixel * 60));
      },
    },
    at: turnX(Math.PI / 2),
  };
}
