import { clamp } from '../../platform/numbers.ts';

/** The window's shorter side is drawn with at least and at most this many canvas pixels. */
export const squareSize = { minSquareSize: 500, maxSquareSize: 700 };

/** How a canvas is drawn and shown. */
interface CanvasSize {
  width: number;
  height: number;
  /** Canvas pixels per window pixel. */
  canvasScale: number;
  /** Where it lies in the window, in window pixels. */
  canvasX: number;
  canvasY: number;
  shownWidth: number;
  shownHeight: number;
}

/** The canvas for a window of this size. */
export type CanvasFit = (windowWidth: number, windowHeight: number) => CanvasSize;

/** The canvas fills the window, whatever its shape. */
export const fillWindow: CanvasFit = (windowWidth, windowHeight) => {
  const shorter = Math.min(windowWidth, windowHeight);
  const side = clamp(shorter, squareSize.minSquareSize, squareSize.maxSquareSize);
  // Multiplied first, or rounding could cost a row.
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

/** The canvas keeps its size; the window shows it as large as it can, in its middle. */
export const fixedCanvas =
  (width: number, height: number): CanvasFit =>
  (windowWidth, windowHeight) => {
    // A pixel less, or some web views begin to scroll.
    const spare = windowWidth > 480 ? 1 : 0;
    const [across, down] = [windowWidth - spare, windowHeight - spare];
    const canvasScale = Math.max(width / across, height / down);
    const [shownWidth, shownHeight] = [width / canvasScale, height / canvasScale];
    const [canvasX, canvasY] = [(across - shownWidth) / 2, (down - shownHeight) / 2];
    return { width, height, canvasScale, canvasX, canvasY, shownWidth, shownHeight };
  };
