import { type Draw, data, grid, type Recipe } from '../../../art/recipe.ts';
import { boundsOf, drawing, glyphs, type LetterLook, letters, moved } from '../../../art/ui/index.ts';

// Bitmap fonts: pictures of all characters, and a table of their sizes for the game.

const ALL = `ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789.,:;-+=~%!?&$(){}[]\\\\/<>^*@#"'|`;

const LOOKS = {
  gold: { face: ['#FFFBD6', '#FFCE3A', '#F78F1E'], body: ['#B4500F', '#7A2E10'] },
  white: { face: ['#ffffff', '#f1f4ff', '#cfdaf6'], body: ['#2b3f8e', '#1a255e'] },
} as const satisfies Record<string, LetterLook>;

interface Font {
  /** Size of the letters, and of the cell around each of them. */
  size: number;
  cell: number;
  characters?: string;
  look: LetterLook;
}

function shapeOf(sign: string, size: number) {
  const [shape] = glyphs(sign, { size }).shapes;
  if (!shape) return { width: size / 3 };
  const [left, , right] = boundsOf([shape]);
  return { shape: moved(shape, -(left + right) / 2, 0), width: right - left };
}

function font(name: string, { size, cell, characters = ALL, look }: Font): Recipe[] {
  const u = size / 50;
  const letter =
    (sign: string): Draw =>
    () =>
      drawing(cell, cell, (paper) => {
        const { shape } = shapeOf(sign, size);
        if (!shape) return;
        const build = { depth: [0, 3 * u], inkWidth: 2.8 * u, edge: 3.2 * u, shadow: 0 } satisfies LetterLook;
        letters(paper, [shape], cell / 2, cell / 2 + size * 0.34, { ...build, ...look });
      })();
  const widths = () =>
    Object.fromEntries([
      [' ', Math.round(size * 0.3)],
      ...[...characters].map((sign) => [sign, Math.round(shapeOf(sign, size).width + 3.4 * u)]),
    ]);
  return [
    grid({
      file: `images/${name}.webp`,
      quality: 84,
      w: cell,
      h: cell,
      columns: 12,
      frames: [...characters].map(letter),
    }),
    data(`tables/${name}.json`, () => JSON.stringify({ w: cell, h: cell, characters, widths: widths() })),
  ];
}

export default [
  ...font('top_score_font', { size: 92, cell: 128, look: LOOKS.gold }),
  ...font('time_font', { size: 46, cell: 64, look: LOOKS.white }),
  ...font('game_score_font', { size: 200, cell: 256, characters: '0123456789:=+-/%', look: LOOKS.gold }),
] satisfies Recipe[];
