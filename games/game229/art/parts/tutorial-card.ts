import type { Draw } from '../../../../art/recipe.ts';
import {
  drawing,
  hollow,
  type Paper,
  panel,
  polygon,
  print,
  roundRect,
  shaded,
  solid,
  target,
} from '../../../../art/ui/index.ts';
import { LESSON } from './lesson.ts';

/** Position of the animation on the card. */
const CORNER = [42, 44] as const;
const WINDOW = roundRect(CORNER[0] - 8, CORNER[1] + 2, 280, 246, 18);
const CAPTIONS = ['PRESS AND DRAG TO AIM', 'LIFT TO SHOOT'] as const;

/** A small range. The game draws the animation over it. */
function range(paper: Paper): void {
  const [left, top] = CORNER;
  const horizon = top + 104;
  hollow(paper, WINDOW, { fill: ['#5DB4F8', '#BFE6FF'], strength: 0 });
  const context = paper.at();
  context.save();
  context.clip(WINDOW);
  context.fillStyle = '#8CBBE6';
  for (const [x, r] of [
    [left + 30, 62],
    [left + 124, 46],
    [left + 232, 70],
  ] as const) {
    context.beginPath();
    context.ellipse(x, horizon + 8, r * 1.5, r * 0.62, 0, 0, 7);
    context.fill();
  }
  context.fillStyle = shaded(context, horizon, horizon + 150, ['#8ED25C', '#5FAF42']);
  context.fillRect(0, horizon, 400, 260);
  context.fillStyle = 'rgba(255,255,255,.12)';
  const [x] = LESSON.target;
  for (const side of [-1, 0.2])
    context.fill(
      polygon([
        [left + x + side * 14, horizon],
        [left + x + (side + 0.8) * 14, horizon],
        [left + x + (side + 0.8) * 150, horizon + 160],
        [left + x + side * 150, horizon + 160],
      ]),
    );
  context.restore();
  const wood = { fill: ['#E0A45C', '#B8733A'], wall: '#7d4520', inkWidth: 2.6, depth: 2, edge: 2, shadow: 0 };
  const [tx, ty] = [left + x, top + LESSON.target[1]];
  for (const side of [-1, 1])
    solid(paper, roundRect(-3.5, 0, 7, 66, 3), { ...wood, at: [tx + side * 16, ty + 20, 1, -side * 0.2] });
  target(paper, [tx, ty, LESSON.radius / 46]);
}

/** The card of the first game. Step 0 shows how to aim, step 1 how to shoot. */
export const tutorialCard = (step: number): Draw =>
  drawing(348, 349, (paper) => {
    panel(paper, [8, 8, 332, 322], { corner: 28, frameWidth: 9, shadow: 0 });
    range(paper);
    print(paper, CAPTIONS[step]!, 174, 39, 23, '#4A3A78');
  });
