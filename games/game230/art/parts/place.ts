// Measures of the board's picture, in game units. The game uses the same numbers to place checkers and lights.
export const BOARD = { w: 640, h: 655 };
export const FIELDS = [17.5, 335.5].map((left) => ({ left, right: left + 286 }));
export const FIELD = { top: 26, bottom: 620 };
export const COLUMN = 286 / 6;
/** Game units per metre of the models. */
export const UNIT = 100;

/** Pixels per game unit in the pictures of boards and pieces, because tablets show them more than twice as large. */
export const FINE = 2;

/** Length and width of a tray, which holds fifteen checkers. */
export const TRAY = { long: 222, short: 83 };
/** Length of the drawn points. It leaves room for the dice between the two rows of points. */
export const DRAWN = 258;
