import { type Frame, frame } from '../rules/atlas.ts';
import { state } from '../rules/state.ts';
import { put, putFine } from './pictures.ts';

// Pictures and numbers over the pitch. Their places are parts of the canvas, or units of the overlay (`resolutionC`
// canvas pixels each).

type Context = CanvasRenderingContext2D;

const DOPPELPUNKT_INDEX = 10;
const signs = (ending: string): Frame[] =>
  [...'0123456789'].map((digit) => frame(`zahl${digit}${ending}`)).concat(frame(`doppelpunkt${ending}`));
const punkteZahlenKlein = signs('');
const punkteZahlenGross = signs('_gross');

/** Width and height of the overlay in its units. */
export const overlayWidth = (): number => state.WEITE / state.resolutionC;
export const overlayHeight = (): number => state.HOEHE / state.resolutionC;

/**
 * `x` and `y` are parts of the canvas, from 0 to 1. With `alignment` −1, `x` is the left edge of the picture, otherwise
 * its middle.
 */
export function drawOverlay(
  context: Context,
  picture: Frame,
  x: number,
  y: number,
  scale: number,
  alignment = 0,
  scaleX = scale,
  scaleY = scale,
): void {
  const w = picture.w * scaleX * state.resolutionC;
  const h = picture.h * scaleY * state.resolutionC;
  put(context, picture, x * state.WEITE - (alignment === -1 ? 0 : w / 2), y * state.HOEHE - h / 2, w, h);
}

export function drawAtUnits(context: Context, picture: Frame, x: number, y: number, scale: number): void {
  const k = state.resolutionC;
  put(context, picture, x * k, y * k, picture.w * scale * k, picture.h * scale * k);
}

/** Draws the filled part of a bar, which is the left part of its picture. */
export function renderBalken(
  context: Context,
  picture: Frame,
  [x, y, scale]: readonly [x: number, y: number, scale: number],
): void {
  const part = Math.trunc(picture.w * state.powerProzent);
  if (part <= 0) return;
  const k = state.resolutionC;
  put(context, { ...picture, w: part }, Math.trunc(x * k), Math.trunc(y * k), part * scale * k, picture.h * scale * k);
}

/** Draws a picture of the fine sheet. Its middle is at `x`, `y`. All values are in units. */
export function drawFinePicture(context: Context, name: string, x: number, y: number, w: number, h: number): void {
  const k = state.resolutionC;
  putFine(context, name, (x - w / 2) * k, (y - h / 2) * k, w * k, h * k);
}

const digitsOf = (value: number, text?: string): string => text ?? String(Math.max(0, Math.trunc(value)));

/** Large numbers have their own pictures. These are twice as large, so they are drawn at half the scale. */
const signsFor = (scale: number): [list: readonly Frame[], scale: number] =>
  scale > 0.5 ? [punkteZahlenGross, scale / 2] : [punkteZahlenKlein, scale];

const signOf = (list: readonly Frame[], sign: string): Frame =>
  list[sign === ':' ? DOPPELPUNKT_INDEX : Number(sign)] ?? list[0]!;

/**
 * Draws a number, or a text of digits and colons. From left to right, its first digit has its middle at `x`. Otherwise
 * the last digit ends half a digit before `x`.
 */
export function drawNumber(
  context: Context,
  value: number,
  [x, y, size, leftToRight]: readonly [x: number, y: number, scale: number, leftToRight: boolean],
  text?: string,
): void {
  const [list, scale] = signsFor(size);
  const [zero] = list;
  const top = y * overlayHeight() - (zero!.h * scale) / 2;
  let at = x * overlayWidth() - (zero!.w * scale) / 2;
  const chars = [...digitsOf(value, text)];
  for (const char of leftToRight ? chars : chars.reverse()) {
    const picture = signOf(list, char);
    if (!leftToRight) at -= picture.w * scale;
    drawAtUnits(context, picture, at, top, scale);
    if (leftToRight) at += picture.w * scale;
  }
}

/** Draws a number with its middle at `x`. If it is wider than `room` units, it gets smaller. */
export function drawNumberCentred(
  context: Context,
  value: number,
  x: number,
  y: number,
  size: number,
  { text, room = Number.POSITIVE_INFINITY }: { text?: string; room?: number } = {},
): void {
  const [list, scale] = signsFor(size);
  const wide = [...digitsOf(value, text)].reduce((sum, char) => sum + signOf(list, char).w * scale, 0);
  const fit = Math.min(1, room / wide);
  // Keep the same set of digits at the smaller size, because the other set looks different.
  const shown = size > 0.5 ? Math.max(0.5001, size * fit) : size * fit;
  const real = (wide * shown) / size;
  const half = (list[0]!.w * scale * shown) / size / 2;
  drawNumber(context, value, [(x - real / 2 + half) / overlayWidth(), y / overlayHeight(), shown, true], text);
}
