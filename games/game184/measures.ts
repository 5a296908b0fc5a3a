/** Size of all screens. A window shows a little less or more. */
export const WIDTH = 351;
export const HEIGHT = 210;
/** Smallest area that a window shows. It limits how much the game's pixels are enlarged. */
export const PIXELS = { width: 340, height: 190 };
/** The picture of the ground is larger than the screen by this many pixels on each side. */
export const BEYOND = { x: 90, y: 40 };
