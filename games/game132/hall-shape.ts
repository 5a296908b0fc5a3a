/**
 * The boards around the court, in pixels of the wall pictures. `foot`: y of the lower edge of the boards at the back.
 * `half`: half the width of these boards together. `nearest`: y of the lower edge of the side boards, where the picture
 * ends.
 */
export const BOARDS = { foot: 207, half: 222, nearest: 266 };
/** The game draws the wall pictures this many times wider than they are stored, which saves space. */
export const STRETCH = 1.7;
/** The dark colour below the roof, at the upper edge of the wall pictures. */
export const ROOF = '#0d1440';
