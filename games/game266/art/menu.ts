import { newCanvas } from '../../../art/base/canvas.ts';
import { painted } from '../../../art/cups/interface.ts';
import { pointingHand } from '../../../art/figures/own-eyes/pointing-hand.ts';
import { gameIcon, putThing } from '../../../art/icon.ts';
import { type AtlasFrame, atlas, type Recipe } from '../../../art/recipe.ts';
import { INK, roundRect } from '../../../art/ui/index.ts';
import { ball, football, goalPicture, stadium } from '../../../art/world/index.ts';
import { glove, hand } from './parts/glove.ts';
import { career, goalkeeper } from './parts/titles.ts';
import { goalPlace, matchPlan } from './parts/view.ts';

/** The area of the match that the lessons show. */
const LESSON = { left: 2, top: 118, w: 800, h: 288, fine: 1.25 };

const lesson: AtlasFrame = {
  w: LESSON.w * LESSON.fine,
  h: LESSON.h * LESSON.fine,
  draw() {
    const plan = matchPlan(LESSON);
    const [canvas, c] = newCanvas(plan.w, plan.h);
    const inside = roundRect(5, 5, plan.w - 10, plan.h - 10, 34);
    c.save();
    c.clip(inside);
    const place = stadium(plan.w, plan.h, { ...plan, goal: false, fine: 2, behind: 62, boards: 16, words: false });
    c.drawImage(place.canvas, 0, 0);
    const look = { open: true, low: 4.6, top: 4.4, string: 0.009 };
    c.drawImage(goalPicture(plan, look, { at: goalPlace(), fine: 3 }), 0, 0);
    c.restore();
    c.strokeStyle = INK;
    c.lineWidth = 9;
    c.stroke(inside);
    return canvas;
  },
  tolerance: 3,
};

const finger: AtlasFrame = { w: 96, h: 140, draw: () => pointingHand(96, 140, { gloves: ['#fff6e6', '#2e9df2'] }, 3) };

export default [
  atlas({
    file: 'images/menu.webp',
    quality: 86,
    frames: {
      game_name: painted(520, 104, goalkeeper),
      game_name2: painted(270, 84, career),
      'glovemenu/00': hand('left', 360),
      'glovemenu/01': hand('right', 360),
      lesson,
      hand: finger,
    },
  }),
  gameIcon(['#5BB8FF', '#1550B0'], (paper) => {
    const px = Math.round(64 * paper.k);
    putThing(paper, ball(football(), Math.round(50 * paper.k)), 50, 36, 48);
    putThing(paper, glove('left', px, true), 27, 62, 62, 0.3);
    putThing(paper, glove('right', px, true), 73, 62, 62, -0.3);
  }),
] satisfies Recipe[];
