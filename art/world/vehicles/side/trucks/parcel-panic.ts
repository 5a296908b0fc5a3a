import { paints } from '../design.ts';
import type { TruckDesign } from '../truck.ts';
import { body, grille } from './shapes.ts';

export const parcelPanic: TruckDesign = {
  name: 'Parcel Panic',
  size: [376, 135],
  flag: [60, -252],
  paints: paints(['#f4f5f8', '#f5161c'], ['#ffdc2e', '#1f6bff'], ['#2aa8f2', '#ffffff'], ['#ff7a14', '#ffffff']),
  body: body({
    outline: [
      [-180, 143, 4],
      [-186, 160, 5],
      [-186, 262, 9],
      [-170, 275, 9],
      [30, 275, 16],
      [72, 254, 14],
      [118, 212, 10],
      [172, 202, 14],
      [186, 178, 9],
      [184, 150, 6],
      [176, 143, 4],
    ],
    shoulder: [
      [-188, 206],
      [100, 206],
      [150, 200],
      [188, 180],
    ],
    crease: [
      [-188, 192],
      [188, 176],
    ],
    patches: [
      {
        kind: 'second',
        shape: [
          [-188, 222, 1],
          [-20, 222, 1],
          [16, 190, 10],
          [188, 176, 1],
          [188, 164, 1],
          [6, 176, 10],
          [-28, 206, 1],
          [-188, 206, 1],
        ],
      },
      {
        kind: 'glass',
        shape: [
          [20, 212, 4],
          [22, 258, 6],
          [56, 250, 12],
          [96, 212, 4],
        ],
      },
      { kind: 'vent', shape: grille(182, 184) },
      {
        kind: 'head',
        shape: [
          [150, 198, 4],
          [176, 190, 4],
          [178, 176, 4],
          [154, 180, 5],
        ],
      },
      {
        kind: 'tail',
        shape: [
          [-188, 250, 2],
          [-178, 250, 3],
          [-178, 214, 3],
          [-188, 214, 2],
        ],
      },
    ],
    gaps: [
      [94, 208, 42, 150],
      [12, 262, 10, 150],
      [-44, 268, -44, 150],
    ],
    handle: [26, 196],
    mirror: [92, 220],
  }),
};
