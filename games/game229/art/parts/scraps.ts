import { chance } from '../../../../art/base/chance.ts';
import { mix } from '../../../../art/base/colour.ts';
import { TAU } from '../../../../art/base/maths.ts';
import type { Draw } from '../../../../art/recipe.ts';
import { circle, drawing, INK, newPath } from '../../../../art/ui/index.ts';

const COLOURS = ['#ff3d46', '#ffd22e', '#ff8a1f', '#3fca50', '#ff6bb0', '#3dbcff', '#f7f9ff'] as const;
const SCRAP = newPath('M-8 -6 C-3 -10 5 -9 9 -3 C5 -1 6 4 2 7 C-2 3 -6 4 -9 2 C-6 -1 -6 -3 -8 -6 Z');

/** A bursting balloon in five frames. It splits, and its scraps fly off and fall. */
export const scraps = (w: number, h: number, colour: number, step: number): Draw =>
  drawing(w, h, (paper) => {
    const random = chance('scraps');
    const tone = COLOURS[colour]!;
    const context = paper.at([w / 2, h / 2]);
    if (step < 2) {
      context.strokeStyle = '#FFFFFF';
      context.lineWidth = 5 - 2.4 * step;
      context.globalAlpha = 0.9 - 0.4 * step;
      context.stroke(circle(0, 0, 26 + 9 * step));
      context.globalAlpha = 1;
    }
    for (let i = 0; i < 11; i++) {
      const angle = (i / 11) * TAU + random.range(-0.2, 0.2);
      const out = 13 + random.range(5.2, 7) * step;
      const size = random.range(0.75, 1.25) * (1.25 - 0.2 * step);
      const turn = random() * TAU + step * 0.9;
      const at = paper.at([
        w / 2 + Math.cos(angle) * out,
        h / 2 + Math.sin(angle) * out + step * step * 0.7,
        size,
        turn,
      ]);
      at.strokeStyle = INK;
      at.lineWidth = 2.6;
      at.stroke(SCRAP);
      at.fillStyle = i % 3 ? tone : mix(tone, '#FFFFFF', 0.45);
      at.fill(SCRAP);
    }
  });
