import { blower, lip, pipes } from '../extras.ts';
import { band, stripes } from '../patterns.ts';
import type { Racer } from '../racer.ts';

export const muscle: Racer = {
  shape: {
    side: [
      [-1.78, 0.26],
      [1.66, 0.24],
      [1.8, 0.34],
      [1.82, 0.76],
      [1.7, 0.84],
      [0.4, 0.92],
      [-1.1, 0.96],
      [-1.8, 0.92],
      [-1.84, 0.5],
    ],
    plan: [
      [1.84, 0.74],
      [1.74, 0.84],
      [0.9, 0.86],
      [0, 0.84],
      [-0.9, 0.92],
      [-1.7, 0.9],
      [-1.84, 0.78],
    ],
    cabin: [
      [0.36, 0.84],
      [-0.08, 1.24],
      [-0.24, 1.3],
      [-0.86, 1.28],
      [-1, 1.22],
      [-1.62, 0.84],
    ],
    cabinHalf: 0.76,
    cabinLean: 0.44,
    front: { x: 1.14, r: 0.41, width: 0.32, out: 0.82 },
    rear: { x: -1.12, r: 0.46, width: 0.4, out: 0.82 },
    flare: 0.08,
    soft: 0.12,
  },
  extras: [blower({ x: 0.95, y: 0.92 }), pipes({ x: 0.1, y: 0.3 }), lip({ x: -1.68, y: 0.97 })],
  paints: [
    { colour: '#ff7a14', second: '#1d2236', pattern: stripes },
    { colour: '#8fd62e', second: '#1d2236', pattern: band },
  ],
};
