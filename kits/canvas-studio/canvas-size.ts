import { clamp } from '../../platform/numbers.ts';

/** Smallest and largest length of the canvas along the window's shorter side, in canvas pixels. */
export const squareSize = { minSquareSize: 500, maxSquareSize: 700 };

/** Size of a canvas, and its place in the window. */
interface CanvasSize {
  width: number;
  height: number;
  /** Canvas pixels per window pixel. */
  canvasScale: number;
  /** Top-left corner of the canvas in the window, in window pixels. */
  canvasX: number;
  canvasY: number;
  shownWidth: number;
  shownHeight: number;
}

/** Returns the canvas for a window of this size. */
export type CanvasFit = (windowWidth: number, windowHeight: number) => CanvasSize;

/** The canvas fills the window, whatever its shape. */
export const fillWindow: CanvasFit = (windowWidth, windowHeight) => {
  const shorter = Math.min(windowWidth, windowHeight);
  const side = clamp(shorter, squareSize.minSquareSize, squareSize.maxSquareSize);
  // Multiply first. Otherwise a rounding error could cost a row of pixels.
  const drawn = (length: number) => Math.floor((length * side) / shorter);
  return {
    width: drawn(windowWidth),
    height: drawn(windowHeight),
    canvasScale: side / shorter,
    canvasX: 0,
    canvasY: 0,
    shownWidth: windowWidth,
    shownHeight: windowHeight,
  };
};

/** The canvas always has the same size. The window shows it in the middle, as large as possible. */
export const fixedCanvas =
  (width: number, height: number): CanvasFit =>
  (windowWidth, windowHeight) => {
    // Leave one pixel free, because some web views scroll otherwise.
    const spare = windowWidth > 480 ? 1 : 0;
    const [across, down] = [windowWidth - spare, windowHeight - spare];
    const canvasScale = Math.max(width / across, height / down);
    const [shownWidth, shownHeight] = [width / canvasScale, height / canvasScale];
    const [canvasX, canvasY] = [(across - shownWidth) / 2, (down - shownHeight) / 2];
    return { width, height, canvasScale, canvasX, canvasY, shownWidth, shownHeight };
  };
