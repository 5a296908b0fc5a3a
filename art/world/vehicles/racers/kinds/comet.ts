import { fin, wing } from '../extras.ts';
import { edge } from '../patterns.ts';
import type { Racer } from '../racer.ts';

export const comet: Racer = {
  shape: {
    side: [
      [-1.76, 0.22],
      [1.7, 0.16],
      [1.88, 0.24],
      [1.86, 0.4],
      [1.5, 0.62],
      [0.9, 0.76],
      [-0.8, 0.84],
      [-1.7, 0.9],
      [-1.82, 0.8],
      [-1.8, 0.4],
    ],
    plan: [
      [1.9, 0.34],
      [1.74, 0.72],
      [1.3, 0.92],
      [0.3, 0.8],
      [-0.4, 0.84],
      [-1.1, 0.98],
      [-1.7, 0.94],
      [-1.84, 0.76],
    ],
    cabin: [
      [1, 0.66],
      [0.26, 1.12],
      [0.04, 1.18],
      [-0.34, 1.18],
      [-1.5, 0.86],
      [-1.3, 0.66],
    ],
    cabinHalf: 0.64,
    cabinLean: 0.5,
    front: { x: 1.16, r: 0.4, width: 0.3, out: 0.84 },
    rear: { x: -1.14, r: 0.43, width: 0.38, out: 0.84 },
    flare: 0.12,
  },
  extras: [wing({ x: -1.6, y: 1.08, width: 1.74 }), fin({ x: -1.05, y: 1 })],
  paints: [
    { colour: '#17c964', second: '#f4f5f8', pattern: edge },
    { colour: '#ff4f9a', second: '#f4f5f8', pattern: edge },
  ],
};
