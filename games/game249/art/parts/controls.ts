import { circle, type Paper, polygon } from '../../../../art/ui/index.ts';

/** The ring of the joystick on the screen, 130 × 130. The match stays visible behind it. */
export function ring(paper: Paper): void {
  const r = 65;
  const c = paper.at([r, r]);
  c.fillStyle = 'rgba(26,29,66,.34)';
  c.fill(circle(0, 0, r - 2));
  c.lineWidth = 4;
  c.strokeStyle = 'rgba(255,255,255,.62)';
  c.stroke(circle(0, 0, r - 5));
  c.fillStyle = 'rgba(255,255,255,.8)';
  for (const k of [-1, 1])
    c.fill(
      polygon([
        [k * (r - 12), 0],
        [k * (r - 23), -9],
        [k * (r - 23), 9],
      ]),
    );
}
