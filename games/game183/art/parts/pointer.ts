import { type Canvas, newCanvas } from '../../../../art/base/canvas.ts';
import type { Draw } from '../../../../art/recipe.ts';
import { hand } from '../../../../art/ui/hand.ts';
import { drawing } from '../../../../art/ui/index.ts';

export const POINTER = { w: 64, h: 50 };
const HAND = { w: 110, h: 128, x: 38, y: 10 };
const SIZE = 0.4;
const PRESSED = 0.34;

/** The mouse pointer: a hand that points to the upper left. Its fingertip is at 5, 5. */
export const pointer =
  (pressed: boolean): Draw =>
  () => {
    const glove = drawing(HAND.w, HAND.h, (paper) => hand(paper, HAND.x, HAND.y))() as Canvas;
    const [canvas, g] = newCanvas(POINTER.w, POINTER.h);
    const size = pressed ? PRESSED : SIZE;
    g.imageSmoothingQuality = 'high';
    g.translate(5, 5);
    g.rotate(-0.75);
    g.scale(size, size);
    g.drawImage(glove, -HAND.x, -HAND.y, HAND.w, HAND.h);
    return canvas;
  };
