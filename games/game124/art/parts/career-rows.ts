import { label, type Paper } from '../../../../art/ui/index.ts';
import { CAPTION } from '../../../../art/ui/race/captions.ts';

/** Captions of the player's career. The game writes the numbers to their right. */
export function careerRows(paper: Paper): void {
  for (const [text, y] of [
    ['RACES WON', 22.5],
    ['WINNINGS', 49.5],
    ['DISTANCE', 78.5],
    ['CARS BOUGHT', 106.5],
  ] as const)
    label(paper, text, 180, y, { ...CAPTION, size: 20, align: 'right' });
}
