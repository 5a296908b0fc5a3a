import { cup, mark } from '../../../../art/board-games/menus/figures.ts';
import { drawn, type Frames, frame, said, thing } from '../../../../art/board-games/menus/frames.ts';
import { emptyWindow } from '../../../../art/board-games/menus/interface.ts';
import { INK, label, roundRect, shaded, star, TONES } from '../../../../art/ui/index.ts';
import { chain, dieShowing, move, type Part, planView, shadowGround, turnY } from '../../../../art/world/index.ts';
import { cubePart } from './pieces.ts';

/** Pieces and their shadow from above, with `k` pixels per game unit. */
const onBoard = (pieces: Part[], w: number, h: number, k: number) =>
  planView([...pieces, shadowGround(2, 0.6)], w * k, h * k, { unit: 100 * k, fine: 2 });

/** A player's plate. Its shading is symmetrical, because the game also shows it upright and upside down. */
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

/** The message that no move is possible: two dice and a cross. */
const noMoves = drawn(176, 66, (paper) => {
  const dice = [
    dieShowing(5, 0.44, chain(move(-0.3, 0.22, 0), turnY(0.16))),
    dieShowing(3, 0.44, chain(move(0.28, 0.22, 0), turnY(-0.2))),
  ];
  paper.putCanvas(onBoard(dice, 122, 66, paper.k), 60, 34);
  mark(paper, [147, 32, 0.74], 'close');
});

const cubeSign = frame(88, 84, () =>
  planView([cubePart('×2', 0.66), shadowGround(2, 0.6)], 88, 84, { unit: 100, origin: [39, 47], fine: 4 }),
);

const question = drawn(56, 78, (paper) => {
  label(paper, '?', 28, 39, { size: 80, face: ['#ffd84a', '#ffb422', '#f8931a'] });
});

/**
 * The window with the result. The game stretches it to 1.1 times its height, and writes numbers at y = 115, 180 and
 * 250.
 */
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
  youWin: said('YOU WIN!'),
  youLose: said('YOU LOSE', TONES.blue),
  winner: said('WINNER!'),
  InformPlashka: plate(true),
  InformPlashka1: plate(false),
  plashka_B: result,
  cup: thing(72, 66, cup),
  trophy: thing(140, 128, cup),
  best: thing(60, 60, star),
  ok: thing(84, 78, (paper, at) => mark(paper, at, 'check')),
  moves: noMoves,
  x2: cubeSign,
  q_1: question,
};
