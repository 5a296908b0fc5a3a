import { bulge, glyphs, letters, type Paper, slant } from '../../../../art/ui/index.ts';

const BUILD = { keyWidth: 3.4, inkWidth: 5, edge: 5 } as const;

/** The title PENALTY LEAGUE, 420 × 172 units large. */
export function title(paper: Paper): void {
  const above = glyphs('PENALTY', { size: 78, track: 3, warp: slant(0.05) });
  letters(paper, above.shapes, 210 - above.width / 2, 76, {
    ...BUILD,
    depth: [0, 8],
    face: ['#ffffff', '#e6f4ff', '#a9d4ff'],
    body: ['#1f5cc8', '#152a70'],
  });
  const below = glyphs('LEAGUE', { size: 88, track: 4, warp: bulge(-0.12) });
  letters(paper, below.shapes, 210 - below.width / 2, 152, {
    ...BUILD,
    depth: [0, 9],
    face: ['#F4FFD0', '#A9E04A', '#4FB23A'],
    body: ['#1C7A3C', '#0F4433'],
  });
}
