import { lamps, lip } from '../extras.ts';
import { roof, stripes } from '../patterns.ts';
import type { Racer } from '../racer.ts';

export const hatch: Racer = {
  shape: {
    side: [
      [-1.5, 0.24],
      [1.42, 0.22],
      [1.56, 0.34],
      [1.54, 0.62],
      [1.3, 0.82],
      [0.8, 0.92],
      [-1.3, 0.98],
      [-1.56, 0.9],
      [-1.58, 0.4],
    ],
    plan: [
      [1.6, 0.45],
      [1.46, 0.72],
      [1.1, 0.86],
      [-1.2, 0.88],
      [-1.5, 0.78],
      [-1.6, 0.6],
    ],
    cabin: [
      [0.98, 0.82],
      [0.44, 1.29],
      [0.22, 1.35],
      [-1.1, 1.35],
      [-1.27, 1.29],
      [-1.48, 0.82],
    ],
    cabinHalf: 0.8,
    cabinLean: 0.34,
    front: { x: 0.98, r: 0.39, width: 0.3, out: 0.8 },
    rear: { x: -1, r: 0.39, width: 0.3, out: 0.8 },
    flare: 0.06,
    soft: 0.2,
  },
  extras: [lip({ x: -1.33, y: 1.33 }), lamps({ x: 1.56, y: 0.5 })],
  paints: [
    { colour: '#f5161c', second: '#ffffff', pattern: stripes },
    { colour: '#12b5c6', second: '#ffffff', pattern: roof },
  ],
};
