import { newCanvas } from '../../../../art/base/canvas.ts';
import { chanceButton, colourButton, type Frames } from '../../../../art/board-games/menus/frames.ts';
import { draughtsPicture } from '../../../../art/board-games/pictures.ts';

const [BLACK, WHITE] = [1, 2];
/** Scale of two pieces on one button. Larger ones would reach beyond its edge. */
const IN_PAIR = 0.84;

const man = (number: number, size: number) => draughtsPicture(1, number, Math.round(size), 3);

const oneOfTwo = (number: number) => (size: number) => {
  const [canvas, g] = newCanvas(size, size);
  const small = size * IN_PAIR;
  const rest = (size - small) / 2;
  g.drawImage(man(number, small), rest, rest, small, small);
  return canvas;
};

/** The buttons for the player's colour. */
export const COLOURS: Frames = {
  a1: chanceButton(oneOfTwo(WHITE), oneOfTwo(BLACK)),
  a2: colourButton((k) => man(BLACK, 72 * k)),
  a3: colourButton((k) => man(WHITE, 72 * k)),
};
