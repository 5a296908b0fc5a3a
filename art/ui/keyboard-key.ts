import type { Icon } from './icons.ts';
import type { Paper } from './paper.ts';
import { moved, roundRect } from './path.ts';
import { solid } from './solid.ts';
import { label } from './words.ts';

/** A key of a keyboard with a letter or an icon on it. */
export function key(paper: Paper, w: number, h: number, sign: string | Icon): void {
  const cap = { w: w - 10, h: h - 18 };
  solid(paper, roundRect(-cap.w / 2, -cap.h / 2, cap.w, cap.h, 14), {
    at: [w / 2, h / 2 - 5],
    fill: ['#ffffff', '#e9ecf6', '#cdd3e6'],
    wall: '#8089ab',
    depth: 8,
    inkWidth: 3.5,
    edge: 7,
    high: 0.8,
    shadow: 0,
  });
  if (typeof sign === 'string') {
    label(paper, sign, w / 2, h / 2 - 6, { size: 44, face: ['#3a4488', '#262c66'], inkWidth: 0, depth: [0, 0] });
    return;
  }
  const g = paper.at([w / 2, h / 2 - 6]);
  g.fillStyle = '#303878';
  g.fill(moved(sign(), 0, 0, 0.46));
}
