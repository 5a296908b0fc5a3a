import type { AtlasFrame } from '../../../../art/recipe.ts';
import { circle, drawn, glyphs, letters, type Paper, solid } from '../../../../art/ui/index.ts';

const W = 690;
const H = 140;

/** The checker in place of the letter O. */
function token(paper: Paper, x: number, y: number, r: number): void {
  solid(paper, circle(0, 0, r), {
    at: [x, y],
    fill: ['#ff8a6a', '#e63b34', '#b81f38'],
    inkWidth: 4.6,
    depth: 8,
    wall: '#6e1433',
    edge: 6,
  });
  solid(paper, circle(0, 0, r * 0.62), { at: [x, y], fill: ['#ffe9b0', '#ffc93a'], inkWidth: 0, edge: 3, shadow: 0 });
  solid(paper, circle(0, 0, r * 0.48), { at: [x, y], fill: ['#f4604a', '#cf2a3c'], inkWidth: 0, edge: 4, shadow: 0 });
}

/**
 * The game's name in a slight arc. `middle` is the x of its centre, `base` the y of its baseline at the centre, and
 * `stretch` makes the letters taller.
 */
export function wordmark(paper: Paper, middle: number, base: number, size: number, stretch = 1): void {
  const u = size / 80;
  const line = glyphs('BACKGAMMON', {
    size,
    track: u,
    warp: (width) => (x, y) => {
      const across = (x / width - 0.5) * 2;
      return [x, y * stretch * (0.92 + 0.2 * across * across) - 4 * u * across * across];
    },
  });
  const start = middle - line.width / 2;
  const o = 8;
  letters(
    paper,
    line.shapes.filter((_, i) => i !== o),
    start,
    base,
    {
      keyWidth: 3 * u,
      inkWidth: 4.6 * u,
      edge: 5 * u,
      depth: [0, 8 * u],
      face: ['#fffdf0', '#ffe9b8', '#f3bd62'],
      to: '#c07a34',
      body: ['#8a3a1c', '#4a1a12'],
    },
  );
  const [left, top, right, bottom] = line.shapes[o]!.getBounds();
  token(paper, start + (left + right) / 2, base + (top + bottom) / 2 + 5 * u, (right - left) / 2 + 5 * u);
}

export const logo: AtlasFrame = drawn(W, H, (paper) => wordmark(paper, W / 2, 116, 91, 1.32));
