import { chance } from '../../../../art/base/chance.ts';
import { rgba } from '../../../../art/base/colour.ts';
import { lerp, TAU } from '../../../../art/base/maths.ts';
import type { Draw } from '../../../../art/recipe.ts';
import { drawing, newPath, type Paper } from '../../../../art/ui/index.ts';

const PETAL = newPath('M0 -7 C6 -6 7 2 0 8 C-7 2 -6 -6 0 -7 Z');
const PETALS = ['#FFFFFF', '#FFD9E8', '#FFF3B8'] as const;

/** A seed that hangs from a tuft of hairs. */
function seed(paper: Paper, x: number, y: number, size: number, turn: number): void {
  const context = paper.at([x, y, size, turn]);
  context.lineCap = 'round';
  context.strokeStyle = rgba('#FFFFFF', 0.9);
  context.lineWidth = 1;
  for (let i = -4; i <= 4; i++) {
    context.beginPath();
    context.moveTo(0, 0);
    context.quadraticCurveTo(i * 2.2, -4, i * 3.4, -9 + Math.abs(i) * 0.9);
    context.stroke();
  }
  context.strokeStyle = rgba('#FFF3D0', 0.95);
  context.lineWidth = 1.2;
  context.beginPath();
  context.moveTo(0, 0);
  context.lineTo(0, 10);
  context.stroke();
  context.fillStyle = '#8A5A2E';
  context.fillRect(-1.1, 9, 2.2, 4.4);
}

/** Seeds and petals in the air. They sway once while `t` goes from 0 to 1 and back. */
export const drifting = (w: number, h: number, t: number): Draw =>
  drawing(w, h, (paper) => {
    const random = chance('air');
    const sway = (1 - Math.cos(t * Math.PI)) / 2;
    for (let i = 0; i < 9; i++) {
      const x = random.range(28, w - 28) + lerp(-9, 9, sway) * random.range(0.4, 1.2);
      const y = random.range(26, h - 26) + Math.sin(sway * TAU + i) * 5;
      const size = random.range(0.55, 1.15);
      const turn = random.sign() * 0.5 + lerp(-0.35, 0.35, sway);
      if (i % 3 === 0) {
        seed(paper, x, y, size, turn);
        continue;
      }
      const context = paper.at([x, y, size, turn * 2 + i]);
      // The petal tumbles, so it is narrow when it turns its edge to the player.
      context.scale(0.35 + 0.65 * Math.abs(Math.cos(sway * Math.PI + i)), 1);
      context.fillStyle = rgba(PETALS[i % 3]!, 0.92);
      context.fill(PETAL);
    }
  });
