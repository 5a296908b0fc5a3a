import { newCanvas } from '../../../../art/base/canvas.ts';
import { colourButton, type Frames } from '../../../../art/board-games/menus/frames.ts';
import { draughtsPicture } from '../../../../art/board-games/pictures.ts';

const [BLACK, WHITE] = [1, 2];

const man = (number: number, size: number) => draughtsPicture(1, number, Math.round(size), 3);

/** One man leans on the other: it is left to chance which of them is played. */
const both = (k: number) => {
  const size = 58 * k;
  const apart = 30 * k;
  const [canvas, g] = newCanvas(size + apart, size);
  g.drawImage(man(BLACK, size), apart, 0);
  g.drawImage(man(WHITE, size), 0, 0);
  return canvas;
};

/** For the colour that one plays. */
export const COLOURS: Frames = {
  a1: colourButton(both),
  a2: colourButton((k) => man(BLACK, 72 * k)),
  a3: colourButton((k) => man(WHITE, 72 * k)),
};
