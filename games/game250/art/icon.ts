import { gameIcon, putThing } from '../../../art/icon.ts';
import type { Recipe } from '../../../art/recipe.ts';
import { roundRect, solid, union } from '../../../art/ui/index.ts';
import { ball, football } from '../../../art/world/index.ts';

/** A ball on its way into the upper corner of a goal. */
export default [
  gameIcon(['#FFB3B8', '#C8284E'], (paper) => {
    const g = paper.at();
    g.strokeStyle = 'rgba(255,255,255,.55)';
    g.lineWidth = 1.1;
    g.beginPath();
    for (let i = 1; i < 9; i++) {
      g.moveTo(80 - i * 10, 20);
      g.lineTo(80 - i * 10, 100);
      g.moveTo(0, 20 + i * 10);
      g.lineTo(80, 20 + i * 10);
    }
    g.stroke();
    solid(paper, union(roundRect(-20, 10, 112, 12, 4), roundRect(80, 10, 12, 110, 4)), {
      fill: ['#ffffff', '#dfe7f5'],
      inkWidth: 2.4,
      edge: 4,
      depth: 2,
      wall: '#93a4c8',
    });
    putThing(paper, ball(football(), 300, { fine: 2 }), 46, 56, 56);
  }),
] satisfies Recipe[];
