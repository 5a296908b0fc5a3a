import type { Canvas } from '@napi-rs/canvas';
import { type Context, inkBox, newCanvas, shrinkTo } from '../base/canvas.ts';
import type { Draw } from '../recipe.ts';
import type { Box } from './path.ts';

/** The position of a drawing: its origin, its scale, and its clockwise rotation in radians. */
export type Place = [x: number, y: number, scale?: number, turn?: number];

/** Pictures are drawn this many times larger and then scaled down. This makes their edges smooth. */
const FINE = 3;
/** Smallest height of letters, in pixels, for pictures that are shown enlarged. */
const SMALLEST = 20;
let enlarging = false;

/**
 * A picture for the canvas games, which phones show enlarged. Outlines are 1.5 times as thick, fine texture is left
 * out, and letters of less than 20 pixels throw an error. `draw` must not return a promise: wait for its data before
 * you call `enlarged`.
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

/**
 * A canvas with units of `k` pixels. `left` and `top` are the position of its upper left corner, in pixels from the
 * origin.
 */
export class Paper {
  readonly canvas: Canvas;
  readonly context: Context;
  /** Whether the picture is shown enlarged. Then outlines are thicker, and fine texture is left out. */
  readonly bold = enlarging;
  /** Smallest height of letters, in units. 0 allows any height. */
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

  /** Returns the width of an outline: `width`, or more in a picture that is shown enlarged. */
  inked(width: number): number {
    return this.bold ? width * 1.5 : width;
  }

  checkLetters(text: string, size: number): void {
    if (size < this.smallest) throw new Error(`"${text}" is too small for a picture that is shown enlarged`);
  }

  /** Returns the context, moved, scaled and turned to a place. */
  at([x, y, scale = 1, turn = 0]: Place = [0, 0]): Context {
    const { context, k } = this;
    context.setTransform(k, 0, 0, k, x * k - this.left, y * k - this.top);
    if (turn) context.rotate(turn);
    if (scale !== 1) context.scale(scale, scale);
    context.lineJoin = 'round';
    return context;
  }

  /**
   * Converts a box at a place from units to pixels. If the place is turned, the result is the smallest upright box
   * around it.
   */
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

  /** A new empty layer over a box, given in pixels. It is as small as possible, because large layers are slow. */
  layer([l, t, r, b]: Box, margin = 3): Paper {
    const left = Math.max(this.left, Math.floor(l - margin));
    const top = Math.max(this.top, Math.floor(t - margin));
    const right = Math.min(this.left + this.canvas.width, Math.ceil(r + margin));
    const bottom = Math.min(this.top + this.canvas.height, Math.ceil(b + margin));
    const part = new Paper(this.k, right - left, bottom - top, left, top);
    part.smallest = this.smallest;
    return part;
  }

  /** Draws a layer at its position. */
  put(layer: Paper, alpha = 1): void {
    this.context.setTransform(1, 0, 0, 1, 0, 0);
    this.context.globalAlpha = alpha;
    this.context.drawImage(layer.canvas, layer.left - this.left, layer.top - this.top);
    this.context.globalAlpha = 1;
  }

  /**
   * Draws `paint` on an area of this size, from its upper left corner. The area is scaled, and its middle is at x, y.
   */
  inset(paint: (paper: Paper) => void, size: { w: number; h: number }, x: number, y: number, scale: number): void {
    const k = this.k * scale;
    const part = new Paper(k, size.w * k, size.h * k);
    part.smallest = this.smallest / scale;
    paint(part);
    this.putCanvas(part.canvas, x, y);
  }

  /** Draws a finished canvas with its middle at x, y, without scaling it. */
  putCanvas(canvas: Canvas, x: number, y: number): void {
    this.context.setTransform(1, 0, 0, 1, 0, 0);
    this.context.drawImage(
      canvas,
      Math.round(x * this.k - this.left - canvas.width / 2),
      Math.round(y * this.k - this.top - canvas.height / 2),
    );
  }
}

/**
 * Draws a picture of w × h pixels, with units of `unit` pixels. `left` and `top` are its upper left corner, in units.
 */
export function pictureOf(w: number, h: number, paint: (paper: Paper) => void, unit = 1, left = 0, top = 0): Canvas {
  const k = unit * FINE;
  const paper = new Paper(k, w * FINE, h * FINE, left * k, top * k);
  if (paper.bold) paper.smallest = SMALLEST / unit;
  paint(paper);
  return shrinkTo(paper.canvas, w, h);
}

/** A picture of w × h pixels, drawn from the upper left corner in units of `unit` pixels. */
export const drawing =
  (w: number, h: number, paint: (paper: Paper) => void, unit = 1): Draw =>
  () =>
    pictureOf(w, h, paint, unit);

/**
 * A picture of w × h pixels with the drawing of `paint` in its middle, as large as the picture allows. `paint` draws
 * around the origin in any units, within `room`.
 */
export const fitted =
  (w: number, h: number, paint: (paper: Paper) => void, room: Box = [-160, -160, 160, 160]): Draw =>
  () => {
    const [l, t, r, b] = paintedBox(paint, room);
    // One pixel on each side stays free for soft edges.
    const unit = Math.min((w - 2) / (r - l), (h - 2) / (b - t));
    return pictureOf(w, h, paint, unit, (l + r - w / unit) / 2, (t + b - h / unit) / 2);
  };

/** The box that a drawing covers, in its own units. It is measured on a small test drawing. */
function paintedBox(paint: (paper: Paper) => void, room: Box): Box {
  const [l, t, r, b] = room;
  const k = Math.min(1, 400 / Math.max(r - l, b - t));
  const paper = new Paper(k, (r - l) * k, (b - t) * k, l * k, t * k);
  paint(paper);
  const box = inkBox(paper.canvas, 5) ?? [0, 0, 1, 1];
  return [l + box[0] / k, t + box[1] / k, l + box[2] / k, t + box[3] / k];
}

/** A gradient of evenly spaced colours, from `y0` down to `y1`. With `x0` and `x1` it is slanted. */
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

/** A plain colour, or a gradient from the top to the bottom of a box. */
export const fillFor = (context: Context, fill: string | readonly string[], box: Box) =>
  typeof fill === 'string' ? fill : shaded(context, box[1], box[3], fill);
