import { linear } from '../../base/colour.ts';
import { TAU, type Vec3 } from '../../base/maths.ts';
import { box, lathe, tube } from '../mesh/solids.ts';
import { cycle, lay, line } from '../paint.ts';
import { move } from '../renderer/matrix.ts';
import type { Part } from '../renderer/model.ts';
import type { Material } from '../surface.ts';

/** Real sizes in metres: height and radius of the ring, and the distance from the board to the middle of the ring. */
export const BASKET = { height: 3.05, ring: 0.23, fromBoard: 0.375 };

const RED = linear('#d5303a');

/** Board, ring and net. The board stands at z 0 and faces +z. */
export function basket({ ring = '#ff5a1c', board = '#cfdcf0', pad = '#1f55c4' } = {}): Part[] {
  const { height, ring: radius, fromBoard } = BASKET;
  const iron: Material = { colour: linear(ring), rough: 0.3 };
  const circle = Array.from({ length: 28 }, (_, i): Vec3 => {
    const turn = (i / 28) * TAU;
    return [Math.cos(turn) * radius, height, fromBoard + Math.sin(turn) * radius];
  });
  const net: Material = {
    colour: linear('#ffffff'),
    twoSided: true,
    noShadow: true,
    mirror: 0,
    rough: 1,
    hole: (_x, _y, _z, u, v) => Math.min(Math.abs(cycle(u * 12 + v * 3.2)), Math.abs(cycle(u * 12 - v * 3.2))) > 0.085,
  };
  return [
    {
      mesh: box(1.8, 1.05, 0.05, 0.02, 2),
      at: move(0, height + 0.375, -0.03),
      material: {
        colour: linear(board),
        rough: 0.2,
        mirror: 0.04,
        paint(s) {
          const x = Math.abs(s.local[0]);
          const y = s.local[1] + 0.375;
          lay(
            s.colour,
            RED,
            Math.max(line(x - 0.87, 0.05, s.pixel), line(Math.abs(s.local[1]) - 0.495, 0.05, s.pixel)),
          );
          if (x >= 0.32 || y <= -0.02 || y >= 0.47) return;
          const target = Math.max(
            line(x - 0.295, 0.05, s.pixel),
            line(y - 0.445, 0.05, s.pixel),
            line(y, 0.05, s.pixel),
          );
          lay(s.colour, RED, target);
        },
      },
    },
    {
      mesh: box(1.84, 0.08, 0.09, 0.03, 2),
      at: move(0, height - 0.16, -0.03),
      material: { colour: linear(pad), rough: 0.5 },
    },
    { mesh: tube(circle, 0.018, 10, true), material: iron },
    { mesh: box(0.14, 0.09, 0.2, 0.02, 1), at: move(0, height - 0.02, 0.07), material: iron },
    {
      mesh: lathe(
        [
          [0.125, -0.42],
          [0.14, -0.3],
          [0.17, -0.15],
          [0.225, 0],
        ],
        32,
      ),
      at: move(0, height, fromBoard),
      material: net,
    },
  ];
}

/** The padded stand behind a board. */
export function basketStand({ pad = '#1f55c4', frame = '#20305e' } = {}): Part[] {
  const padding: Material = { colour: linear(pad), rough: 0.5 };
  const steel: Material = { colour: linear(frame), rough: 0.4 };
  const y = BASKET.height;
  return [
    {
      mesh: tube(
        [
          [0, y + 0.3, -0.06],
          [0, y + 0.1, -0.9],
          [0, 2.2, -2.1],
          [0, 0.3, -2.6],
        ],
        0.09,
        10,
      ),
      material: steel,
    },
    { mesh: box(1, 1.9, 0.5, 0.12, 3), at: move(0, 0.95, -2.45), material: padding },
    { mesh: box(1.3, 0.4, 1.6, 0.1, 2), at: move(0, 0.2, -3), material: steel },
  ];
}
