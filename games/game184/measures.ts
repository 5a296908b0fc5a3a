/** The plane of all screens. A window shows a little less or more of it. */
export const WIDTH = 351;
export const HEIGHT = 210;
export const PIXELS = { width: 340, height: 190 };
/** The picture of the ground reaches so far beyond the plane. */
export const BEYOND = { x: 90, y: 40 };
