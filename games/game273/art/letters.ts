import { type Draw, data, grid, type Recipe } from '../../../art/recipe.ts';
import { boundsOf, digitFrames, drawing, glyphs, letters, moved } from '../../../art/ui/index.ts';

// Bitmap fonts. Each is a picture with one cell per character, and a table of their sizes for the game.

const DIGITS = '0123456789';

const score = { w: 98, h: 160, characters: DIGITS };
/** Widths of the digits. They are so narrow that the outlines of neighbours touch. */
const SCORE_WIDTHS = [92, 60, 76, 78, 88, 72, 82, 76, 84, 80];

/** Characters for the menu. The game puts them 15 pixels closer together than their widths say. */
const menu = { w: 49, h: 80, characters: `DHIGSCOREPNTAMLY:${DIGITS}` };
const CLOSER = 15;
const MENU_SIZE = 66;
/** Wider letters are squeezed to this many pixels. */
const WIDEST = 34;
/** Pixels of room behind a character: a colon needs more than the others. */
const roomBehind = (sign: string) => (sign === ':' ? 16 : 0);

function menuShape(sign: string) {
  const [shape] = glyphs(sign, { size: MENU_SIZE }).shapes;
  const [left, , right] = boundsOf([shape!]);
  const width = right - left;
  const squeeze = Math.min(1, WIDEST / width);
  return { shape: moved(shape!, (-(left + right) / 2) * squeeze, 0, squeeze, 0, 1), width: width * squeeze };
}
const menuLetter = (sign: string): Draw =>
  drawing(menu.w, menu.h, (paper) => {
    letters(paper, [menuShape(sign).shape], (menu.w - roomBehind(sign)) / 2, menu.h / 2 + MENU_SIZE * 0.34, {
      face: ['#FFFFFF', '#FFF3D6', '#FFD9A0'],
      body: ['#C9620F', '#7A2E10'],
      depth: [0, 4],
      inkWidth: 3.6,
      edge: 4,
      shadow: 0,
    });
  });
const menuWidths = () =>
  Object.fromEntries([
    [' ', 20 + CLOSER],
    ...[...menu.characters].map((sign) => [sign, Math.round(menuShape(sign).width + 3.5 + roomBehind(sign) + CLOSER)]),
  ]);

/** Small characters for the texts of achievements: all of ASCII except ^{}, and °€£. */
const print = {
  w: 24,
  h: 31,
  characters: `${Array.from({ length: 94 }, (_, i) => String.fromCharCode(33 + i))
    .filter((sign) => !'^{}'.includes(sign))
    .join('')}°€£`,
};
/** Widths of the characters. Characters that aren't listed are as wide as their cell. */
const PRINT_WIDTHS: [width: number, characters: string][] = [
  [6, ' '],
  [7, '.'],
  [8, ",;:'"],
  [9, '1('],
  [10, 'Ii!)|°'],
  [11, ']\\€<'],
  [12, 'Ll[`$>'],
  [13, '6-"/£'],
  [14, 'EFef59+='],
  [15, 'CGJOQSYZcgjoqsyz02378?&*'],
  [16, 'ABDHPRTUVabdhprtuv4#'],
  [17, 'KNXknx_~%'],
  [18, '@'],
  [21, 'Ww'],
  [22, 'Mm'],
];
const printWidths = Object.fromEntries(PRINT_WIDTHS.flatMap(([width, signs]) => [...signs].map((s) => [s, width])));

const printed = (sign: string): Draw =>
  drawing(print.w, print.h, (paper) => {
    // The game puts these characters 3 pixels closer together than their widths say.
    const room = (printWidths[sign] ?? print.w) - 4.8;
    const [shape] = glyphs(sign.toUpperCase(), { size: 25 }).shapes;
    const [left, , right] = boundsOf([shape!]);
    const squeeze = Math.min(1, room / (right - left));
    const letter = moved(shape!, print.w / 2 - ((left + right) / 2) * squeeze, 24, squeeze, 0, 1);
    const context = paper.at();
    context.fillStyle = '#1A1D42';
    context.fill(moved(letter, 0, 1.6));
    context.fillStyle = '#FFF8E6';
    context.fill(letter);
  });

export default [
  grid({
    file: 'images/sfscore.webp',
    quality: 90,
    w: score.w,
    h: score.h,
    columns: 5,
    frames: digitFrames(score.w, score.h, { tall: 1.3 }),
  }),
  data('tables/sfscore.json', () => JSON.stringify({ ...score, widths: { ...SCORE_WIDTHS } })),
  grid({
    file: 'images/sfhighscore.webp',
    quality: 90,
    w: menu.w,
    h: menu.h,
    columns: 9,
    frames: [...menu.characters].map(menuLetter),
  }),
  data('tables/sfhighscore.json', () => JSON.stringify({ ...menu, widths: menuWidths() })),
  grid({
    file: 'images/sfachievement.png',
    w: print.w,
    h: print.h,
    columns: 16,
    colours: 32,
    frames: [...print.characters].map(printed),
  }),
  data('tables/sfachievement.json', () => JSON.stringify({ ...print, widths: printWidths })),
] satisfies Recipe[];
