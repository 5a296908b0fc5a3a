import { fitSafe, type View } from '../../platform/fit.ts';
import { globals, liveScreens, settings } from './globals.ts';

/** Fills the window as far as the canvas can be cropped. The area inside its margins is always visible. */
export function fitCanvas(width: number, height: number): View {
  const { CANVAS_WIDTH, CANVAS_HEIGHT, EDGEBOARD_X, EDGEBOARD_Y, CROPPED_X = EDGEBOARD_X } = settings();
  return fitSafe(width, height, CANVAS_WIDTH, CANVAS_HEIGHT, CROPPED_X, EDGEBOARD_Y);
}

/** Fits the canvas into the window again. */
export function sizeHandler(): void {
  globals.s_oMain?.display?.resize();
}

/** Edges of the visible area, in canvas units. On tall phones and in wide windows they lie outside the canvas. */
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

/** The visible area if the canvas is cropped by these offsets. The page can set them. */
export function seenWithin(offsetX: number, offsetY: number): Seen {
  const { left, top, right, bottom } = seenArea();
  // In a window that shows more than the canvas, the offsets count from the window's edges.
  const x = offsetX - Math.max(0, left);
  const y = offsetY - Math.max(0, top);
  return { left: left + x, top: top + y, right: right - x, bottom: bottom - y };
}

/** Smallest height of a button for a thumb, in page pixels. */
const THUMB = 44;
const LARGEST = 1.6;

/**
 * Scale at which a button of this height is large enough for a thumb. It is 1 except in upright windows: they show
 * everything small, and have space for larger buttons.
 */
export function sizeForThumb(height: number): number {
  const { left, top, right, bottom } = seenArea();
  if (right - left >= bottom - top) return 1;
  return Math.max(1, Math.min(LARGEST, (THUMB * globals.s_fInverseScaling) / height));
}

/** Part of the window's width that an enlarged panel fills. */
const PANEL = 0.94;

/** Scale for a panel of this width. An upright window shows a wide canvas small, so it has space for a larger panel. */
export function sizeForPanel(width: number): number {
  const { CANVAS_WIDTH, CANVAS_HEIGHT } = settings();
  const { left, top, right, bottom } = seenArea();
  if (CANVAS_HEIGHT >= CANVAS_WIDTH || right - left >= bottom - top) return 1;
  return Math.max(1, Math.min(LARGEST, (PANEL * (right - left)) / width));
}

/** Tells all visible screens which part of the canvas the window shows now. */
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
