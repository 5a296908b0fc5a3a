/** Whether the browser returns noise instead of pixels, to prevent fingerprinting. Needs an empty canvas. */
export function givesNoise(empty: CanvasRenderingContext2D): boolean {
  try {
    return empty.getImageData(0, 0, 4, 4).data.some(Boolean);
  } catch {
    // Some browsers refuse to read a canvas at all.
    return true;
  }
}
