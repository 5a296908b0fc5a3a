import { clamp } from './numbers.ts';

/** The window's shorter side is drawn with at least and at most so many canvas pixels. */
export const minSquareSize = 500;
export const maxSquareSize = 700;

export interface CanvasSize {
  width: number;
  height: number;
  /** Canvas pixels per window pixel. */
  canvasScale: number;
}

/** Drawing size of a canvas that fills a window of this size. */
export function canvasSizeFor(windowWidth: number, windowHeight: number): CanvasSize {
  const shorter = Math.min(windowWidth, windowHeight);
  const side = clamp(shorter, minSquareSize, maxSquareSize);
  if (side === shorter) return { width: Math.floor(windowWidth), height: Math.floor(windowHeight), canvasScale: 1 };
  const longer = Math.floor((side * Math.max(windowWidth, windowHeight)) / shorter);
  const [width, height] = windowWidth > windowHeight ? [longer, side] : [side, longer];
  return { width, height, canvasScale: side / shorter };
}
