import { axles, blower, eyes, pipes } from '../extras.ts';
import { flames } from '../patterns.ts';
import type { Racer } from '../racer.ts';

export const hotRod: Racer = {
  shape: {
    side: [
      [-1.5, 0.34],
      [1.46, 0.36],
      [1.54, 0.46],
      [1.54, 0.98],
      [1.42, 1.04],
      [0.2, 1.04],
      [-1.2, 1.02],
      [-1.5, 0.86],
      [-1.62, 0.5],
    ],
    plan: [
      [1.56, 0.3],
      [1.4, 0.38],
      [0.3, 0.6],
      [-0.1, 0.72],
      [-1.3, 0.72],
      [-1.6, 0.55],
    ],
    cabin: [
      [0.3, 0.94],
      [0.12, 1.42],
      [-0.02, 1.5],
      [-0.9, 1.48],
      [-1.08, 1.38],
      [-1.36, 0.94],
    ],
    cabinHalf: 0.68,
    cabinLean: 0.2,
    front: { x: 1.14, r: 0.4, width: 0.28, out: 0.76 },
    rear: { x: -1.02, r: 0.54, width: 0.44, out: 0.92 },
    flare: 0,
    soft: 0.16,
  },
  extras: [blower({ x: 0.82, y: 1.04 }), pipes({ x: 0.3, y: 0.5 }), axles, eyes({ x: 1.46, y: 0.78 })],
  paints: [
    { colour: '#8a35e8', second: '#ffb41f', pattern: flames },
    { colour: '#1d2236', second: '#ff4f2a', pattern: flames },
  ],
};
