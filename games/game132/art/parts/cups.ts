import type { Draw } from '../../../../art/recipe.ts';
import {
  drawing,
  MATERIAL,
  moved,
  newPath,
  type Path,
  roundRect,
  soften,
  solid,
  starShape,
  stroke,
  union,
} from '../../../../art/ui/index.ts';

/** All cups have the same outline, because the screens draw parts of one cup over another. */
function outline(): Path {
  const bowl = newPath('M24 9 L88 9 C89 46 79 70 56 79 C33 70 23 46 24 9 Z');
  const ears = stroke(newPath('M27 21 C3 13 4 50 35 55 M85 21 C109 13 108 50 77 55'), 8.5);
  const stem = newPath('M48 72 L64 72 C63 94 69 104 88 114 L24 114 C43 104 49 94 48 72 Z');
  return soften(union(bowl, ears, stem, roundRect(20, 111, 72, 17, 6)), 1.5);
}

/** Height of one band in pixels. A cup is filled from its foot in six bands, one for each match. */
const BAND = 137 / 6;

/** `height` is the height of the frame. `bands` draws lines between the bands: only the empty cup has them. */
const cup = (height: number, fill: readonly string[], wall: string, star: string, shine = 0.42, bands = 0): Draw =>
  drawing(112, height, (paper) => {
    solid(paper, outline(), {
      fill,
      wall,
      inkWidth: 4,
      depth: 3,
      edge: 9,
      high: 0.65,
      soft: 0.8,
      shadow: 0,
      material: { ...MATERIAL.satin, gloss: shine },
      after: (context) => {
        context.fillStyle = star;
        context.fill(moved(starShape(), 56, 34, 0.42));
        context.fillStyle = 'rgba(26,29,66,.3)';
        for (let i = 1; i < bands; i++) context.fillRect(0, 137 - i * BAND - 0.8, 112, 1.6);
      },
    });
  });

export const emptyCup = cup(136, ['#4A50A8', '#343A86', '#2A2F70'], '#1F2350', 'rgba(20,22,60,.5)', 0.1, 6);
export const bronzeCup = cup(137, ['#FFCF9E', '#DC8246', '#A8552A'], '#6E3216', '#FFE4C4');
export const silverCup = cup(137, ['#FFFFFF', '#C8DCF6', '#8FB0DE'], '#4F6EA6', '#FFFFFF');
export const goldenCup = cup(137, ['#FFF2A6', '#FFD23C', '#FFA820'], '#C4570F', '#FFFBDC');
