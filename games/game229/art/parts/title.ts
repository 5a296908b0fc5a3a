import type { Draw } from '../../../../art/recipe.ts';
import { arrow, drawing, glyphs, letters, target } from '../../../../art/ui/index.ts';

/**
 * The name of the game in front of a target. The game draws this picture 10 pixels left of the screen's middle, so the
 * lettering is 10 pixels right of the picture's middle. It is narrow enough for upright phones.
 */
export const titleLogo: Draw = drawing(528, 137, (paper) => {
  const middle = 274;
  target(paper, [middle, 48, 0.92]);
  arrow(paper, [middle + 34, 37, 0.56, Math.PI - 0.3], 104, false);
  const line = glyphs('ARCHERY', {
    size: 88,
    track: 3,
    warp: (width) => (x, y) => {
      const u = (x / width - 0.5) * 2;
      return [x, y * (0.86 + 0.26 * u * u) + 5 * u * u - 4];
    },
  });
  letters(paper, line.shapes, middle - line.width / 2, 116, {
    face: ['#FFF9D0', '#FFCE3A', '#F78F1E'],
    to: '#DE6A12',
    body: ['#23904F', '#0F4433'],
    key: '#FFFFFF',
    keyWidth: 3,
    inkWidth: 4,
    edge: 6,
    depth: [0, 8],
  });
});
