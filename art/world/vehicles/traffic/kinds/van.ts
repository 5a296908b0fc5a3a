import { pane } from '../body.ts';
import { namePicture } from '../liveries.ts';
import type { TrafficVehicle } from '../traffic.ts';

export const van: TrafficVehicle = {
  colour: '#f6f7fb',
  skirt: 0.34,
  hulls: [
    {
      side: [
        [-1.95, 0.24],
        [-2.06, 0.36],
        [-2.06, 1.68],
        [-1.96, 1.8],
        [0.7, 1.8],
        [1.05, 1.7],
        [1.56, 1.06],
        [2, 0.92],
        [2.08, 0.6],
        [2.06, 0.34],
        [1.94, 0.24],
      ],
      half: 0.88,
      narrow: 0.07,
      from: 0.9,
      round: 0.14,
    },
  ],
  wheels: [
    { x: -1.25, r: 0.34 },
    { x: 1.3, r: 0.34 },
  ],
  fields: [
    { on: 'back', corners: pane(-1, 0.3, 1, 0.98), colour: '#ff7a14' },
    {
      on: 'side',
      corners: [
        [-2.2, 0.3],
        [2.2, 0.3],
        [2.2, 0.7],
        [0.8, 0.98],
        [-2.2, 0.98],
      ],
      colour: '#ff7a14',
    },
  ],
  decals: [{ on: 'side', area: [-1.7, 1.72, 0.3, 1], picture: namePicture }],
  glass: [
    { on: 'back', corners: pane(0.09, 1.14, 0.64, 1.56) },
    { on: 'front', corners: pane(-0.7, 1.08, 0.7, 1.62) },
    {
      on: 'side',
      corners: [
        [0.42, 1.1],
        [0.42, 1.58],
        [0.92, 1.58],
        [1.3, 1.1],
      ],
    },
  ],
  seams: [
    { on: 'back', corners: pane(0, 0.42, 0.76, 1.7) },
    { on: 'side', corners: pane(0.34, 0.36, 1.3, 1.66) },
    { on: 'side', corners: pane(-0.78, 0.36, 0.3, 1.66) },
  ],
  fittings: [
    ['lamp', [-2.05, 0.98, 0.79], [0.07, 0.26, 0.09]],
    ['amber', [-2.05, 1.17, 0.79], [0.07, 0.09, 0.09]],
    ['black', [-2.07, 0.36, 0], [0.14, 0.14, 1.7]],
    ['black', [-2.08, 0.86, 0.09], [0.05, 0.16, 0.045]],
    ['black', [1.15, 1.16, 1], [0.1, 0.26, 0.16]],
    ['brake', [-2.02, 1.73, 0], [0.05, 0.045, 0.34]],
  ],
  plate: [-2.085, 0.6, 31],
};
