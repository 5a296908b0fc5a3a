import { fitSafe, type View } from '../../platform/fit.ts';
import { globals, liveScreens, settings } from './globals.ts';

/** The window is filled as far as the margins of the canvas allow; what lies inside them is always seen. */
export function fitCanvas(width: number, height: number): View {
  const { CANVAS_WIDTH, CANVAS_HEIGHT, EDGEBOARD_X, EDGEBOARD_Y, CROPPED_X = EDGEBOARD_X } = settings();
  return fitSafe(width, height, CANVAS_WIDTH, CANVAS_HEIGHT, CROPPED_X, EDGEBOARD_Y);
}

/** Fits the canvas into the window anew. */
export function sizeHandler(): void {
  globals.s_oMain?.display?.resize();
}

/** The edges of what the window shows, in the canvas' units: beyond the canvas on tall phones and in wide windows. */
interface Seen {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

let view: View | undefined;

export function seenArea(): Seen {
  const { CANVAS_WIDTH: w, CANVAS_HEIGHT: h } = settings();
  const { x, y, w: width, h: height } = view?.seen ?? { x: 0, y: 0, w, h };
  return { left: x, top: y, right: x + width, bottom: y + height };
}

/** The same as if so much of the canvas was hidden at each side, and at top and bottom: the page can have it so. */
export function seenWithin(offsetX: number, offsetY: number): Seen {
  const { left, top, right, bottom } = seenArea();
  // What is seen beyond the canvas stays: there, nothing is hidden.
  const x = offsetX - Math.max(0, left);
  const y = offsetY - Math.max(0, top);
  return { left: left + x, top: top + y, right: right - x, bottom: bottom - y };
}

/** In pixels of the page. */
const THUMB = 44;
const LARGEST = 1.6;

/**
 * How many times as large as drawn a button of such a height has to be, so that a thumb hits it. Only upright windows, which
 * make all small, have room for more.
 */
export function sizeForThumb(height: number): number {
  const { left, top, right, bottom } = seenArea();
  if (right - left >= bottom - top) return 1;
  return Math.max(1, Math.min(LARGEST, (THUMB * globals.s_fInverseScaling) / height));
}

/** Of the window's width, for a panel that is enlarged. */
const PANEL = 0.94;

/** The same for a panel of such a width: upright windows make those of a lying canvas small, and have room for more. */
export function sizeForPanel(width: number): number {
  const { CANVAS_WIDTH, CANVAS_HEIGHT } = settings();
  const { left, top, right, bottom } = seenArea();
  if (CANVAS_HEIGHT >= CANVAS_WIDTH || right - left >= bottom - top) return 1;
  return Math.max(1, Math.min(LARGEST, (PANEL * (right - left)) / width));
}

/** Tells all that is shown what can be seen of the canvas now. */
export function applyView(now: View): void {
  view = now;
  const { scale, left, top, seen } = now;
  const { CANVAS_WIDTH, CANVAS_HEIGHT } = settings();
  globals.s_iOffsetX = Math.max(0, seen.x);
  globals.s_iOffsetY = Math.max(0, seen.y);
  globals.s_iCanvasResizeWidth = CANVAS_WIDTH * scale;
  globals.s_iCanvasResizeHeight = CANVAS_HEIGHT * scale;
  globals.s_iCanvasOffsetWidth = left;
  globals.s_iCanvasOffsetHeight = top;
  globals.s_fInverseScaling = 1 / scale;
  for (const screen of liveScreens) screen.refreshButtonPos?.(globals.s_iOffsetX, globals.s_iOffsetY);
}
