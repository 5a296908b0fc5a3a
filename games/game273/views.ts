/** Size of the screen. A window of another shape also shows what is around the screen. */
export const WIDTH = 720;
export const HEIGHT = 1280;

/** An area in units of the screen. It can reach beyond the screen. */
export interface Area {
  x: number;
  y: number;
  w: number;
  h: number;
}

// Areas that the pictures of the stadium show: one for phones of any height, one for all wider windows.
export const TALL: Area = { x: 0, y: -210, w: 720, h: 1700 };
export const WIDE: Area = { x: -780, y: 0, w: 2280, h: 1280 };

/** In a window wider than `from`, the ball and the score are `size` times as large. Otherwise they would look small. */
export const ENLARGED = { from: 1200, size: 1.5 };
