import type { Draw } from '../../../../art/recipe.ts';
import {
  drawing,
  fitted,
  INK,
  label,
  type Paper,
  type Place,
  panel,
  roundRect,
  shaded,
} from '../../../../art/ui/index.ts';
import { dieShowing, move, type Part, planView, shadowGround } from '../../../../art/world/index.ts';
import type { Frame } from './buttons.ts';
import { arrowRight, brain, clockPart, cup, mark, player, robot } from './figures.ts';
import { checkerFrom, cubePart } from './pieces.ts';

const frame = (w: number, h: number, draw: Draw): Frame => ({ w, h, draw });
const drawn = (w: number, h: number, paint: (paper: Paper) => void): Frame => frame(w, h, drawing(w, h, paint));
/** A thing that fills its picture. */
const thing = (w: number, h: number, paint: (paper: Paper, at: Place) => void): Frame =>
  frame(
    w,
    h,
    fitted(w, h, (paper) => paint(paper, [0, 0])),
  );

/** Pieces from above with their shadow, drawn `k` times as fine. */
const onBoard = (pieces: Part[], w: number, h: number, k: number) =>
  planView([...pieces, shadowGround(2, 0.6)], w * k, h * k, { unit: 100 * k, fine: 2 });

/** A window with an empty board; its frame ends `below` above the foot of the picture. */
const emptyWindow = (w: number, h: number, inside?: (paper: Paper) => void, below = 22) =>
  drawn(w, h, (paper) => {
    panel(paper, [9, 8, w - 18, h - 8 - below]);
    inside?.(paper);
  });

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

const separator = drawn(420, 10, (paper) => {
  const g = paper.at();
  const fade = g.createLinearGradient(0, 0, 420, 0);
  for (const [at, alpha] of [
    [0, 0],
    [0.2, 0.5],
    [0.8, 0.5],
    [1, 0],
  ] as const)
    fade.addColorStop(at, `rgba(122,84,32,${alpha})`);
  g.fillStyle = fade;
  g.fillRect(0, 4, 420, 2);
  g.fillStyle = '#d9922e';
  g.translate(210, 5);
  g.rotate(Math.PI / 4);
  g.fillRect(-3.2, -3.2, 6.4, 6.4);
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

const clock = (part: 'face' | 'long' | 'short') => drawn(64, 64, (paper) => clockPart(paper, [32, 31, 0.66], part));

export const PANELS: Record<string, Frame> = {
  InformPlashka: plate(true),
  InformPlashka1: plate(false),
  // Its buttons stand across the lower frame.
  plashka_A: emptyWindow(400, 262, undefined, 58),
  plashka_B: result,
  plashka_Ba: emptyWindow(590, 540),
  plashka_Ba_1: drawn(556, 76, (paper) => {
    const g = paper.at();
    g.fillStyle = '#ffc94a';
    g.fill(roundRect(8, 4, 540, 68, 14));
  }),
  comp: thing(54, 54, robot),
  onePlaier1: thing(54, 54, player),
  ai_1: thing(56, 56, robot),
  a_b: thing(76, 56, (paper) => {
    player(paper, [-34, 0]);
    player(paper, [34, 0], ['#ffb9a0', '#f4513f', '#db3340'], '#a41f3c');
  }),
  brain: thing(80, 66, brain),
  cup: thing(72, 66, cup),
  trophy: thing(140, 128, cup),
  ok: thing(84, 78, (paper, at) => mark(paper, at, 'check')),
  moves: noMoves,
  x2: cubeSign,
  q_1: question,
  separatorH: separator,
  clock_1: clock('face'),
  clock_2: clock('long'),
  clock_3: clock('short'),
};
