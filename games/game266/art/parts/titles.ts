import { bulge, glyphs, letters, type Paper, slant } from '../../../../art/ui/index.ts';

const BUILD = { keyWidth: 3.4, inkWidth: 5, edge: 5 } as const;

/** GOALKEEPER, 520 × 104 units. */
export function goalkeeper(paper: Paper): void {
  const { shapes, width } = glyphs('GOALKEEPER', { size: 78, track: 3, warp: bulge(0.14) });
  letters(paper, shapes, 260 - width / 2, 82, {
    ...BUILD,
    depth: [0, 9],
    face: ['#FFF7DC', '#FFD23F', '#FF9A1F'],
    body: ['#C2410C', '#7A1F10'],
  });
}

/** CAREER, 270 × 84 units. */
export function career(paper: Paper): void {
  const { shapes, width } = glyphs('CAREER', { size: 62, track: 4, warp: slant(0.04) });
  letters(paper, shapes, 135 - width / 2, 64, {
    ...BUILD,
    depth: [0, 8],
    face: ['#ffffff', '#e9f4ff', '#b9dcff'],
    body: ['#1f5cc8', '#152a70'],
  });
}
