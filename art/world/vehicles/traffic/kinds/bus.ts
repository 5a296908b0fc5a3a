import { pane } from '../body.ts';
import type { TrafficVehicle } from '../traffic.ts';

export const bus: TrafficVehicle = {
  colour: '#5358cf',
  skirt: 0.36,
  hulls: [
    {
      side: [
        [-3.5, 0.26],
        [-3.7, 0.4],
        [-3.72, 2.2],
        [-3.56, 2.48],
        [3.4, 2.48],
        [3.64, 2.3],
        [3.74, 1.1],
        [3.72, 0.4],
        [3.5, 0.26],
      ],
      half: 1.08,
      narrow: 0.04,
      from: 1.2,
      round: 0.17,
    },
  ],
  wheels: [
    { x: -2.1, r: 0.44, width: 0.34 },
    { x: 2.35, r: 0.44, width: 0.3 },
  ],
  fields: [
    { on: 'side', corners: pane(-4, 0.86, 4, 1.08), colour: '#ffd23c' },
    { on: 'back', corners: pane(-1.2, 0.86, 1.2, 1.08), colour: '#ffd23c' },
    { on: 'back', corners: pane(-0.62, 0.46, 0.62, 0.78), colour: '#15161d' },
  ],
  glass: [
    {
      on: 'back',
      corners: [
        [-0.84, 1.36],
        [0.84, 1.36],
        [0.78, 2.08],
        [-0.78, 2.08],
      ],
    },
    { on: 'front', corners: pane(-0.94, 1.1, 0.94, 2.1) },
    ...[-3.4, -2.25, -1.1, 0.05, 1.2, 2.35].map((x) => ({
      on: 'side' as const,
      corners: pane(x, 1.34, x + 1.04, 2.06),
    })),
  ],
  seams: [{ on: 'back', corners: pane(-0.74, 0.4, 0.74, 1.2) }],
  fittings: [
    ['lamp', [-3.68, 0.68, 0.92], [0.09, 0.36, 0.15]],
    ['amber', [-3.68, 0.93, 0.92], [0.09, 0.12, 0.15]],
    ['black', [-3.74, 0.36, 0], [0.12, 0.16, 2]],
    ['black', [-3.68, 2.25, 0], [0.06, 0.2, 0.86]],
    ['brake', [-3.66, 2.4, 0], [0.05, 0.05, 0.4]],
    ['white', [-0.6, 2.5, 0], [2, 0.14, 1.2]],
    ['black', [3.6, 1.85, 1.2], [0.12, 0.4, 0.18]],
  ],
  plate: [-3.74, 0.6, 12],
  rim: '#e6eaf2',
};
