/** Browsers that keep pages from recognising people give noise instead of pixels, also of a canvas that is still empty. */
export function givesNoise(empty: CanvasRenderingContext2D): boolean {
  try {
    return empty.getImageData(0, 0, 4, 4).data.some(Boolean);
  } catch {
    // Some refuse altogether.
    return true;
  }
}
