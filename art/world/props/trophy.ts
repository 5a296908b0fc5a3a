import type { Canvas } from '../../base/canvas.ts';
import { linear } from '../../base/colour.ts';
import { lerp, TAU, type Vec3 } from '../../base/maths.ts';
import { timber } from '../materials.ts';
import { type Corner, lathe, tube } from '../mesh/solids.ts';
import { dim, inside, lay } from '../paint.ts';
import { buildModel, type Part } from '../renderer/model.ts';
import { shadowGround, type ViewOptions, view } from '../renderer/view.ts';
import type { Material } from '../surface.ts';

const METALS = {
  gold: ['#ffb42c', '#e4252f'],
  silver: ['#d3dbe8', '#2a62d8'],
  bronze: ['#dc8246', '#1f9a58'],
} as const;
export type Metal = keyof typeof METALS;

const CUP: Corner[] = [
  [0.001, 0.3],
  [0.25, 0.3, 0.03],
  [0.24, 0.36, 0.04],
  [0.08, 0.44, 0.08],
  [0.065, 0.56, 0.05],
  [0.12, 0.6, 0.03],
  [0.12, 0.64, 0.03],
  [0.06, 0.68, 0.05],
  [0.1, 0.76, 0.1],
  [0.36, 0.92, 0.2],
  [0.43, 1.28, 0.1],
  [0.47, 1.42, 0.03],
  [0.45, 1.44, 0.015],
  [0.41, 1.42, 0.02],
  [0.37, 1.25, 0.1],
  [0.3, 0.98, 0.15],
  [0.001, 0.86],
];
const FOOT: Corner[] = [
  [0.001, 0],
  [0.4, 0, 0.03],
  [0.4, 0.1, 0.03],
  [0.34, 0.13, 0.02],
  [0.33, 0.3, 0.03],
  [0.001, 0.3],
];
const PLATE: Corner[] = [
  [0.345, 0.14],
  [0.352, 0.15, 0.01],
  [0.345, 0.28, 0.01],
  [0.33, 0.29],
];

/** Distance from a point to a five-pointed star, negative inside the star. */
function star(x: number, y: number, r: number): number {
  const turn = Math.atan2(x, y) / (TAU / 5);
  const point = Math.abs((((turn % 1) + 1.5) % 1) - 0.5) * 2;
  return Math.hypot(x, y) - r * lerp(1, 0.45, point ** 0.9);
}

/** The handle on one side: points along a bent tube. */
function handle(side: number): Vec3[] {
  const bend = (a: number, b: number, c: number, d: number, t: number) => {
    const q = 1 - t;
    return q * q * q * a + 3 * q * q * t * b + 3 * q * t * t * c + t * t * t * d;
  };
  return Array.from({ length: 25 }, (_, i) => [
    side * bend(0.3, 0.66, 0.84, 0.42, i / 24),
    bend(0.95, 0.76, 1.5, 1.33, i / 24),
    0,
  ]);
}

const WHITE = linear('#ffffff');

/** A cup on a wooden foot, 1.4 m high. */
export function trophyParts(kind: Metal = 'gold', badge: string | false = METALS[kind][1]): Part[] {
  const colour = linear(METALS[kind][0]);
  const metal: Material = { colour, metal: 0.9, mirror: 0.6, rough: 0.1, twoSided: true };
  const sign = badge ? linear(badge) : undefined;
  const wood = timber({ light: '#6e3620', dark: '#3d1a0e' });
  return [
    { mesh: lathe(FOOT), material: { colour: WHITE, paint: (s) => wood(s, ...s.local) } },
    { mesh: lathe(PLATE), material: { colour, metal: 0.8, mirror: 0.5, rough: 0.2 } },
    {
      mesh: lathe(CUP, 64),
      material: {
        ...metal,
        paint(s) {
          const [x, y, z] = s.local;
          if (sign && z > 0.2 && y > 0.9) {
            const d = star(x, y - 1.12, 0.155);
            const edge = Math.max(0.006, s.pixel);
            const cover = inside(d, edge);
            lay(s.colour, sign, cover);
            s.metal *= 1 - cover;
            s.mirror += (0.05 - s.mirror) * cover;
            lay(s.colour, WHITE, 0.8 * inside(Math.abs(d - 0.012) - 0.006 - edge * 0.8, edge * 0.8));
          }
          const r = Math.hypot(x, z);
          if (r < 0.36 && y > 1 && s.normal[1] > -0.2 && r < 0.35 + (y - 0.95) * 0.15) dim(s.colour, 0.8);
        },
      },
    },
    ...[-1, 1].map((side) => ({
      mesh: tube(handle(side), (t) => 0.034 + 0.012 * Math.sin(t * Math.PI)),
      material: metal,
    })),
  ];
}

export function trophy(
  w: number,
  h: number,
  options: ViewOptions & { metal?: Metal; badge?: string | false } = {},
): Canvas {
  const parts = trophyParts(options.metal, options.badge);
  return view(buildModel([...parts, shadowGround(1.6)]), w, h, { above: 0.2, ...options });
}
