import { type Paper, roundRect } from '../../../../art/ui/index.ts';
import { ball, football } from '../../../../art/world/index.ts';
import { facing } from './players.ts';

/** The emblem of the game, in a square of 100 units: a figure on its rod, with the ball at its feet. */
export function emblem(paper: Paper): void {
  const g = paper.at();
  const steel = g.createLinearGradient(0, 45, 0, 54);
  for (const [at, colour] of [
    [0, '#5d6a8c'],
    [0.3, '#ffffff'],
    [0.65, '#8794b4'],
    [1, '#3d4766'],
  ] as const)
    steel.addColorStop(at, colour);
  g.save();
  g.shadowColor = 'rgba(6,16,40,.6)';
  g.shadowBlur = 4 * paper.k;
  g.shadowOffsetY = 3 * paper.k;
  g.fillStyle = steel;
  g.fill(roundRect(-4, 44, 108, 9, 0));
  g.drawImage(facing('blue', 640), -3, -2, 100, 100);
  g.drawImage(ball(football(), 320), 58, 62, 34, 34);
  g.restore();
}
