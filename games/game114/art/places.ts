import { newCanvas } from '../../../art/base/canvas.ts';
import { standRows } from '../../../art/cups/fans.ts';
import { atlas, picture, type Recipe } from '../../../art/recipe.ts';
import { goal, ground } from './parts/ground.ts';
import { AREA, SCREEN } from './parts/view.ts';

// Pixels per game unit. A phone has more pixels than the screen has units.

const FINE = 1.6;

/** The goal, cut out of the whole view: position and size on the screen. */
const GOAL = { x: 187, y: 0, w: 480, h: 200, fine: 2 };

function goalAlone() {
  const { x, y, w, h, fine } = GOAL;
  const [canvas, g] = newCanvas(w * fine, h * fine);
  g.drawImage(goal(SCREEN.wide * fine, SCREEN.h * fine), -(x + (SCREEN.wide - SCREEN.w) / 2) * fine, -y * fine);
  return canvas;
}

export default [
  picture('images/pitch.jpg', AREA.w * FINE, AREA.h * FINE, () => ground(AREA.w * FINE, AREA.h * FINE), {
    quality: 84,
  }),
  picture('images/kale.webp', GOAL.w * GOAL.fine, GOAL.h * GOAL.fine, goalAlone, { quality: 90 }),
  atlas({ file: 'images/fans.webp', quality: 72, frames: standRows((row) => `fantile${row}`) }),
] satisfies Recipe[];
