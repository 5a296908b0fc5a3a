import { type Draw, data, grid, type Recipe } from '../../../art/recipe.ts';
import { drawing, glyphs, INK, type LetterLook, letters, MESSAGE, moved } from '../../../art/ui/index.ts';

// Bitmap fonts. Each is a picture with one cell per character, and a table of their sizes for the game.

/** In the game's texts, these small letters stand for capitals with an accent. */
const ACCENTED: Record<string, string> = { a: 'Ä', e: 'É', i: 'Î', o: 'Ó' };
const CHARACTERS = "ABCDEFGHIJKLMNOPQRSTUVWXYZaeio0123456789!,.:'-+&";
/** Height of a capital above the baseline, as a share of the letter size. */
const CAPITALS = 0.71;

interface Font {
  name: string;
  /** Size of the letters, and room between them, in pixels. */
  size: number;
  track: number;
  look: LetterLook;
}

function font({ name, size, track, look }: Font): Recipe[] {
  const widthOf = (sign: string) => glyphs(ACCENTED[sign] ?? sign, { size }).width;
  const w = Math.ceil(Math.max(...[...CHARACTERS].map(widthOf)) + 0.3 * size);
  const h = Math.ceil(1.5 * size);
  const draw = (sign: string): Draw =>
    drawing(w, h, (paper) => {
      const { shapes, width } = glyphs(ACCENTED[sign] ?? sign, { size });
      letters(paper, [moved(shapes[0]!, -width / 2, 0)], w / 2, (h + CAPITALS * size) / 2, look);
    });
  const table = () => {
    const widths = [...CHARACTERS].map((sign) => [sign, Math.round(widthOf(sign) + track)]);
    return `${JSON.stringify({ w, h, characters: CHARACTERS, widths: Object.fromEntries([[' ', Math.round(0.26 * size)], ...widths]) })}\n`;
  };
  return [
    grid({ file: `images/${name}.webp`, quality: 82, w, h, columns: 10, frames: [...CHARACTERS].map(draw) }),
    data(`tables/${name}.json`, table),
  ];
}

export default [
  // The game shows these fonts at half their size.
  ...font({
    name: 'bigtext',
    size: 60,
    track: 5,
    look: { face: ['#FFFFFF', '#FFF0CF'], body: [INK, INK], depth: [0, 3.5], inkWidth: 5, edge: 3.5, shadow: 0 },
  }),
  ...font({
    name: 'bigtextdark',
    size: 48,
    track: 2,
    look: {
      face: ['#4A3F86', '#352C6B'],
      body: ['#FFFFFF', '#FFFFFF'],
      depth: [0, 2],
      inkWidth: 0,
      edge: 2,
      shadow: 0,
      shine: 0,
    },
  }),
  ...font({
    name: 'titletext',
    size: 108,
    track: 7,
    look: { ...MESSAGE.gold, depth: [0, 12], inkWidth: 8, keyWidth: 4, shadow: 0 },
  }),
] satisfies Recipe[];
