import { pane } from '../body.ts';
import { melonPicture } from '../liveries.ts';
import type { TrafficVehicle } from '../traffic.ts';

export const lorry: TrafficVehicle = {
  colour: '#e4303a',
  hulls: [
    {
      side: [
        [1.75, 0.4],
        [1.75, 1.76],
        [1.84, 1.86],
        [2.7, 1.86],
        [2.86, 1.74],
        [3.06, 1.1],
        [3.06, 0.4],
      ],
      half: 0.95,
      round: 0.14,
    },
    {
      side: [
        [-3, 0.66],
        [-3, 2.2],
        [1.58, 2.2],
        [1.58, 0.66],
      ],
      half: 1.02,
      round: 0.05,
      colour: '#f4f6fa',
    },
    {
      side: [
        [-2.9, 0.44],
        [-2.9, 0.68],
        [1.8, 0.68],
        [1.8, 0.44],
      ],
      half: 0.5,
      round: 0.04,
      colour: '#2a2d38',
    },
  ],
  wheels: [
    { x: -2.05, r: 0.39, width: 0.42 },
    { x: 2.4, r: 0.39 },
  ],
  fields: [
    { on: 'back', corners: pane(-1.1, 0.6, 1.1, 0.76), colour: '#2a2d38' },
    { on: 'side', corners: pane(-3.1, 0.6, 1.6, 0.76), colour: '#2a2d38' },
  ],
  decals: [
    { on: 'back', area: [-0.88, 2.1, 0.88, 0.84], picture: melonPicture },
    { on: 'side', area: [-1.8, 2.1, 0.4, 0.84], picture: melonPicture },
  ],
  seams: [{ on: 'back', corners: pane(-0.92, 0.8, 0.92, 2.13) }],
  glass: [
    { on: 'side', corners: pane(2, 1.16, 2.6, 1.7) },
    { on: 'front', corners: pane(-0.8, 1.1, 0.8, 1.74) },
  ],
  fittings: [
    ['black', [-3.02, 0.5, 0], [0.1, 0.16, 1.94]],
    ['lamp', [-3.06, 0.5, 0.8], [0.07, 0.11, 0.26]],
    ['amber', [-3.06, 0.5, 0.57], [0.07, 0.09, 0.11]],
    ['lamp', [-3.02, 2.13, 0.9], [0.05, 0.06, 0.1]],
    ['black', [-2.56, 0.25, 0.78], [0.03, 0.34, 0.4]],
    ['chrome', [-3.02, 1.45, 0.97], [0.06, 1.3, 0.045]],
    ['black', [2.5, 1.4, 1.12], [0.1, 0.4, 0.2]],
  ],
  plate: [-3.09, 0.5, 73],
};
