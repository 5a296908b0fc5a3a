import { paints } from '../design.ts';
import type { TruckDesign } from '../truck.ts';
import { body, flames, grille } from './shapes.ts';

export const bigCheese: TruckDesign = {
  name: 'Big Cheese',
  size: [386, 148],
  flag: [-173, -236],
  paints: paints(['#1d2236', '#9fd62a'], ['#f5161c', '#ffffff'], ['#2aa8f2', '#ffffff'], ['#ffdc2e', '#1d2236']),
  body: body({
    outline: [
      [-184, 143, 4],
      [-191, 164, 6],
      [-188, 232, 10],
      [-166, 272, 12],
      [-140, 287, 12],
      [20, 288, 16],
      [64, 226, 10],
      [158, 216, 14],
      [188, 200, 8],
      [191, 160, 6],
      [180, 143, 4],
    ],
    shoulder: [
      [-192, 216],
      [60, 216],
      [150, 208],
      [192, 190],
    ],
    crease: [
      [-192, 194],
      [192, 180],
    ],
    patches: [
      { kind: 'second', shape: flames(182, 184, 48) },
      {
        kind: 'glass',
        shape: [
          [-158, 226, 5],
          [-138, 274, 8],
          [14, 275, 14],
          [50, 224, 5],
        ],
      },
      { kind: 'vent', shape: grille(187, 194) },
      {
        kind: 'head',
        shape: [
          [158, 206, 3],
          [182, 198, 3],
          [184, 184, 3],
          [160, 190, 4],
        ],
      },
      {
        kind: 'tail',
        shape: [
          [-193, 214, 2],
          [-180, 216, 3],
          [-180, 188, 3],
          [-193, 188, 2],
        ],
      },
    ],
    pillars: [[-84, 222, -80, 280, 9]],
    gaps: [
      [48, 218, 42, 150],
      [-84, 220, -48, 150],
    ],
    handle: [-58, 202],
    mirror: [46, 232],
  }),
};
