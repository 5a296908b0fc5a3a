import { newCanvas } from '../../../../art/base/canvas.ts';
import { mark, player } from '../../../../art/board-games/menus/figures.ts';
import {
  chanceButton,
  colourButton,
  type Frames,
  loaded,
  small,
  thing,
} from '../../../../art/board-games/menus/frames.ts';
import { chessPicture } from '../../../../art/board-games/pictures.ts';
import {
  moved,
  newPath,
  type Paper,
  type Path,
  type Place,
  roundRect,
  soften,
  solid,
  TONES,
  union,
} from '../../../../art/ui/index.ts';

const KING = { white: 9, black: 10 };
const PAWN = { white: 1, black: 2 };

/** A piece of the first set on a button. */
const piece = (number: number, size: number) => chessPicture(1, number, Math.round(size), 3);

/** The buttons that choose how the second player's pieces are shown: upside down, or upright like all others. */
const view = (isTurned: boolean) =>
  loaded(160, 96, { tone: TONES.blue }, (k) => {
    const size = 78 * k;
    const [canvas, g] = newCanvas(Math.round(size * 1.7), Math.round(size));
    g.drawImage(piece(PAWN.white, size), 0, 0);
    // Pieces are in the lower part of their pictures.
    g.translate(size * 1.17, size * (isTurned ? 0.6 : 0.5));
    if (isTurned) g.rotate(Math.PI);
    g.drawImage(piece(PAWN.black, size), -size / 2, -size / 2);
    return canvas;
  });

/** A white flag, for the offer of a draw. */
const flag = (): Path =>
  union(
    roundRect(-40, -46, 12, 94, 6),
    soften(newPath('M-32 -38 C-10 -56 12 -22 44 -40 L44 10 C12 28 -10 -6 -32 12 Z'), 5),
  );

const offer = (paper: Paper, at: Place) =>
  solid(paper, flag(), {
    at,
    inkWidth: 5.5,
    depth: 4,
    fill: ['#ffffff', '#e8eefc', '#b9c6e6'],
    wall: '#566a92',
    edge: 9,
  });

const refusal = (paper: Paper, [x, y]: Place) => {
  offer(paper, [x, y]);
  mark(paper, [x + 26, y + 22, 0.62], 'close');
};

export const BUTTONS: Frames = {
  a1: chanceButton(
    (size) => piece(KING.white, size),
    (size) => piece(KING.black, size),
  ),
  a2: colourButton((k) => piece(KING.white, 72 * k)),
  a3: colourButton((k) => piece(KING.black, 72 * k)),
  plaier1: view(true),
  plaier2: view(false),
  flag: small({ icon: moved(flag(), 1, 2, 0.9), tone: TONES.blue }),
  flag_1: thing(104, 96, refusal),
  flag_2: thing(96, 96, offer),
  onePlaier: thing(84, 84, player),
};
