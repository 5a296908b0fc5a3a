import { type Draw, grid, type Recipe } from '../../../art/recipe.ts';
import { digitFrames, drawing, glyphs, type LetterLook, letters, moved } from '../../../art/ui/index.ts';

const WHITE = {
  face: ['#FFFFFF', '#FFF8E6', '#FFE2A8'],
  body: ['#3C3DA6', '#262473'],
} satisfies LetterLook;

/** The dash between the points of a result. Column 28 of this frame is drawn on the middle line of the screen. */
const dash: Draw = drawing(75, 132, (paper) => {
  const [sign] = glyphs('-', { size: 74 }).shapes;
  const [left, top, right, bottom] = sign.getBounds();
  letters(paper, [moved(sign, -(left + right) / 2, -(top + bottom) / 2)], 28, 72, {
    ...WHITE,
    depth: [0, 6],
    inkWidth: 5.5,
    edge: 6,
    shadow: 0,
  });
});

const blank = (w: number, h: number): Draw => drawing(w, h, () => {});
const large = digitFrames(75, 132, { ...WHITE, signs: '0123456789#', tall: 1.3 });

export default [
  // Frame 10 is the # before a match's number, frame 12 the dash between the points.
  grid({
    file: 'images/largeNumbers_75x132.webp',
    w: 75,
    h: 132,
    columns: 13,
    quality: 90,
    frames: [...large, blank(75, 132), dash],
  }),
  grid({
    file: 'images/smallNumbers_23x34.png',
    w: 23,
    h: 34,
    columns: 11,
    colours: 48,
    frames: digitFrames(23, 34, { ...WHITE, signs: '0123456789/', tall: 1.2, size: 25, inkWidth: 2, depth: [0, 1.4] }),
  }),
  grid({
    file: 'images/scoreNumbers_20x37.png',
    w: 20,
    h: 37,
    columns: 10,
    colours: 48,
    frames: digitFrames(20, 37, {
      font: 'Saira Condensed',
      size: 34,
      tall: 1.26,
      face: ['#FFFFFF', '#FFF6DF', '#F3DDAE'],
      body: ['#14163C', '#14163C'],
      depth: [0, 1.2],
      inkWidth: 0.6,
      edge: 2,
    }),
  }),
] satisfies Recipe[];
