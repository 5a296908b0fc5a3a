import { type Canvas, newCanvas } from '../../../../art/base/canvas.ts';
import { TAU } from '../../../../art/base/maths.ts';
import type { Draw } from '../../../../art/recipe.ts';
import { MESSAGE, pictureOf, star, wordPicture } from '../../../../art/ui/index.ts';
import { ball, football } from '../../../../art/world/index.ts';

export const GOAL_WORD = { w: 1654, h: 300 };

/** Stars beside the word: x, y and size. In each frame, every second star is smaller. */
const STARS = [
  [455, 70, 0.7],
  [385, 178, 0.95],
  [300, 92, 0.6],
  [228, 196, 0.75],
  [150, 120, 0.5],
] as const;

/** The word "GOAL!" with its stars. The game alternates the two frames, so that the stars twinkle. */
export const goalWord = (frame: 0 | 1): Draw => {
  const { w, h } = GOAL_WORD;
  return async () => {
    const word = (await wordPicture('GOAL!', 760, h - 8, { ...MESSAGE.win, shadow: 0 })()) as Canvas;
    const [canvas, g] = newCanvas(w, h);
    const stars = pictureOf(w, h, (paper) => {
      for (const side of [-1, 1])
        STARS.forEach(([x, y, size], i) => {
          const grown = size * ((i + frame) % 2 ? 1 : 0.72);
          star(paper, [w / 2 + side * (w / 2 - x), y, grown, side * (0.3 + i * 0.4) + (frame * TAU) / 20]);
        });
    });
    g.drawImage(stars, 0, 0);
    g.drawImage(word, (w - word.width) / 2, (h - word.height) / 2);
    const r = 56;
    for (const side of [-1, 1])
      g.drawImage(ball(football(), 4 * r, { pitch: 20 }), w / 2 + side * 430 - r, h / 2 - r + 20, 2 * r, 2 * r);
    return canvas;
  };
};
