import { scoop, wing } from '../extras.ts';
import { halves, stripes } from '../patterns.ts';
import type { Racer } from '../racer.ts';

export const rally: Racer = {
  shape: {
    side: [
      [-1.7, 0.24],
      [1.56, 0.2],
      [1.74, 0.3],
      [1.72, 0.6],
      [1.5, 0.76],
      [0.8, 0.86],
      [-1.2, 0.94],
      [-1.72, 0.94],
      [-1.76, 0.44],
    ],
    plan: [
      [1.76, 0.56],
      [1.62, 0.8],
      [1.2, 0.9],
      [-1.5, 0.92],
      [-1.76, 0.8],
    ],
    cabin: [
      [0.82, 0.78],
      [0.22, 1.28],
      [0.04, 1.33],
      [-0.7, 1.32],
      [-0.86, 1.26],
      [-1.28, 0.78],
    ],
    cabinHalf: 0.76,
    cabinLean: 0.42,
    front: { x: 1.08, r: 0.42, width: 0.32, out: 0.84 },
    rear: { x: -1.12, r: 0.42, width: 0.32, out: 0.84 },
    flare: 0.12,
  },
  extras: [wing({ x: -1.56, y: 1.12, width: 1.7 }), scoop({ x: 0.98, y: 0.88 })],
  paints: [
    { colour: '#1f6bff', second: '#ffdc2e', pattern: stripes },
    { colour: '#f4f5f8', second: '#2a3050', pattern: halves },
  ],
};
