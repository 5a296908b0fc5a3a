import { bar, bumper, roofLamps, spare } from '../extras.ts';
import { tail } from '../patterns.ts';
import type { Racer } from '../racer.ts';

export const pickUp: Racer = {
  shape: {
    side: [
      [-1.78, 0.5],
      [1.6, 0.48],
      [1.76, 0.58],
      [1.74, 0.96],
      [1.56, 1.1],
      [0.7, 1.18],
      [-1.78, 1.16],
    ],
    plan: [
      [1.78, 0.6],
      [1.66, 0.78],
      [1.3, 0.84],
      [-1.7, 0.84],
      [-1.8, 0.76],
    ],
    cabin: [
      [0.94, 1.08],
      [0.5, 1.62],
      [0.36, 1.68],
      [-0.4, 1.68],
      [-0.5, 1.62],
      [-0.56, 1.08],
    ],
    cabinHalf: 0.78,
    cabinLean: 0.26,
    front: { x: 1.08, r: 0.52, width: 0.42, out: 0.86 },
    rear: { x: -1.12, r: 0.52, width: 0.42, out: 0.86 },
    flare: 0.1,
    bed: [-1.68, -0.66],
    soft: 0.12,
  },
  extras: [
    roofLamps({ x: 0.26, y: 1.74 }),
    bar({ x: -0.62, y: 1.72 }),
    spare({ x: -1.2, y: 0.98 }),
    bumper({ x: 1.78, y: 0.6 }),
  ],
  paints: [
    { colour: '#ffc21f', second: '#2a3050', pattern: tail },
    { colour: '#0fb5a6', second: '#f4f5f8', pattern: tail },
  ],
};
