import { grow, label, type Paper, type Point, polygon, roundRect, solid, union } from '../index.ts';

type Side = 'right' | 'down' | 'up';

/** A speech bubble of w × h that points right, down or up. */
export function tip(paper: Paper, w: number, h: number, lines: readonly string[], points: Side): void {
  const left = 8;
  const top = points === 'up' ? 24 : 8;
  const right = w - (points === 'right' ? 26 : 8);
  const bottom = h - (points === 'down' ? 30 : 12);
  const beak: Record<Side, Point[]> = {
    right: [
      [right - 6, h / 2 - 14],
      [right + 15, h / 2 - 2],
      [right - 6, h / 2 + 10],
    ],
    down: [
      [w / 2 - 13, bottom - 6],
      [w / 2 + 13, bottom - 6],
      [w / 2, bottom + 15],
    ],
    up: [
      [w / 2 - 13, top + 6],
      [w / 2 + 13, top + 6],
      [w / 2, top - 15],
    ],
  };
  const bubble = union(roundRect(left, top, right - left, bottom - top, 16), grow(polygon(beak[points]), 2));
  solid(paper, bubble, {
    fill: ['#FFFDF4', '#FBE8C4'],
    wall: '#B98A4A',
    depth: 4,
    edge: 5,
    inkWidth: 3,
  });
  const longest = Math.max(...lines.map((line) => line.length));
  const size = Math.min(25, (right - 26) / (longest * 0.43), (bottom - top) / lines.length / 1.12);
  const middle = (top + bottom) / 2;
  for (const [i, line] of lines.entries())
    label(paper, line, (left + right) / 2, middle + (i - (lines.length - 1) / 2) * size * 1.12, {
      size,
      font: 'Saira Condensed',
      face: ['#4A3A78', '#2A2458'],
      body: ['#FFFDF4', '#FFFDF4'],
      inkWidth: 0,
      depth: [0, 0],
    });
}
