import { type Draw, data, grid, type Recipe } from '../recipe.ts';
import { drawing, glyphs, INK, type LetterLook, letters, MESSAGE, moved } from '../ui/index.ts';

// Bitmap fonts. Each has a picture with one cell for each character, and a table with the widths of the characters.

/**
 * In the games' texts, these small letters stand for capitals with an accent. Only the letters of "vs" are really
 * small.
 */
const ACCENTED: Record<string, string> = { a: 'Ä', e: 'É', i: 'Î', o: 'Ó' };
const CHARACTERS = `ABCDEFGHIJKLMNOPQRSTUVWXYZaeiosv0123456789!?,.:;'"-+&/<>()%`;
/** Height of a capital letter, as a share of the font size. */
const CAPITALS = 0.71;

interface Font {
  name: string;
  /** In pixels. `track`: the space between letters. */
  size: number;
  track: number;
  look: LetterLook;
  font?: 'Lilita One' | 'Saira Condensed';
  characters?: string;
}

function fontFile({ name, size, track, look, font = 'Lilita One', characters = CHARACTERS }: Font): Recipe[] {
  const shapeOf = (sign: string) => glyphs(ACCENTED[sign] ?? sign, { size, font });
  const widthOf = (sign: string) => shapeOf(sign).width;
  const w = Math.ceil(Math.max(...[...characters].map(widthOf)) + 0.3 * size);
  const h = Math.ceil(1.5 * size);
  const draw = (sign: string): Draw =>
    drawing(w, h, (paper) => {
      const { shapes, width } = shapeOf(sign);
      letters(paper, [moved(shapes[0]!, -width / 2, 0)], w / 2, (h + CAPITALS * size) / 2, look);
    });
  const table = () => {
    const widths = [...characters].map((sign) => [sign, Math.round(widthOf(sign) + track)]);
    return `${JSON.stringify({ w, h, characters, widths: Object.fromEntries([[' ', Math.round(0.26 * size)], ...widths]) })}\n`;
  };
  return [
    grid({ file: `images/${name}.webp`, quality: 82, w, h, columns: 10, frames: [...characters].map(draw) }),
    data(`tables/${name}.json`, table),
  ];
}

/** The letters of all cup games, with two pixels per unit: white ones of 30 units and golden ones of 50 for titles. */
export const cupLetters: readonly Recipe[] = [
  ...fontFile({
    name: 'bigtext',
    size: 60,
    track: 5,
    look: { face: ['#FFFFFF', '#FFF0CF'], body: [INK, INK], depth: [0, 3.5], inkWidth: 5, edge: 3.5, shadow: 0 },
  }),
  ...fontFile({
    name: 'titletext',
    size: 100,
    track: 6,
    look: { ...MESSAGE.gold, depth: [0, 10], inkWidth: 7, keyWidth: 4, shadow: 0 },
    characters: CHARACTERS.replace(/[;"<>()%]/g, ''),
  }),
];

/** The letters of newspaper headlines. */
export const paperLetters: readonly Recipe[] = fontFile({
  name: 'headline',
  size: 60,
  track: 1,
  font: 'Saira Condensed',
  look: { face: ['#2b2836'], body: ['#2b2836', '#2b2836'], depth: [0, 0], inkWidth: 0, edge: 0.1, shadow: 0, shine: 0 },
});
