import { glyphs, INK, letters, type Paper, slant } from '../../../../art/ui/index.ts';
import { ball, basketball } from '../../../../art/world/index.ts';

const LOOK = { keyWidth: 3, inkWidth: 4.6, edge: 5 } as const;
const GREEN = { face: ['#F6FFD0', '#A8EC45', '#4FB83A'], body: ['#1C7A3C', '#0F4433'] } as const;
const GOLDEN = { face: ['#FFFDE0', '#FFD23F', '#F78F1E'], body: ['#7A3FE0', '#34207E'] } as const;

/** Draws a ball with a dark rim. */
function putBall(paper: Paper, x: number, y: number, radius: number): void {
  const picture = ball(basketball(), Math.round(2 * radius * paper.k), { fine: 2 });
  const c = paper.at();
  c.fillStyle = INK;
  c.beginPath();
  c.arc(x, y + 4, radius + 4, 0, 7);
  c.arc(x, y, radius + 4, 0, 7);
  c.fill();
  c.drawImage(picture, x - radius, y - radius, 2 * radius, 2 * radius);
}

/** The title CREATURE HOOPS, 392 × 150 units large. Balls replace both letters O. */
export function hoopsTitle(paper: Paper, x: number, y: number): void {
  const small = glyphs('CREATURE', { size: 46, track: 2, warp: slant(0.12) });
  letters(paper, small.shapes, x - small.width / 2 - 24, y + 44, { ...LOOK, depth: [0, 6], keyWidth: 2.2, ...GREEN });
  const line = glyphs('HOOPS', { size: 92, track: 5, warp: slant(0.12) });
  const start = x - line.width / 2;
  const solid = [0, 3, 4].map((i) => line.shapes[i]!);
  letters(paper, solid, start, y + 118, { ...LOOK, depth: [0, 8], ...GOLDEN });
  for (const i of [1, 2]) {
    const [l, t, r, b] = line.shapes[i]!.getBounds();
    putBall(paper, start + (l + r) / 2, y + 118 + (t + b) / 2, 33);
  }
}

/** The same title as a logo, 162 × 168 units large. */
export function logo(paper: Paper): void {
  putBall(paper, 81, 72, 58);
  const small = glyphs('CREATURE', { size: 32, track: 1, warp: slant(0.1) });
  letters(paper, small.shapes, 81 - small.width / 2, 104, {
    ...LOOK,
    keyWidth: 2,
    inkWidth: 4,
    depth: [0, 4],
    ...GREEN,
  });
  const large = glyphs('HOOPS', { size: 43, track: 1, warp: slant(0.1) });
  letters(paper, large.shapes, 81 - large.width / 2 - 3, 146, { ...LOOK, depth: [0, 5], ...GOLDEN });
}
