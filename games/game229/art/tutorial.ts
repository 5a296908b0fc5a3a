import { rgba } from '../../../art/base/colour.ts';
import { pointingHand } from '../../../art/figures/own-eyes/pointing-hand.ts';
import { type Draw, grid, type Recipe } from '../../../art/recipe.ts';
import { arrow, circle, INK, type Paper, pictureOf, spark } from '../../../art/ui/index.ts';
import { LESSON, type LessonFrame, lessonFrame } from './parts/lesson.ts';

const [W, H] = [264, 261];
const FRAMES = 47;

/** The finger's track from its first touch. A longer track moves the sight faster. */
function touch(paper: Paper, { finger, lifted }: LessonFrame): void {
  if (lifted > 0.5) return;
  const context = paper.at();
  const [x, y] = LESSON.press;
  context.lineCap = 'round';
  for (const [width, colour] of [
    [11, rgba(INK, 0.75)],
    [5, '#FFD23C'],
  ] as const) {
    context.strokeStyle = colour;
    context.lineWidth = width;
    context.beginPath();
    context.moveTo(x, y);
    context.lineTo(...finger);
    context.stroke();
    context.stroke(circle(x, y, 17));
  }
}

function sight(paper: Paper, [x, y]: readonly [number, number]): void {
  const context = paper.at([x, y]);
  const marks = () => {
    context.stroke(circle(0, 0, 25));
    for (const [dx, dy] of [
      [1, 0],
      [-1, 0],
      [0, 1],
      [0, -1],
    ] as const) {
      context.beginPath();
      context.moveTo(dx * 15, dy * 15);
      context.lineTo(dx * 25, dy * 25);
      context.stroke();
    }
  };
  for (const [width, colour] of [
    [8, INK],
    [3.4, '#FFFFFF'],
  ] as const) {
    context.strokeStyle = colour;
    context.lineWidth = width;
    marks();
  }
  context.fillStyle = '#3FCA50';
  context.fill(circle(0, 0, 3.6));
}

function shot(paper: Paper, at: number, swing: number): void {
  const [x, y] = LESSON.target;
  const left = 1 - at;
  const turn = Math.PI + 0.9 + swing;
  const size = 0.5 + left * 0.9;
  // The tip of the arrow moves from the lower right to the middle.
  const half = 50 * size;
  arrow(
    paper,
    [x + 104 * left - half * Math.cos(turn), y + 130 * left - half * Math.sin(turn), size, turn],
    100,
    at < 1,
  );
  if (at === 1 && swing > 0) for (const side of [-1, 1]) spark(paper, [x + side * 44, y - 30, 0.4]);
}

const frame =
  (i: number): Draw =>
  async () => {
    const hand = await pointingHand(70, 104, { gloves: ['#fff6e6', '#2e9df2'] }, 3);
    const now = lessonFrame(i);
    return pictureOf(W, H, (paper) => {
      if (now.arrow === undefined) sight(paper, now.sight);
      else shot(paper, now.arrow, now.swing);
      touch(paper, now);
      // The lifted hand becomes transparent, so that the arrow is visible.
      paper.context.globalAlpha = now.arrow === undefined ? 1 : 1 - now.lifted;
      const context = paper.at([now.finger[0] + 14 * now.lifted, now.finger[1] - 16 * now.lifted, 1, 0.42]);
      context.drawImage(hand, -24, -101);
    });
  };

export default [
  grid({
    file: `images/tutorial_${W}x${H}.png`,
    w: W,
    h: H,
    columns: 8,
    frames: Array.from({ length: FRAMES }, (_, i) => frame(i)),
  }),
] satisfies Recipe[];
