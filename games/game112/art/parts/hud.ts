import type { Draw } from '../../../../art/recipe.ts';
import { TONES } from '../../../../art/ui/index.ts';
import { letters } from '../../../../art/ui/letter.ts';

import { drawing } from '../../../../art/ui/paper.ts';
import { polygon, roundRect } from '../../../../art/ui/path.ts';
import { solid } from '../../../../art/ui/solid.ts';
import { slant } from '../../../../art/ui/text.ts';
import { capsule } from '../../../../art/ui/window.ts';
import { label, word } from '../../../../art/ui/words.ts';

export const PLACE_SIZE = { w: 124, h: 84 };
const ENDINGS = ['ST', 'ND', 'RD', 'TH', 'TH', 'TH', 'TH', 'TH'];
const METAL = [
  { face: ['#FFFBD0', '#FFD23C', '#FF9F1E'], body: ['#B4500F', '#7A2E10'] },
  { face: ['#FFFFFF', '#D9E4F2', '#9DB0CE'], body: ['#5A6C94', '#2E3A66'] },
  { face: ['#FFE6C8', '#F0A062', '#C8692E'], body: ['#8A3C18', '#571F12'] },
  { face: ['#F4FBFF', '#8FD3FF', '#3F94EE'], body: ['#1F4FAE', '#14286E'] },
] as const;

/** The player's place (0 is first): a large slanted number with its ending, such as "ST". */
export const placePicture = (place: number): Draw =>
  drawing(PLACE_SIZE.w, PLACE_SIZE.h, (paper) => {
    const look = METAL[Math.min(place, 3)]!;
    const common = { ...look, keyWidth: 2.6, warp: slant(0.14) } as const;
    const first = word(paper, String(place + 1), 12, 68, {
      ...common,
      size: 84,
      align: 'left',
      depth: [0, 6],
      inkWidth: 4.4,
      edge: 5,
      shadow: 0.3,
    });
    word(paper, ENDINGS[place]!, 17 + first.width, 45, {
      ...common,
      size: 36,
      align: 'left',
      depth: [0, 4],
      inkWidth: 4,
      keyWidth: 2,
      edge: 3,
      shadow: 0.3,
    });
  });

export const LAP_SIZE = { w: 176, h: 84 };
/** Background of the lap counter. The game draws a digit of 44 x 51 pixels on each side of the slash. */
export const lapPicture: Draw = drawing(LAP_SIZE.w, LAP_SIZE.h, (paper) => {
  capsule(paper, [14, 4, LAP_SIZE.w - 28, 50]);
  const middle = LAP_SIZE.w / 2;
  letters(
    paper,
    [
      polygon([
        [middle + 3, 13],
        [middle + 8, 13],
        [middle - 3, 45],
        [middle - 8, 45],
      ]),
    ],
    0,
    0,
    {
      face: ['#FFFFFF', '#DDE3FF'],
      body: ['#4A4F9E', '#2A2E6E'],
      depth: [0, 2],
      inkWidth: 2,
      edge: 2,
      shadow: 0,
    },
  );
  const { light, face, low, wall } = TONES.amber;
  solid(paper, roundRect(-29, -12, 58, 24, 9), {
    at: [middle, 64],
    fill: [light, face, low],
    wall,
    depth: 3,
    inkWidth: 3.4,
    edge: 4,
    high: 0.7,
  });
  label(paper, 'LAP', middle, 64, { size: 21, ink: '#7A2E10', inkWidth: 1.6 });
});
