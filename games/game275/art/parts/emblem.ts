import type { Paper } from '../../../../art/ui/index.ts';
import { hitFlash } from '../../../../art/world/effects/hit-flash.ts';
import { ball, baseball } from '../../../../art/world/index.ts';

/** The ball at the moment of the hit, in a square of 100 units. */
export function emblem(paper: Paper): void {
  const g = paper.at();
  g.drawImage(hitFlash(420), -6, -2, 112, 112);
  g.drawImage(ball(baseball(), 420), 18, 20, 64, 64);
}
