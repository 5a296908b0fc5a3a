import { glyphs, letters, MATERIAL, type Paper } from '../../../../art/ui/index.ts';
import { ballIn } from './ball-picture.ts';
import { pin } from './pin-picture.ts';

/**
 * The title, 440 × 200 units large, drawn from its upper left corner: a ball replaces the O, and two pins stand behind.
 */
export function title(paper: Paper): void {
  pin(paper, [302, 106, 0.94, -0.22]);
  pin(paper, [338, 106, 1, 0.26]);
  const line = glyphs('BOWLING', {
    size: 92,
    track: 5,
    warp: (width) => (x, y) => {
      const u = x / width - 0.5;
      return [x, y * (1.1 - 0.3 * u) + 18 * u * u - x * 0.035];
    },
  });
  const x = (440 - line.width) / 2;
  const y = 172;
  const [left, top, right, bottom] = line.shapes[1]!.getBounds();
  letters(
    paper,
    line.shapes.filter((_, i) => i !== 1),
    x,
    y,
    {
      keyWidth: 3,
      inkWidth: 4.8,
      edge: 5.4,
      depth: [0, 10],
      face: ['#FFFBD6', '#FFD23C', '#FF8A2A'],
      to: '#E0601A',
      body: ['#7A3FD0', '#2F1E80'],
      material: MATERIAL.satin,
    },
  );
  ballIn(paper, x + (left + right) / 2, y + (top + bottom) / 2 + 1, (bottom - top) * 0.475, 'ocean');
}
