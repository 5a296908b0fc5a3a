import { paints } from '../design.ts';
import type { TruckDesign } from '../truck.ts';
import { body, flames, grille } from './shapes.ts';

export const colossus: TruckDesign = {
  name: 'Colossus',
  size: [404, 136],
  flag: [125, -230],
  paints: paints(['#ffb422', '#1d2236'], ['#f5161c', '#1d2236'], ['#1f6bff', '#ffdc2e'], ['#1d2236', '#ffb422']),
  body: body({
    outline: [
      [-190, 143, 4],
      [-200, 162, 6],
      [-199, 220, 7],
      [-96, 224, 6],
      [-84, 268, 12],
      [-62, 276, 12],
      [0, 275, 16],
      [40, 240, 12],
      [126, 238, 16],
      [178, 222, 14],
      [200, 196, 9],
      [201, 158, 6],
      [190, 143, 4],
    ],
    extras: [
      {
        kind: 'chrome',
        shape: [
          [-120, 220, 2],
          [-110, 220, 2],
          [-110, 272, 2],
          [-124, 272, 2],
          [-120, 264, 2],
        ],
      },
    ],
    shoulder: [
      [-202, 212],
      [30, 230],
      [130, 228],
      [202, 196],
    ],
    crease: [
      [-202, 192],
      [40, 196],
      [202, 180],
    ],
    patches: [
      { kind: 'second', shape: flames(192, 192, 54) },
      {
        kind: 'glass',
        shape: [
          [-74, 230, 5],
          [-68, 264, 9],
          [-4, 264, 12],
          [24, 232, 5],
        ],
      },
      { kind: 'vent', shape: grille(197, 204) },
      {
        kind: 'head',
        shape: [
          [160, 216, 4],
          [188, 202, 4],
          [190, 188, 4],
          [162, 196, 5],
        ],
      },
      {
        kind: 'tail',
        shape: [
          [-202, 212, 2],
          [-190, 212, 3],
          [-190, 186, 3],
          [-202, 186, 2],
        ],
      },
    ],
    gaps: [
      [28, 228, 34, 150],
      [-78, 226, -48, 150],
    ],
    handle: [-42, 208],
    mirror: [24, 240],
  }),
};
