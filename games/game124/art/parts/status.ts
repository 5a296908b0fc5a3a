import { barSlot, capsule, coin, label, type Paper, star } from '../../../../art/ui/index.ts';
import { CAPTION, GOLDEN } from '../../../../art/ui/race/captions.ts';

/** Money and level, at the top of all menus. The game writes the numbers. */
export function statusStrip(paper: Paper): void {
  capsule(paper, [10, 9, 186, 41]);
  coin(paper, [27, 29, 0.45]);
  capsule(paper, [497, 6, 137, 42]);
  star(paper, [515, 27, 0.38]);
  label(paper, 'LEVEL', 583, 19.5, { ...CAPTION, size: 17, align: 'right', font: 'Saira Condensed' });
  barSlot(paper, [545, 31.5, 81, 10]);
}

const STATS = ['ENGINE', 'GEARS', 'GRIP', 'WEIGHT', 'NITRO'];

/** Names and empty bars for the values of a car. (`left`, `top`) is the corner of the first bar. */
export function statRows(paper: Paper, left: number, top: number): void {
  for (const [i, name] of STATS.entries()) {
    const y = top + 25 * i;
    label(paper, name, left - 9, y + 6, { ...CAPTION, size: 18.5, align: 'right' });
    barSlot(paper, [left, y, 147, 12]);
  }
  label(paper, 'RATING', left - 14, top + 136.5, { ...GOLDEN, size: 20, align: 'right' });
}
