import type { Canvas } from '@napi-rs/canvas';
import { type Context, inkBox, newCanvas, shrinkTo } from '../base/canvas.ts';
import type { Draw } from '../recipe.ts';
import type { Box } from './path.ts';

/** Where a drawing goes: its origin, scale and turn in radians, clockwise. */
export type Place = [x: number, y: number, scale?: number, turn?: number];

/** Pictures are drawn this much finer and scaled down: the smooth edges come from there. */
const FINE = 3;
/** Letters in pictures that are shown enlarged have at least this many pixels. */
const SMALLEST = 20;
let enlarging = false;

/**
 * A picture for the canvas games, which phones show enlarged: ink is 1.5 times as thick, fine texture is left out, and
 * letters of less than 20 pixels are refused. For drawings that are made at once; what they wait for comes before.
 */
export const enlarged =
  (draw: Draw): Draw =>
  () => {
    enlarging = true;
    try {
      const canvas = draw();
      if (canvas instanceof Promise) throw new Error('a picture that waits for something can only be enlarged inside');
      return canvas;
    } finally {
      enlarging = false;
    }
  };

/** A canvas measured in units of `k` pixels, with its origin `left`, `top` pixels off its corner. */
export class Paper {
  readonly canvas: Canvas;
  readonly context: Context;
  /** Shown enlarged: fine texture is left out. */
  readonly bold = enlarging;
  /** Smallest letters in units; 0 where no picture is made yet. */
  smallest = 0;

  constructor(
    readonly k: number,
    /** Width and height in pixels. */
    w: number,
    h: number,
    readonly left = 0,
    readonly top = 0,
  ) {
    [this.canvas, this.context] = newCanvas(Math.max(2, w), Math.max(2, h));
  }

  /** The width of an ink contour that is usually so thick. */
  inked(width: number): number {
    return this.bold ? width * 1.5 : width;
  }

  checkLetters(text: string, size: number): void {
    if (size < this.smallest) throw new Error(`"${text}" is too small for a picture that is shown enlarged`);
  }

  /** The context, set to units around a place. */
  at([x, y, scale = 1, turn = 0]: Place = [0, 0]): Context {
    const { context, k } = this;
    context.setTransform(k, 0, 0, k, x * k - this.left, y * k - this.top);
    if (turn) context.rotate(turn);
    if (scale !== 1) context.scale(scale, scale);
    context.lineJoin = 'round';
    return context;
  }

  /** The box in units, turned with its place, as pixels of this paper's plane. */
  pixels([l, t, r, b]: Box, [x, y, scale = 1, turn = 0]: Place = [0, 0], margin = 0): Box {
    const c = Math.cos(turn) * scale;
    const s = Math.sin(turn) * scale;
    const xs: number[] = [];
    const ys: number[] = [];
    for (const u of [l - margin, r + margin])
      for (const v of [t - margin, b + margin]) {
        xs.push((x + c * u - s * v) * this.k);
        ys.push((y + s * u + c * v) * this.k);
      }
    return [Math.min(...xs), Math.min(...ys), Math.max(...xs), Math.max(...ys)];
  }

  /** An empty sheet over a box of pixels, no larger than needed: work on layers costs time by the pixel. */
  layer([l, t, r, b]: Box, margin = 3): Paper {
    const left = Math.max(this.left, Math.floor(l - margin));
    const top = Math.max(this.top, Math.floor(t - margin));
    const right = Math.min(this.left + this.canvas.width, Math.ceil(r + margin));
    const bottom = Math.min(this.top + this.canvas.height, Math.ceil(b + margin));
    const part = new Paper(this.k, right - left, bottom - top, left, top);
    part.smallest = this.smallest;
    return part;
  }

  /** Lays a layer where it belongs. */
  put(layer: Paper, alpha = 1): void {
    this.context.setTransform(1, 0, 0, 1, 0, 0);
    this.context.globalAlpha = alpha;
    this.context.drawImage(layer.canvas, layer.left - this.left, layer.top - this.top);
    this.context.globalAlpha = 1;
  }

  /** Paints what is drawn in units of its own, `size` of them from its upper left corner, with its middle at x, y. */
  inset(paint: (paper: Paper) => void, size: { w: number; h: number }, x: number, y: number, scale: number): void {
    const k = this.k * scale;
    const part = new Paper(k, size.w * k, size.h * k);
    part.smallest = this.smallest / scale;
    paint(part);
    this.putCanvas(part.canvas, x, y);
  }

  /** Lays a finished canvas with its middle at a point, keeping its pixels. */
  putCanvas(canvas: Canvas, x: number, y: number): void {
    this.context.setTransform(1, 0, 0, 1, 0, 0);
    this.context.drawImage(
      canvas,
      Math.round(x * this.k - this.left - canvas.width / 2),
      Math.round(y * this.k - this.top - canvas.height / 2),
    );
  }
}

/** Paints w × h pixels in units of `unit` pixels; `left`, `top`: where the corner lies in them. */
export function pictureOf(w: number, h: number, paint: (paper: Paper) => void, unit = 1, left = 0, top = 0): Canvas {
  const k = unit * FINE;
  const paper = new Paper(k, w * FINE, h * FINE, left * k, top * k);
  if (paper.bold) paper.smallest = SMALLEST / unit;
  paint(paper);
  return shrinkTo(paper.canvas, w, h);
}

/** A picture of w × h pixels, painted in units of `unit` pixels from its upper left corner. */
export const drawing =
  (w: number, h: number, paint: (paper: Paper) => void, unit = 1): Draw =>
  () =>
    pictureOf(w, h, paint, unit);

/**
 * A picture of w × h pixels that holds all that `paint` draws, as large as fits, in its middle. `paint` draws around
 * the origin in units of its own, within `room`.
 */
export const fitted =
  (w: number, h: number, paint: (paper: Paper) => void, room: Box = [-160, -160, 160, 160]): Draw =>
  () => {
    const [l, t, r, b] = paintedBox(paint, room);
    // One pixel stays free all round for soft edges.
    const unit = Math.min((w - 2) / (r - l), (h - 2) / (b - t));
    return pictureOf(w, h, paint, unit, (l + r - w / unit) / 2, (t + b - h / unit) / 2);
  };

/** What a drawing covers, in its own units, found by a coarse try. */
function paintedBox(paint: (paper: Paper) => void, room: Box): Box {
  const [l, t, r, b] = room;
  const k = Math.min(1, 400 / Math.max(r - l, b - t));
  const paper = new Paper(k, (r - l) * k, (b - t) * k, l * k, t * k);
  paint(paper);
  const box = inkBox(paper.canvas, 5) ?? [0, 0, 1, 1];
  return [l + box[0] / k, t + box[1] / k, l + box[2] / k, t + box[3] / k];
}

/** A gradient of evenly spaced colours, downwards between two heights unless x is given too. */
export function shaded(
  context: Context,
  y0: number,
  y1: number,
  colours: readonly string[],
  x0 = 0,
  x1 = 0,
): CanvasGradient {
  const gradient = context.createLinearGradient(x0, y0, x1, y1);
  colours.forEach((colour, i) => {
    gradient.addColorStop(colours.length > 1 ? i / (colours.length - 1) : 0, colour);
  });
  return gradient;
}

/** A plain colour, or a gradient down the height of a shape. */
export const fillFor = (context: Context, fill: string | readonly string[], box: Box) =>
  typeof fill === 'string' ? fill : shaded(context, box[1], box[3], fill);
