import type { Context } from '../base/canvas.ts';
import type { Face } from '../base/fonts.ts';
import type { Draw } from '../recipe.ts';
import { hollow } from './hollow.ts';
import { type LetterLook, letters } from './letter.ts';
import { INK } from './palette.ts';
import { drawing, type Paper, shaded } from './paper.ts';
import { boundsOf, grow, moved, newPath, type Path, polygon, roundRect, shrink } from './path.ts';
import { solid } from './solid.ts';
import { glyphs } from './text.ts';

// Digits for scoreboards. Each stands in the middle of a cell, so that numbers don't dance when they change.

/** The shape of one sign with its middle at the origin (commas and full stops stay on the baseline). */
function centred(sign: string, size: number, font: Face, tall: number): Path {
  const [shape] = glyphs(sign, { size, font }).shapes;
  const [left, , right] = boundsOf([shape]);
  return moved(shape, -(left + right) / 2, size * 0.355 * tall, 1, 0, tall);
}

const SIGNS = '0123456789';

/** Width of the widest sign, as a share of the size. */
const widest = (signs: string, font: Face) =>
  Math.max(
    ...glyphs(signs, { size: 1, font }).shapes.map((shape) => {
      const [left, , right] = shape.getBounds();
      return right - left;
    }),
  );

/** Golden counter digits: one frame per sign, each w × h pixels, as large as the widest of them fits; `tall` stretches them. */
export function digitFrames(
  w: number,
  h: number,
  look: LetterLook & { signs?: string; size?: number; font?: Face; tall?: number } = {},
): Draw[] {
  const { signs = SIGNS, font = 'Lilita One', tall = 1 } = look;
  const { size = Math.min((h - 2) / (0.71 * tall + 0.21), (w - 2) / (widest(signs, font) + 0.12)) } = look;
  const u = size / 50;
  return [...signs].map((sign) =>
    drawing(w, h, (paper) => {
      if (sign === ' ') return;
      letters(paper, [centred(sign, size, font, tall)], w / 2, h / 2 - 1.2 * u, {
        face: ['#FFFBD6', '#FFCE3A', '#F78F1E'],
        body: ['#B4500F', '#7A2E10'],
        depth: [0, 3 * u],
        inkWidth: 2.8 * u,
        edge: 3.6 * u,
        shadow: 0,
        ...look,
      });
    }),
  );
}

/** One card of a flip board, its middle at x, y. */
export function flipDigit(
  paper: Paper,
  sign: string,
  x: number,
  y: number,
  w = 38,
  h = 52,
  fill: readonly string[] = ['#4A4F86', '#2B2F5E'],
): void {
  const halves = (context: Context) => {
    const gradient = context.createLinearGradient(0, -h / 2, 0, h / 2);
    gradient.addColorStop(0, 'rgba(255,255,255,.10)');
    gradient.addColorStop(0.49, 'rgba(0,0,20,.16)');
    gradient.addColorStop(0.5, 'rgba(255,255,255,.16)');
    gradient.addColorStop(1, 'rgba(0,0,20,.05)');
    context.fillStyle = gradient;
    context.fillRect(-w, -h, 2 * w, 2 * h);
  };
  solid(paper, roundRect(-w / 2, -h / 2, w, h, 6), {
    at: [x, y],
    fill,
    inkWidth: 2.6,
    depth: 3.4,
    wall: '#14163C',
    edge: 3.4,
    high: 0.7,
    paint: halves,
  });
  const [shape] = glyphs(sign, { size: h * 1.06, font: 'Saira Condensed' }).shapes;
  const [left, top, right, bottom] = shape.getBounds();
  const digit = paper.at([x - (left + right) / 2, y - (top + bottom) / 2]);
  digit.fillStyle = 'rgba(5,6,30,.55)';
  digit.fill(moved(shape, 0.4, 1.6));
  digit.fillStyle = shaded(digit, top, bottom, ['#FFFFFF', '#FFF6DF', '#F3DDAE']);
  digit.fill(shape);

  // The gap between the halves, and their two hinges.
  const context = paper.at([x, y]);
  const block = (colour: string, path: Path) => {
    context.fillStyle = colour;
    context.fill(path);
  };
  block('rgba(8,9,36,.85)', roundRect(-w / 2, -0.9, w, 1.8, 0));
  block('rgba(255,255,255,.22)', roundRect(-w / 2, 0.9, w, 0.8, 0));
  for (const side of [-1, 1]) {
    const hinge = side * (w / 2 - 1.4);
    block('#14163C', roundRect(hinge - 2, -4.5, 4, 9, 1.6));
    block('#9AA0F4', roundRect(hinge - 1.1, -3.6, 2.2, 3, 1));
  }
}

/** The dark glass behind lamp digits. */
export function lampBoard(paper: Paper, x: number, y: number, w: number, h: number): void {
  const context = paper.at();
  context.fillStyle = INK;
  context.fill(roundRect(x, y, w, h, 12));
  hollow(paper, roundRect(x + 3, y + 3, w - 6, h - 6, 9), {
    fill: ['#191A3A', '#23254E'],
    shade: '#000000',
    strength: 0.9,
    deep: 4,
    lip: '#6F76D8',
  });
}

// Which of the seven lamps burn: a above, then clockwise, g in the middle.
const LIT = ['abcdef', 'bc', 'abged', 'abgcd', 'fgbc', 'afgcd', 'afgedc', 'abc', 'abcdefg', 'abcdfg'];

/** A digit of seven lamps, its middle at x, y. */
export function lampDigit(
  paper: Paper,
  sign: string,
  x: number,
  y: number,
  h = 52,
  on = '#FF5A3C',
  core = '#FFD9B0',
): void {
  const unit = (h / 52) * 1.12;
  const thick = 6.4 * unit;
  const across = 23 * unit;
  const up = 20.5 * unit;
  const lamp = (length: number) => {
    const end = length / 2 - 1.2;
    const t = thick / 2;
    return grow(
      polygon([
        [-end, 0],
        [-end + t, -t],
        [end - t, -t],
        [end, 0],
        [end - t, t],
        [-end + t, t],
      ]),
      0.5,
    );
  };
  const flat = lamp(across);
  const upright = lamp(up);
  const places: Record<string, [Path, number, number]> = {
    a: [flat, 0, -up],
    b: [upright, across / 2, -up / 2],
    c: [upright, across / 2, up / 2],
    d: [flat, 0, up],
    e: [upright, -across / 2, up / 2],
    f: [upright, -across / 2, -up / 2],
    g: [flat, 0, 0],
  };
  const lit = newPath();
  const dark = newPath();
  for (const [name, [shape, dx, dy]] of Object.entries(places)) {
    const turn = shape === upright ? Math.PI / 2 + 0.09 : 0;
    (LIT[Number(sign)]?.includes(name) ? lit : dark).addPath(moved(shape, dx - dy * 0.09, dy, 1, turn));
  }
  const { k } = paper;
  const context = paper.at([x, y]);
  context.fillStyle = 'rgba(255,110,90,.10)';
  context.fill(dark);
  context.save();
  context.fillStyle = on;
  context.globalAlpha = 0.9;
  context.filter = `blur(${3.2 * k}px)`;
  context.fill(lit);
  context.restore();
  context.fill(lit);
  context.save();
  context.fillStyle = core;
  context.filter = `blur(${0.7 * k}px)`;
  context.fill(shrink(lit, 1.4));
  context.restore();
}
