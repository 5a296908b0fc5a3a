/** The screen's own size; a window of another shape shows more of the plane on which it lies. */
export const WIDTH = 720;
export const HEIGHT = 1280;

/** A part of that plane. */
export interface Area {
  x: number;
  y: number;
  w: number;
  h: number;
}

// What the pictures of the stadium show: one for phones, as long as they come, one for all wider windows.
export const TALL: Area = { x: 0, y: -210, w: 720, h: 1700 };
export const WIDE: Area = { x: -780, y: 0, w: 2280, h: 1280 };

/** In a wide window ball and score would look small: from this many units on they are this many times as large. */
export const ENLARGED = { from: 1200, size: 1.5 };
