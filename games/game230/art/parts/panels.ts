import { cup, mark } from '../../../../art/board-games/menus/figures.ts';
import { drawn, type Frames, frame, thing } from '../../../../art/board-games/menus/frames.ts';
import { emptyWindow } from '../../../../art/board-games/menus/interface.ts';
import {
  grow,
  INK,
  label,
  newPath,
  type Paper,
  type Place,
  polygon,
  roundRect,
  shaded,
  solid,
  stroke,
  union,
} from '../../../../art/ui/index.ts';
import { dieShowing, move, type Part, planView, shadowGround } from '../../../../art/world/index.ts';
import { checkerFrom, cubePart } from './pieces.ts';

/** Pieces from above with their shadow, drawn `k` times as fine. */
const onBoard = (pieces: Part[], w: number, h: number, k: number) =>
  planView([...pieces, shadowGround(2, 0.6)], w * k, h * k, { unit: 100 * k, fine: 2 });

/** A player's plate: read lying, upright and upside down, so its light is the same on all sides. */
const plate = (isToMove: boolean) =>
  drawn(237, 87, (paper) => {
    const [rim, edge, middle] = isToMove ? ['#fff3b8', '#ffab22', '#ffd452'] : ['#7c83f0', '#3f449a', '#3f449a'];
    const g = paper.at();
    const layer = (inset: number, fill: string | CanvasGradient) => {
      g.fillStyle = fill;
      g.fill(roundRect(inset, inset, 237 - 2 * inset, 87 - 2 * inset, 26 - inset));
    };
    layer(1, INK);
    layer(5, rim!);
    layer(8, shaded(g, 8, 79, [edge!, middle!, middle!, edge!]));
  });

/** An arrow to the right, 100 long. */
export function arrowRight(paper: Paper, at: Place): void {
  const head = grow(
    polygon([
      [14, -26],
      [44, 0],
      [14, 26],
    ]),
    5,
  );
  const shape = union(stroke(newPath('M-40 0 L20 0'), 18), head);
  solid(paper, shape, { at, inkWidth: 5.5, depth: 4, fill: ['#ffffff', '#fff0cf'], wall: '#c9a46a', edge: 7 });
}

/** What the message says that no move is possible. */
const noMoves = drawn(176, 66, (paper) => {
  paper.putCanvas(onBoard([checkerFrom(1, 'white', 0.27)], 66, 66, paper.k), 34, 34);
  arrowRight(paper, [89, 32, 0.48]);
  mark(paper, [146, 32, 0.74], 'close');
});

const cubeSign = frame(88, 84, () =>
  planView([cubePart('×2', 0.66), shadowGround(2, 0.6)], 88, 84, { unit: 100, origin: [39, 47], fine: 4 }),
);

const question = drawn(56, 78, (paper) => {
  label(paper, '?', 28, 39, { size: 80, face: ['#ffd84a', '#ffb422', '#f8931a'] });
});

/** The result: its rows of numbers begin at 115, 180 and 250 of the picture drawn a tenth higher. */
const RESULT = { w: 440, h: 440, stretch: 1.1 };
const result = emptyWindow(RESULT.w, RESULT.h, (paper) => {
  const row = (y: number, h: number): void => {
    const g = paper.at();
    g.fillStyle = 'rgba(122,84,32,.1)';
    g.fill(roundRect(34, y / RESULT.stretch, RESULT.w - 68, h / RESULT.stretch, 14));
  };
  row(118, 60);
  row(184, 60);
  cup(paper, [56, 214 / RESULT.stretch, 0.42]);
  paper.putCanvas(onBoard([dieShowing(5, 0.4, move(0, 0.2, 0))], 60, 60, paper.k), 58, 150 / RESULT.stretch);
});

export const PANELS: Frames = {
  InformPlashka: plate(true),
  InformPlashka1: plate(false),
  plashka_B: result,
  cup: thing(72, 66, cup),
  trophy: thing(140, 128, cup),
  ok: thing(84, 78, (paper, at) => mark(paper, at, 'check')),
  moves: noMoves,
  x2: cubeSign,
  q_1: question,
};
