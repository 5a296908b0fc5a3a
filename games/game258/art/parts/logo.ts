import { type Canvas, newCanvas } from '../../../../art/base/canvas.ts';
import type { Draw } from '../../../../art/recipe.ts';
import { bulge, circle, drawing, glyphs, INK, type LetterLook, letters, type Paper } from '../../../../art/ui/index.ts';
import { gleam } from './gleam.ts';

export const LOGO = { w: 726, h: 142 };
const LIGHTS = 16;
const STEP = 14;
/** Light weaker than this (of 255) is left out, because it would only make the dark outlines grey. */
const FAINT = 42;
export const ABOVE = { w: 440, h: 112 };
const BUILD = { keyWidth: 4.2, inkWidth: 6.4, edge: 7 } satisfies LetterLook;

/** Index of the letter that a ball replaces. */
const ROUND = 2;
let still: Canvas | undefined;

function drawWord(paper: Paper): void {
  const line = glyphs('FOOTBALL', { size: 140, track: 2, warp: bulge(0.08) });
  const start = (LOGO.w - line.width) / 2;
  const foot = 115.4;
  const round = line.shapes[ROUND]!;
  letters(
    paper,
    line.shapes.filter((shape) => shape !== round),
    start,
    foot,
    {
      ...BUILD,
      depth: [0, 11],
      face: ['#FFE7B8', '#FF9F2E', '#F0640F'],
      body: ['#0F7A7C', '#06383F'],
      shadow: 0,
    },
  );
  const [left, top, right, bottom] = round.getBounds();
  const r = (right - left) / 2 - 3;
  const g = paper.at([start + (left + right) / 2, foot + (top + bottom) / 2 + 2]);
  g.fillStyle = INK;
  g.fill(circle(0, 9, r + 6));
  g.fill(circle(0, 0, r + 6));
}

const word = drawing(LOGO.w, LOGO.h, drawWord);
export const letteringOnly: Draw = () => {
  still ??= word() as Canvas;
  return still;
};

/**
 * Frames of a light that runs over the letters. Each frame contains only the added light: the game draws it on top of
 * the letters. The game also draws the turning ball.
 */
export const lights: Draw[] = Array.from({ length: LIGHTS }, (_, i) => () => {
  const before = letteringOnly() as Canvas;
  const lit = gleam(before, ((i + 1) / (LIGHTS + 1)) * (LOGO.w + 60), 70);
  const [from, to] = [before, lit].map((canvas) => canvas.getContext('2d').getImageData(0, 0, LOGO.w, LOGO.h).data);
  const [canvas, g] = newCanvas(LOGO.w, LOGO.h);
  const image = g.createImageData(LOGO.w, LOGO.h);
  for (let at = 0; at < image.data.length; at += 4) {
    let [added, possible] = [0, 0];
    for (let i = at; i < at + 3; i++) {
      added += to![i]! - from![i]!;
      possible += 255 - from![i]!;
    }
    image.data.fill(255, at, at + 3);
    // Leave out the half-transparent edge of the outline. Otherwise the light would draw a pale line there.
    const light = from![at + 3] === 255 && possible > 0 ? (255 * Math.max(0, added)) / possible : 0;
    // Round the light to a few levels. The file gets much smaller, and nobody sees the difference in motion.
    image.data[at + 3] = light < FAINT ? 0 : STEP * Math.round(light / STEP);
  }
  g.putImageData(image, 0, 0);
  return canvas;
});

/** The word PADDLE, which stands above FOOTBALL. */
export const paddle = drawing(ABOVE.w, ABOVE.h, (paper) => {
  const line = glyphs('PADDLE', { size: 96, track: 7, warp: bulge(0.06) });
  letters(paper, line.shapes, (ABOVE.w - line.width) / 2, 87, {
    ...BUILD,
    depth: [0, 9],
    face: ['#D9FFF6', '#4FD6C4', '#12979A'],
    body: ['#0B5A63', '#06383F'],
    shadow: 0,
  });
});
