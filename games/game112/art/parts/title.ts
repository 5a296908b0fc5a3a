import { newCanvas } from '../../../../art/base/canvas.ts';
import { glyphs, type LetterLook, letters, type Paper, pictureOf, slant } from '../../../../art/ui/index.ts';
import { puff, tyreSmoke } from '../../../../art/world/effects/puff.ts';
import { RACERS } from '../../../../art/world/vehicles/racers/kinds/index.ts';
import { HERO, heroCar } from './garage.ts';

const BUILD = { keyWidth: 3, inkWidth: 4.6, edge: 5 } satisfies LetterLook;

/** The game's name, 392 × 200 units, in slanted letters. */
export function title(paper: Paper): void {
  const drift = glyphs('DRIFT', { size: 124, track: 3, warp: slant(0.22) });
  letters(paper, drift.shapes, (376 - drift.width) / 2, 108, {
    ...BUILD,
    depth: [0, 10],
    face: ['#FFF9D0', '#FFCE3A', '#F7791E'],
    body: ['#C2281F', '#6E1433'],
  });
  const racing = glyphs('RACING', { size: 66, track: 5, warp: slant(0.22) });
  letters(paper, racing.shapes, (410 - racing.width) / 2, 172, {
    ...BUILD,
    depth: [0, 7],
    face: ['#FFFFFF', '#D6F0FF', '#7CC8F7'],
    body: ['#1F4FAE', '#14286E'],
  });
}

export const TITLE = { w: 470, h: 346 };
/** Clouds of smoke behind the car: x, y, size and age of each. */
const CLOUDS = [
  [66, 246, 150, 0.62],
  [44, 282, 120, 0.5],
  [122, 276, 150, 0.42],
  [168, 258, 120, 0.34],
  [104, 308, 110, 0.3],
  [172, 302, 104, 0.24],
] as const;

/** The game's name, and below it a car that slides in its own smoke. */
export function titlePicture() {
  const [canvas, context] = newCanvas(TITLE.w, TITLE.h);
  for (const [x, y, size, age] of CLOUDS)
    context.drawImage(puff(tyreSmoke, size, size, age), x - size / 2, y - size / 2);
  const scale = 0.92;
  context.drawImage(heroCar(RACERS[0], scale), 168, TITLE.h - HERO.h * scale, HERO.w * scale, HERO.h * scale);
  context.drawImage(
    pictureOf(TITLE.w, 230, (paper) => title(paper), 1.14),
    8,
    0,
  );
  return canvas;
}
