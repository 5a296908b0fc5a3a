import type { Context } from '../../../../art/base/canvas.ts';
import { mix, rgba } from '../../../../art/base/colour.ts';
import { smooth } from '../../../../art/base/maths.ts';
import type { Draw } from '../../../../art/recipe.ts';
import { circle, cut, drawing, ellipse, MATERIAL, type Paper, relief } from '../../../../art/ui/index.ts';

// The puck and the paddles have no outline, because they glow. They are drawn exactly as large as they are in play.

/** The light that a piece casts on the ice around it. */
function shine(context: Context, x: number, y: number, from: number, to: number, colour: string): void {
  const soft = context.createRadialGradient(x, y, from * 0.9, x, y, to);
  soft.addColorStop(0, rgba(colour, 0.6));
  soft.addColorStop(0.35, rgba(colour, 0.24));
  soft.addColorStop(1, rgba(colour, 0));
  context.fillStyle = soft;
  context.fill(circle(x, y, to));
}

/** A glowing ring in the plastic of a piece. */
function lamp(paper: Paper, x: number, y: number, r: number, width: number, colour: string): void {
  for (const [share, alpha, blur, tint] of [
    [2.6, 0.6, width * 0.9, colour],
    [1, 1, 0.3, mix(colour, '#ffffff', 0.55)],
    [0.5, 1, 0.3, '#ffffff'],
  ] as const) {
    const context = paper.at();
    context.save();
    context.filter = `blur(${blur * paper.k}px)`;
    context.strokeStyle = rgba(tint, alpha);
    context.lineWidth = width * share;
    context.stroke(circle(x, y, r));
    context.restore();
  }
}

/** Height of a paddle's surface by the distance from its edge, in pixels: a rim, a hollow and a knob. */
const mould = (r: number) => (distance: number) => {
  const d = distance / r;
  const rim = Math.sqrt(1 - (1 - Math.min(1, d / 0.13)) ** 2) * 0.11;
  const knob = smooth(0.5, 0.66, d);
  return r * (rim - 0.07 * smooth(0.16, 0.34, d) + 0.24 * knob - 0.035 * smooth(0.74, 0.95, d));
};

/** A paddle of radius `r`, seen from above. */
export const paddle = (w: number, h: number, r: number, colour: string): Draw =>
  drawing(w, h, (paper) => {
    const [x, y] = [w / 2, h / 2];
    const { k } = paper;
    const disc = circle(x, y, r);
    shine(paper.at(), x, y, r, w / 2, colour);
    const ground = paper.at();
    ground.save();
    ground.filter = `blur(${5 * k}px)`;
    ground.fillStyle = rgba('#080e2e', 0.6);
    ground.fill(circle(x + 4, y + 8, r));
    ground.restore();

    const body = paper.layer(paper.pixels([x - r, y - r, x + r, y + r]));
    const painter = body.at();
    const deep = mix(colour, '#4a0a3c', 0.42);
    const paint = painter.createRadialGradient(x, y, 0, x, y, r);
    for (const [at, tint] of [
      [0, mix(colour, '#ffffff', 0.34)],
      [0.24, mix(colour, '#ffffff', 0.16)],
      [0.36, colour],
      [0.47, deep],
      [0.62, mix(colour, deep, 0.35)],
      [0.84, colour],
      [1, mix(colour, deep, 0.5)],
    ] as const)
      paint.addColorStop(at, tint);
    painter.fillStyle = paint;
    painter.fill(disc);
    const material = { ...MATERIAL.gloss, light: 0.5, gloss: 0.75, bounce: 0.12 };
    relief(body.canvas, { profile: (d) => mould(r * k)(d), soft: 1.2 * k, to: mix(colour, '#2a0636', 0.72), material });
    // The shadow that the knob casts into the hollow.
    const shade = body.at();
    shade.globalCompositeOperation = 'source-atop';
    shade.filter = `blur(${3 * k}px)`;
    shade.strokeStyle = rgba('#2a0636', 0.4);
    shade.lineWidth = 7;
    shade.beginPath();
    shade.arc(x, y, r * 0.52, -0.5, 2.2);
    shade.stroke();
    shade.filter = `blur(${1.4 * k}px)`;
    shade.fillStyle = rgba('#ffffff', 0.75);
    shade.fill(ellipse(x - r * 0.1, y - r * 0.15, r * 0.15, r * 0.075, -0.6));
    paper.put(body);
    lamp(paper, x, y, r * 0.745, r * 0.045, colour);
  });

/** The puck rotates as it moves, so it is lit the same from all sides. `gleam` adds the light that doesn't rotate. */
export const puck = (size: number, r: number, colour: string): Draw =>
  drawing(size, size, (paper) => {
    const middle = size / 2;
    const context = paper.at();
    shine(context, middle, middle, r, middle, colour);
    const deep = mix(colour, '#145a1e', 0.72);
    const paint = context.createRadialGradient(middle, middle, 0, middle, middle, r);
    for (const [at, tint] of [
      [0, mix(colour, '#ffffff', 0.35)],
      [0.45, colour],
      [0.58, mix(colour, deep, 0.45)],
      [0.72, mix(colour, deep, 0.3)],
      [0.8, mix(colour, '#ffffff', 0.5)],
      [0.88, colour],
      [0.95, mix(colour, deep, 0.6)],
      [1, deep],
    ] as const)
      paint.addColorStop(at, tint);
    context.fillStyle = paint;
    context.fill(circle(middle, middle, r));
    lamp(paper, middle, middle, r * 0.62, r * 0.06, colour);
  });

/** One of the lights that form the trail behind the puck. */
export const trail = (size: number, colour: string): Draw =>
  drawing(size, size, (paper) => {
    const middle = size / 2;
    const context = paper.at();
    const soft = context.createRadialGradient(middle, middle, 0, middle, middle, middle);
    soft.addColorStop(0, colour);
    soft.addColorStop(0.55, rgba(colour, 0.8));
    soft.addColorStop(1, rgba(colour, 0));
    context.fillStyle = soft;
    context.fillRect(0, 0, size, size);
  });

/** Shadow and highlight of a puck. They lie over it and don't rotate, so the light always comes from one side. */
export const gleam = (size: number, r: number): Draw =>
  drawing(size, size, (paper) => {
    const middle = size / 2;
    const disc = circle(middle, middle, r);
    const context = paper.at();
    const crescent = (at: [number, number], hole: number, colour: string, blur: number) => {
      context.save();
      context.clip(disc);
      context.filter = `blur(${blur * paper.k}px)`;
      context.fillStyle = colour;
      context.fill(cut(circle(middle, middle, r + 8), circle(middle + at[0], middle + at[1], hole)));
      context.restore();
    };
    context.filter = `blur(${4 * paper.k}px)`;
    context.fillStyle = rgba('#080e2e', 0.62);
    context.fill(circle(middle + 4, middle + 8, r));
    context.filter = 'none';
    context.globalCompositeOperation = 'destination-out';
    context.fillStyle = '#000000';
    context.fill(disc);
    context.globalCompositeOperation = 'source-over';
    crescent([-4, -7], r, rgba('#1c7a2c', 0.8), 3);
    crescent([1.5, 3], r - 0.5, rgba('#ffffff', 0.8), 0.9);
    context.filter = `blur(${1.2 * paper.k}px)`;
    context.fillStyle = rgba('#ffffff', 0.8);
    context.fill(ellipse(middle - r * 0.28, middle - r * 0.36, r * 0.2, r * 0.09, -0.6));
    context.filter = 'none';
  });
