import { bulge, circle, glyphs, INK, letters, type Paper, slant } from '../../../../art/ui/index.ts';
import { ball as drawBall, football, trophy } from '../../../../art/world/index.ts';

const BUILD = { keyWidth: 3.4, inkWidth: 5, edge: 5 } as const;

/** The title PENALTY CUP, 430 × 160 units large, with a flying ball and a trophy. */
export function title(paper: Paper): void {
  const k = paper.k;
  const above = glyphs('PENALTY', { size: 84, track: 3, warp: bulge(0.16) });
  letters(paper, above.shapes, 212 - above.width / 2, 78, {
    ...BUILD,
    depth: [0, 9],
    face: ['#FFF7DC', '#FFD23F', '#FF9A1F'],
    body: ['#C2410C', '#7A1F10'],
  });
  const below = glyphs('CUP', { size: 78, track: 4, warp: slant(0.05) });
  letters(paper, below.shapes, 128, 146, {
    ...BUILD,
    depth: [0, 8],
    face: ['#FFE3DA', '#FF6A4D', '#D92B3C'],
    body: ['#7E1330', '#3D0C2B'],
  });
  const cup = trophy(Math.round(92 * k), Math.round(102 * k), { metal: 'gold' });
  const c = paper.at();
  c.drawImage(cup, 288, 70, 92, 102);
  const ball = drawBall(football(), Math.round(62 * k));
  const g = paper.at([90, 116]);
  for (let i = 3; i > 0; i--) {
    g.fillStyle = `rgba(255,255,255,${0.12 * (4 - i)})`;
    g.fill(circle(-14 * i, 5 * i, 26 - 3 * i));
  }
  g.fillStyle = INK;
  g.fill(circle(0, 1, 34));
  g.drawImage(ball, -31, -31, 62, 62);
}
