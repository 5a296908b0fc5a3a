import { rgba } from '../base/colour.ts';
import { NUMBERED } from '../figures/kit-layers.ts';
import { cut, ellipse, newPath, type Paper, type Path } from '../ui/index.ts';

/** A team's shirt as a small icon, in a box of 100 × 100 units around the origin. */
export function shirtShape(): Path {
  const shirt = newPath(
    'M-17 -43 L17 -43 C24 -41 34 -37 39 -33 C45 -26 48 -14 50 -4 L32 3 C30 2 29 -2 28 -6 L28 38 C28 43 24 45 20 45 L-20 45 C-24 45 -28 43 -28 38 L-28 -6 C-29 -2 -30 2 -32 3 L-50 -4 C-48 -14 -45 -26 -39 -33 C-34 -37 -24 -41 -17 -43 Z',
  );
  return cut(shirt, ellipse(0, -44, 13, 8));
}

/** Paints a pattern on the shirt icon. The players' shirts have the same patterns. */
export function paintPattern(c: ReturnType<Paper['at']>, number: number, colour: string): void {
  const covers = NUMBERED[number - 1]?.shirt ?? (() => 0);
  c.fillStyle = colour;
  // The pattern is painted in small squares, fine enough for the largest shirts. Covered squares side by side are
  // filled together.
  const step = 0.25;
  for (let y = -44; y < 46; y += step) {
    let from: number | undefined;
    for (let x = -28; x <= 28; x += step) {
      const isCovered = x < 28 && covers((x + step / 2) / 28, (45 - y - step / 2) / 88) > 0;
      if (isCovered) from ??= x;
      else if (from !== undefined) {
        c.fillRect(from, y - 0.05, x - from, step + 0.1);
        from = undefined;
      }
    }
  }
}

/** The seams where the sleeves begin. */
export function paintSeams(c: ReturnType<Paper['at']>): void {
  c.strokeStyle = rgba('#0b0e33', 0.2);
  c.lineWidth = 1.6;
  c.lineCap = 'round';
  for (const side of [-1, 1]) {
    c.beginPath();
    c.moveTo(28 * side, -7);
    c.quadraticCurveTo(25 * side, -22, 30 * side, -36);
    c.stroke();
  }
}
