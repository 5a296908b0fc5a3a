/** The game's canvas. */
export const CANVAS = { w: 1920, h: 1080 };
/** Pixels of the canvas per metre of the models. */
export const UNIT = 100;
