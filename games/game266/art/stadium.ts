import { atlas, picture, type Recipe } from '../../../art/recipe.ts';
import { goalPicture, pitchLines, stadium } from '../../../art/world/index.ts';
import { line } from '../../../art/world/paint.ts';
import { GOAL_AT, goalPlace, matchPlan } from './parts/view.ts';

/** The area that windows of all usual shapes can show, and the area for windows that are taller than wide. */
const PLACE = { left: -260, top: -95, w: 1320, h: 640, fine: 1.4 };
const TALL = { left: -20, top: -760, w: 840, h: 1968, fine: 1 };
const FRAME = { ...PLACE, fine: 1.5 };
const SPOT = GOAL_AT - 11;

/** The lines of the pitch, and the penalty spot with its arc. */
const lines = (x: number, z: number, pixel: number) =>
  Math.max(
    pitchLines(x, GOAL_AT - z, pixel),
    line(Math.hypot(x, z - SPOT) - 0.11, 0.22, pixel * 2),
    z < GOAL_AT - 16.5 ? line(Math.hypot(x, z - SPOT) - 9.15, 0.14, pixel * 3) : 0,
  );

const place = (part: typeof PLACE) => () => {
  const plan = matchPlan(part);
  return stadium(plan.w, plan.h, { ...plan, goal: false, lines, fine: 2, behind: 62, boards: 16, words: false }).canvas;
};

/** Where the net fades out, because it comes too close to the viewer: above the bar and at both sides. */
const FADES = [
  [0, 56, 0, 142],
  [-190, 0, -20, 0],
  [994, 0, 824, 0],
] as const;

function goal() {
  const look = { open: true, low: 4.6, top: 4.4, string: 0.009 };
  const picture = goalPicture(matchPlan(FRAME), look, { at: goalPlace(), fine: 3 });
  const c = picture.getContext('2d');
  c.setTransform(FRAME.fine, 0, 0, FRAME.fine, -FRAME.left * FRAME.fine, -FRAME.top * FRAME.fine);
  c.globalCompositeOperation = 'destination-in';
  for (const [x0, y0, x1, y1] of FADES) {
    const fade = c.createLinearGradient(x0, y0, x1, y1);
    fade.addColorStop(0, 'rgba(0,0,0,0)');
    fade.addColorStop(1, 'rgba(0,0,0,1)');
    c.fillStyle = fade;
    c.fillRect(FRAME.left, FRAME.top, FRAME.w, FRAME.h);
  }
  return picture;
}

export default [
  picture('images/stadium.jpg', Math.round(PLACE.w * PLACE.fine), PLACE.h * PLACE.fine, place(PLACE), { quality: 80 }),
  picture('images/stadium-tall.jpg', TALL.w, TALL.h, place(TALL), { quality: 74 }),
  atlas({
    file: 'images/goal.webp',
    quality: 84,
    frames: { goal: { w: FRAME.w * FRAME.fine, h: FRAME.h * FRAME.fine, draw: goal, tolerance: 3 } },
  }),
] satisfies Recipe[];
