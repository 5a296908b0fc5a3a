import type { Canvas } from '../../../../art/base/canvas.ts';
import type { Draw } from '../../../../art/recipe.ts';
import { bulge, circle, drawing, glyphs, INK, type LetterLook, letters, type Paper } from '../../../../art/ui/index.ts';
import { ball, football, rolled } from '../../../../art/world/index.ts';
import { gleam } from './gleam.ts';

export const LOGO = { w: 726, h: 142 };
const LOGO_FRAMES = 33;
export const ABOVE = { w: 440, h: 112 };
const BUILD = { keyWidth: 4.2, inkWidth: 6.4, edge: 7 } satisfies LetterLook;

/** The ball stands for this letter. */
const ROUND = 2;
let place: { x: number; y: number; r: number } | undefined;
let still: Canvas | undefined;

function drawWord(paper: Paper): void {
  const line = glyphs('FOOTBALL', { size: 147, track: 2, warp: bulge(0.08) });
  const start = (LOGO.w - line.width) / 2;
  const foot = 119;
  const round = line.shapes[ROUND]!;
  letters(
    paper,
    line.shapes.filter((shape) => shape !== round),
    start,
    foot,
    {
      ...BUILD,
      depth: [0, 11],
      face: ['#FFF7DC', '#FFD23F', '#FF9A1F'],
      body: ['#1f5cc8', '#152a70'],
      shadow: 0,
    },
  );
  const [left, top, right, bottom] = round.getBounds();
  place = { x: start + (left + right) / 2, y: foot + (top + bottom) / 2 + 2, r: (right - left) / 2 - 3 };
  const g = paper.at([place.x, place.y]);
  g.fillStyle = INK;
  g.fill(circle(0, 9, place.r + 6));
  g.fill(circle(0, 0, place.r + 6));
}

/** The ball turns once, while a light runs over the letters. */
export const logoFrames: Draw[] = Array.from({ length: LOGO_FRAMES }, (_, i) => () => {
  still ??= drawing(LOGO.w, LOGO.h, drawWord)() as Canvas;
  const { x, y, r } = place!;
  const canvas = gleam(still, (i / LOGO_FRAMES) * 2 * LOGO.w - 140, 70);
  const g = canvas.getContext('2d');
  const turning = ball(football(), Math.round(4 * r), { rotation: rolled((i / LOGO_FRAMES) * 2 * Math.PI, 0.5) });
  g.drawImage(turning, x - r, y - r, 2 * r, 2 * r);
  return canvas;
});

/** The small word above. */
export const paddle = drawing(ABOVE.w, ABOVE.h, (paper) => {
  const line = glyphs('PADDLE', { size: 96, track: 7, warp: bulge(0.06) });
  letters(paper, line.shapes, (ABOVE.w - line.width) / 2, 87, {
    ...BUILD,
    depth: [0, 9],
    face: ['#ffffff', '#e9f4ff', '#b9dcff'],
    body: ['#1f5cc8', '#152a70'],
    shadow: 0,
  });
});
