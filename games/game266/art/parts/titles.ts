import { bulge, glyphs, letters, type Paper, slant } from '../../../../art/ui/index.ts';

const BUILD = { keyWidth: 3.4, inkWidth: 5, edge: 5 } as const;

/** The word GOALKEEPER, 520 × 104 units large. */
export function goalkeeper(paper: Paper): void {
  const { shapes, width } = glyphs('GOALKEEPER', { size: 78, track: 3, warp: bulge(0.14) });
  letters(paper, shapes, 260 - width / 2, 82, {
    ...BUILD,
    depth: [0, 9],
    face: ['#F6E6FF', '#C586FF', '#8A3FE8'],
    body: ['#4A1A9E', '#260B5C'],
  });
}

/** The word CAREER, 270 × 84 units large. */
export function career(paper: Paper): void {
  const { shapes, width } = glyphs('CAREER', { size: 62, track: 4, warp: slant(0.04) });
  letters(paper, shapes, 135 - width / 2, 60, {
    ...BUILD,
    depth: [0, 8],
    face: ['#ffffff', '#ffffff', '#e6dcff'],
    body: ['#6A35C8', '#341478'],
  });
}
