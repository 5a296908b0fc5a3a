import { type Canvas, newCanvas, shrinkTo } from '../../../../art/base/canvas.ts';
import { rgba } from '../../../../art/base/colour.ts';
import { circle, cut, ellipse } from '../../../../art/ui/index.ts';

/** Light and shade for a ball of this size. They lie over its rotating picture and don't rotate. */
export function gleam(w: number, h: number): Canvas {
  const k = 3;
  const [canvas, context] = newCanvas(w * k, h * k);
  const [x, y, r] = [w / 2, h / 2, w / 2];
  const ball = circle(x, y, r);
  context.scale(k, k);
  context.clip(ball);
  const shade = context.createRadialGradient(x - r * 0.34, y - r * 0.42, r * 0.5, x - r * 0.2, y - r * 0.24, r * 1.32);
  for (const [at, alpha] of [
    [0, 0],
    [0.45, 0.16],
    [0.8, 0.5],
    [1, 0.62],
  ] as const)
    shade.addColorStop(at, rgba('#0b1040', alpha));
  context.fillStyle = shade;
  context.fill(ball);
  // Green light that the grass reflects from below.
  context.filter = `blur(${r * 0.045 * k}px)`;
  context.fillStyle = rgba('#b6f08a', 0.24);
  context.fill(cut(circle(x, y, r * 0.96), circle(x - r * 0.1, y - r * 0.17, r * 0.95)));
  context.translate(x, y);
  context.rotate(-0.76);
  context.translate(0, -r * 0.75);
  context.filter = `blur(${r * 0.02 * k}px)`;
  context.fillStyle = rgba('#ffffff', 0.82);
  context.fill(ellipse(0, 0, r * 0.25, r * 0.085));
  context.fill(circle(r * 0.38, r * 0.07, r * 0.045));
  return shrinkTo(canvas, w, h);
}
