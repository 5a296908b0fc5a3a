import { paints } from '../design.ts';
import type { TruckDesign } from '../truck.ts';
import { body, flames, grille } from './shapes.ts';

export const turboBruno: TruckDesign = {
  name: 'Turbo Bruno',
  size: [394, 113],
  flag: [-20, -239],
  paints: paints(['#7a3fe0', '#ffdc2e'], ['#ff7a14', '#1d2236'], ['#18a35c', '#ffffff'], ['#f5161c', '#1d2236']),
  body: body({
    outline: [
      [-186, 143, 4],
      [-195, 166, 6],
      [-194, 206, 7],
      [-130, 210, 12],
      [-78, 240, 16],
      [-10, 243, 14],
      [32, 208, 8],
      [150, 204, 14],
      [188, 194, 7],
      [194, 162, 6],
      [184, 143, 4],
    ],
    extras: [
      {
        kind: 'trim',
        shape: [
          [66, 200, 2],
          [112, 200, 2],
          [112, 222, 2],
          [66, 222, 2],
        ],
      },
      {
        kind: 'chrome',
        shape: [
          [60, 222, 3],
          [118, 222, 3],
          [118, 236, 4],
          [60, 236, 4],
        ],
      },
      {
        kind: 'second',
        shape: [
          [62, 238, 3],
          [122, 236, 3],
          [122, 252, 4],
          [74, 252, 8],
        ],
      },
    ],
    shoulder: [
      [-196, 198],
      [30, 200],
      [140, 198],
      [196, 184],
    ],
    crease: [
      [-196, 182],
      [196, 174],
    ],
    patches: [
      { kind: 'second', shape: flames(190, 178, 50) },
      {
        kind: 'glass',
        shape: [
          [-100, 206, 3],
          [-72, 231, 10],
          [-12, 233, 8],
          [18, 206, 3],
        ],
      },
      { kind: 'vent', shape: grille(190, 188) },
      {
        kind: 'head',
        shape: [
          [164, 196, 3],
          [186, 192, 3],
          [188, 176, 3],
          [166, 180, 3],
        ],
      },
      {
        kind: 'tail',
        shape: [
          [-197, 200, 2],
          [-176, 202, 3],
          [-176, 188, 3],
          [-197, 186, 2],
        ],
      },
    ],
    pillars: [[-56, 203, -50, 240, 8]],
    gaps: [
      [16, 202, 24, 150],
      [-66, 202, -48, 150],
    ],
    handle: [-44, 190],
    mirror: [16, 212],
  }),
};
