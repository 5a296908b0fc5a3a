import { type Canvas, type Context, newCanvas } from '../../base/canvas.ts';

interface ShadowOptions {
  /**
   * Height of the ball above the ground, in ball diameters. The higher it is, the larger, paler and farther away is its
   * shadow.
   */
  height?: number;
  /** Height of the shadow as a share of its width: 1 from straight above, less from the side. */
  flat?: number;
  strength?: number;
}

/** Draws the shadow of a ball. The centre of the ball is at x, and it touches the ground at y. */
export function drawBallShadow(
  g: Context,
  x: number,
  y: number,
  size: number,
  { height = 0, flat = 0.42, strength = 0.5 }: ShadowOptions = {},
): void {
  const r = size / 2;
  const grown = 1 + height * 0.5;
  g.save();
  g.translate(x + (height + 0.28) * size * 0.62, y + (height * 0.12 - 0.02) * size);
  g.transform(1, 0, -0.35, 1, 0, 0);
  g.scale(1.12 * grown, flat * grown);
  const soft = g.createRadialGradient(0, 0, r * 0.25, 0, 0, r * 1.12);
  soft.addColorStop(0, `rgba(8,14,46,${strength / grown})`);
  soft.addColorStop(0.55, `rgba(8,14,46,${(strength * 0.72) / grown})`);
  soft.addColorStop(1, 'rgba(8,14,46,0)');
  g.fillStyle = soft;
  g.fillRect(-r * 1.3, -r * 1.3, r * 2.6, r * 2.6);
  g.restore();
  if (height >= 0.4) return;
  g.save();
  g.translate(x, y);
  g.scale(1, flat);
  const contact = g.createRadialGradient(0, 0, 0, 0, 0, r * 0.62);
  contact.addColorStop(0, `rgba(4,8,30,${0.75 * (1 - height / 0.4)})`);
  contact.addColorStop(1, 'rgba(4,8,30,0)');
  g.fillStyle = contact;
  g.fillRect(-r, -r, size, size);
  g.restore();
}

/** A separate picture of a shadow with soft edges. It stays on the ground while the ball flies. */
export function ballShadow(w: number, h: number, strength = 0.55): Canvas {
  const [canvas, g] = newCanvas(w, h);
  g.scale(w / 2, h / 2);
  const soft = g.createRadialGradient(1, 1, 0.15, 1, 1, 1);
  soft.addColorStop(0, `rgba(8,14,46,${strength})`);
  soft.addColorStop(0.5, `rgba(8,14,46,${strength * 0.72})`);
  soft.addColorStop(1, 'rgba(8,14,46,0)');
  g.fillStyle = soft;
  g.fillRect(0, 0, 2, 2);
  return canvas;
}
