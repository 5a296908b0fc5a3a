import { type Paper, polygon, roundRect, soften, solid, union } from '../../../../art/ui/index.ts';

export const INDICATOR = { w: 86, h: 66 };

/** A sign that points to the right, with space for a number. */
export const indicator = (paper: Paper): void =>
  solid(
    paper,
    soften(
      union(
        roundRect(6, 6, 46, 48, 10),
        polygon([
          [46, 2],
          [80, 30],
          [46, 58],
        ]),
      ),
      4,
    ),
    { fill: ['#ffd84a', '#ffab1f', '#f58a0c'], wall: '#a84a06', depth: 4, inkWidth: 4, edge: 6 },
  );
