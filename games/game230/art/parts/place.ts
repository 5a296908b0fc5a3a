// Measures of the board's picture, in pixels: the game lays checkers and lights by the same ones.
export const BOARD = { w: 640, h: 655 };
export const FIELDS = [17.5, 335.5].map((left) => ({ left, right: left + 286 }));
export const FIELD = { top: 26, bottom: 620 };
export const COLUMN = 286 / 6;
/** Models are measured in metres of this many pixels. */
export const UNIT = 100;

/** Boards and pieces have this many pixels in a unit of the game: tablets show them more than twice as large. */
export const FINE = 2;

/** A tray for fifteen checkers of 48 × 14; lying or standing. */
export const TRAY = { long: 222, short: 83 };
/** Drawn points end before those opposite, so that the dice lie in between. */
export const DRAWN = 258;
