import { type Canvas, newCanvas } from '../../../../art/base/canvas.ts';
import { mark, player } from '../../../../art/board-games/menus/figures.ts';
import { colourButton, type Frames, loaded, small, thing } from '../../../../art/board-games/menus/frames.ts';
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

/** Two pieces side by side; the second may stand on its head. */
const pair = (left: number, right: number, size: number, apart: number, isTurned = false): Canvas => {
  const [canvas, g] = newCanvas(Math.round(size + apart), Math.round(size));
  g.drawImage(piece(left, size), 0, 0);
  // Pieces stand low in their pictures.
  g.translate(apart + size / 2, size * (isTurned ? 0.6 : 0.5));
  if (isTurned) g.rotate(Math.PI);
  g.drawImage(piece(right, size), -size / 2, -size / 2);
  return canvas;
};

/** How the pieces of the second player stand: towards the far side, or like all others. */
const view = (isTurned: boolean) =>
  loaded(160, 96, { tone: TONES.blue }, (k) => pair(PAWN.white, PAWN.black, 78 * k, 52 * k, isTurned));

/** A white flag in the wind: let us call it a draw. */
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
  a1: colourButton((k) => pair(KING.white, KING.black, 68 * k, 30 * k)),
  a2: colourButton((k) => piece(KING.white, 72 * k)),
  a3: colourButton((k) => piece(KING.black, 72 * k)),
  plaier1: view(true),
  plaier2: view(false),
  flag: small({ icon: moved(flag(), 1, 2, 0.9), tone: TONES.blue }),
  flag_1: thing(104, 96, refusal),
  flag_2: thing(96, 96, offer),
  onePlaier: thing(84, 84, player),
};
