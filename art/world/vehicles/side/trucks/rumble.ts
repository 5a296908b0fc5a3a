import { paints } from '../design.ts';
import type { TruckDesign } from '../truck.ts';
import { body, flames, grille } from './shapes.ts';

export const rumble: TruckDesign = {
  name: 'Rumble',
  size: [366, 122],
  flag: [143, -196],
  paints: paints(['#f5161c', '#ffdc2e'], ['#1f6bff', '#ffffff'], ['#18a35c', '#ffdc2e'], ['#f4f5f8', '#f5161c']),
  body: body({
    outline: [
      [-176, 143, 4],
      [-182, 160, 5],
      [-181, 204, 6],
      [-76, 205, 4],
      [-66, 250, 10],
      [-48, 262, 10],
      [18, 262, 18],
      [58, 210, 12],
      [148, 204, 16],
      [178, 190, 10],
      [182, 160, 6],
      [176, 143, 4],
    ],
    shoulder: [
      [-183, 198],
      [50, 200],
      [140, 198],
      [183, 180],
    ],
    crease: [
      [-183, 180],
      [183, 174],
    ],
    patches: [
      { kind: 'second', shape: flames(176, 178, 44) },
      {
        kind: 'glass',
        shape: [
          [-58, 206, 4],
          [-48, 252, 9],
          [14, 253, 14],
          [46, 208, 4],
        ],
      },
      { kind: 'vent', shape: grille(178, 186) },
      {
        kind: 'head',
        shape: [
          [150, 192, 4],
          [172, 184, 4],
          [174, 172, 4],
          [152, 178, 5],
        ],
      },
      {
        kind: 'tail',
        shape: [
          [-183, 198, 2],
          [-172, 198, 3],
          [-172, 172, 3],
          [-183, 172, 2],
        ],
      },
    ],
    gaps: [
      [44, 203, 40, 150],
      [-60, 203, -42, 150],
    ],
    handle: [-38, 190],
    mirror: [42, 214],
  }),
};
