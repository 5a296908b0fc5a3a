import type { Draw } from '../../../../art/recipe.ts';
import { hollow } from '../../../../art/ui/hollow.ts';
import { circle, drawing, label, panel, roundRect, solid } from '../../../../art/ui/index.ts';
import { GARAGE } from './garage.ts';

/** The panel of the workshop, with a place for the car and one for each upgrade. */
export const upgradeBoard: Draw = drawing(GARAGE.w, GARAGE.h, (paper) => {
  panel(paper, [16, 12, GARAGE.w - 32, GARAGE.h - 42]);
  label(paper, 'WORKSHOP', 206, 35, {
    size: 25,
    face: ['#4a4fb8', '#35389a'],
    body: ['#fbe8c4', '#fbe8c4'],
    ink: '#fff8e6',
    inkWidth: 1.2,
    depth: [0, 0],
  });
  for (const x of [33, 190])
    for (const y of [53, 201])
      hollow(paper, roundRect(x, y, 149, 145, 16), {
        fill: ['#d9c79c', '#f0e0b8'],
        shade: '#7a5420',
        strength: 0.35,
        deep: 4,
      });
});

/** A dot for one step of an upgrade, bought or not. */
export const stepDot = (bought: boolean): Draw =>
  bought
    ? drawing(20, 20, (paper) =>
        solid(paper, circle(0, 0, 7.6), {
          at: [10, 10],
          fill: ['#b6f58a', '#5fcf44', '#2f9f3a'],
          inkWidth: 1,
          edge: 4,
          shadow: 0,
        }),
      )
    : drawing(24, 24, (paper) => {
        const context = paper.at();
        context.fillStyle = '#1a1d42';
        context.fill(circle(12, 12, 11));
        hollow(paper, circle(12, 12, 8.6), { fill: ['#23265c', '#3c4190'], deep: 2 });
      });
