import { chanceButton, colourButton, type Frames } from '../../../../art/board-games/menus/frames.ts';
import { draughtsPicture } from '../../../../art/board-games/pictures.ts';

const [BLACK, WHITE] = [1, 2];

const man = (number: number) => (size: number) => draughtsPicture(1, number, Math.round(size), 3);

/** For the colour that one plays. */
export const COLOURS: Frames = {
  a1: chanceButton(man(WHITE), man(BLACK)),
  a2: colourButton((k) => man(BLACK)(72 * k)),
  a3: colourButton((k) => man(WHITE)(72 * k)),
};
