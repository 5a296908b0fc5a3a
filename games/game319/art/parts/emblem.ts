import { gloves, ownEyes } from '../../../../art/figures/index.ts';
import type { Paper } from '../../../../art/ui/index.ts';
import { ball, football } from '../../../../art/world/index.ts';
import { KEEPER } from './kits.ts';

/** Two gloves reach up to the ball, in a square of 100 units. */
export function emblem(paper: Paper): void {
  const g = paper.at();
  const size = 400;
  const hands = ownEyes(gloves({ gap: 9.4, spread: 9, bends: [6, 10, 9], elbow: false }), KEEPER, {
    w: size,
    h: size,
    span: 48,
    middle: [0, -7],
    density: 2.4,
  });
  g.save();
  g.shadowColor = 'rgba(6,16,40,.55)';
  g.shadowBlur = 4 * paper.k;
  g.shadowOffsetY = 3 * paper.k;
  g.drawImage(ball(football(), 320, { pitch: 12 }), 27, 6, 46, 46);
  g.drawImage(hands, 2, 14, 96, 96);
  g.restore();
}
