import { newCanvas } from '../../../art/base/canvas.ts';
import { fanRows } from '../../../art/cups/fans.ts';
import { type AtlasFrame, atlas, picture, type Recipe } from '../../../art/recipe.ts';
import { goal, ground } from './parts/ground.ts';
import { AREA, SCREEN } from './parts/view.ts';

// Finer than the game measures them: a phone has more pixels than the screen has units.

const FINE = 1.6;

/** The goal alone, cut out of the whole view: corner and size on the screen. */
const GOAL = { x: 187, y: 0, w: 480, h: 200, fine: 2 };

function goalAlone() {
  const { x, y, w, h, fine } = GOAL;
  const [canvas, g] = newCanvas(w * fine, h * fine);
  g.drawImage(goal(SCREEN.wide * fine, SCREEN.h * fine), -(x + (SCREEN.wide - SCREEN.w) / 2) * fine, -y * fine);
  return canvas;
}

/** Three rows of the home side's people, calm and cheering. */
const ROW = { w: 1320, h: 78, fine: 1.25 };
const calm = fanRows(Math.round(82 * ROW.fine), 0.12);
const cheering = fanRows(Math.round(82 * ROW.fine), 0.85);
function row(number: number, isCheering: boolean): AtlasFrame {
  const [w, h] = [Math.round(ROW.w * ROW.fine), Math.round(ROW.h * ROW.fine)];
  const haze = [0.55, 0.42, 0.3][number]!;
  return { w, h, draw: () => (isCheering ? cheering : calm)(w, h, number, haze, 0.6 * ROW.fine), tolerance: 9 };
}
const rows = Object.fromEntries(
  [0, 1, 2].flatMap((number) =>
    [false, true].map((isCheering) => [`fantile${number}/0${isCheering ? 1 : 0}`, row(number, isCheering)]),
  ),
);

export default [
  picture('images/pitch.jpg', AREA.w * FINE, AREA.h * FINE, () => ground(AREA.w * FINE, AREA.h * FINE), {
    quality: 84,
  }),
  picture('images/kale.webp', GOAL.w * GOAL.fine, GOAL.h * GOAL.fine, goalAlone, { quality: 90 }),
  atlas({ file: 'images/fans.webp', form: 'table', quality: 72, frames: rows }),
] satisfies Recipe[];
