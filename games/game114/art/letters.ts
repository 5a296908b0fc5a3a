import { type Draw, data, grid, type Recipe } from '../../../art/recipe.ts';
import { drawing, glyphs, INK, letters, moved } from '../../../art/ui/index.ts';

// The game's bitmap font: a cell for each character, drawn at twice the game's size.

const CHARACTERS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789.,;:?!-_~#"\'&()[]|`\\/@°+=*$£€<>%';
const W = 102;
const H = 110;
const SIZE = 88;
/** Height of a capital letter, as a share of the font size. */
const CAPITALS = 0.71;
/** Pixels by which the letters are raised in their cells, to leave room for letters like "g". */
const RAISED = 6;
/** Pixels between two letters. */
const TRACK = 7;

const LOOK = {
  face: ['#FFFFFF', '#FFF0CF'],
  body: [INK, INK],
  depth: [0, 5],
  inkWidth: 7,
  edge: 5,
  shadow: 0,
} as const;

/** Characters that are wider than a cell are drawn smaller. */
const sizeOf = (sign: string) => Math.min(SIZE, (SIZE * (W - 16)) / glyphs(sign, { size: SIZE }).width);

const draw = (sign: string): Draw =>
  drawing(W, H, (paper) => {
    const { shapes, width } = glyphs(sign, { size: sizeOf(sign) });
    letters(paper, [moved(shapes[0]!, -width / 2, 0)], W / 2, (H + CAPITALS * SIZE) / 2 - 2 - RAISED, {
      ...LOOK,
      face: [...LOOK.face],
      body: [...LOOK.body],
      depth: [0, 5],
    });
  });

const table = () => {
  const widths = [...CHARACTERS].map((sign) => [sign, Math.round(glyphs(sign, { size: sizeOf(sign) }).width + TRACK)]);
  const all = Object.fromEntries([[' ', Math.round(0.3 * SIZE)], ...widths]);
  return `${JSON.stringify({ w: W, h: H, raised: RAISED, characters: CHARACTERS, widths: all })}\n`;
};

export default [
  grid({ file: 'images/fontanton.webp', quality: 90, w: W, h: H, columns: 10, frames: [...CHARACTERS].map(draw) }),
  data('tables/fontanton.json', table),
] satisfies Recipe[];
