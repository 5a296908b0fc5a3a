import { capsule, circle, ellipse, glyphs, letters, type Paper, solid, stroke } from '../ui/index.ts';
import { newPath } from '../ui/path.ts';

/**
 * The logo of the studio that makes the cup games, 250 × 76 units: a vegetable marrow that smiles, and the studio's
 * name.
 */
export function studioLogo(paper: Paper): void {
  capsule(paper, [4, 20, 242, 46]);
  solid(paper, ellipse(0, 0, 27, 15), {
    at: [38, 32, 1, -0.35],
    fill: ['#C9F27A', '#6CC644', '#2F8F3A'],
    inkWidth: 3.4,
    edge: 8,
    paint(c) {
      c.fillStyle = 'rgba(255,255,220,.55)';
      for (const y of [-7, 0, 7])
        c.fill(stroke(newPath(`M-26 ${y * 0.3} C-12 ${y * 1.5} 12 ${y * 1.5} 26 ${y * 0.3}`), 2));
    },
  });
  const c = paper.at([38, 32]);
  c.fillStyle = '#1A1D42';
  for (const x of [-5, 8]) c.fill(circle(x, -3 - x * 0.3, 2.6));
  c.fill(stroke(newPath('M-5 5 C-1 9 6 7 9 1'), 2.2));
  const name = glyphs('MARROWFIELD', { size: 23, track: 0.6 });
  letters(paper, name.shapes, 70, 51, {
    face: ['#FFFFFF', '#FFF0CF'],
    body: ['#3C3DA6', '#1A1D42'],
    depth: [0, 2.4],
    inkWidth: 3,
    edge: 2,
    shadow: 0,
  });
}
