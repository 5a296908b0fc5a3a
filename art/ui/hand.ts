import type { Paper } from './paper.ts';
import { roundRect, union } from './path.ts';
import { solid } from './solid.ts';

const GLOVE = ['#ffffff', '#eef1fb', '#c9d0ea'];
const LOOK = { fill: GLOVE, wall: '#8a93b8', depth: 4, inkWidth: 4, edge: 8, high: 0.9, shadow: 0.25 };

/** A white glove, 74 × 110 units. Its first finger points up, with the tip at x, y. */
export function hand(paper: Paper, x: number, y: number): void {
  const cuff = roundRect(6, 84, 50, 20, 8);
  const palm = union(roundRect(-12, 0, 24, 74, 12), roundRect(-8, 40, 66, 46, 18), roundRect(-26, 46, 34, 22, 11));
  solid(paper, palm, { ...LOOK, at: [x, y] });
  // The folded fingers.
  for (const [dx, dy] of [
    [13, 32],
    [29, 35],
    [44, 39],
  ] as const)
    solid(paper, roundRect(dx, dy, 17, 30, 8), { ...LOOK, at: [x, y], inkWidth: 3, edge: 5, depth: 2, shadow: 0 });
  solid(paper, cuff, { ...LOOK, at: [x, y], fill: ['#5fb0ff', '#2f7fe0'], wall: '#174a94', shadow: 0 });
}
