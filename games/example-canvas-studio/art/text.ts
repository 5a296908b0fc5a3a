import { data, grid, type Recipe } from '../../../art/recipe.ts';
import { digitFrames, glyphs } from '../../../art/ui/index.ts';

const HINT = ['HIT THE BALL!'];
const SIZE = 44;
/** Each character stands in the middle of its cell. */
const CELL = { w: 44, h: 52 };
const signs = [...new Set(HINT.join(''))];

const char = signs.map((sign, i) => {
  const advance = Math.round(glyphs(sign, { size: SIZE }).width) + 2;
  const attributes = {
    id: sign.charCodeAt(0),
    x: i * CELL.w,
    y: 0,
    width: CELL.w,
    height: CELL.h,
    xoffset: (advance - CELL.w) / 2,
    yoffset: 0,
    xadvance: advance,
  };
  return Object.fromEntries(Object.entries(attributes).map(([name, value]) => [`@${name}`, String(value)]));
});

const json = (file: string, text: unknown) => data(file, () => `${JSON.stringify({ text }, null, 2)}\n`);

// A bitmap font, its description, and the texts that use it.
export default [
  grid({
    file: 'images/font0.png',
    ...CELL,
    columns: signs.length,
    frames: digitFrames(CELL.w, CELL.h, { signs: signs.join(''), size: SIZE }),
  }),
  json('data/fontData0.json', { common: { '@lineHeight': String(CELL.h) }, chars: { char } }),
  json('data/langText.json', { EN: { hint: { '@text': HINT, '@fontId': '0' } } }),
] satisfies Recipe[];
