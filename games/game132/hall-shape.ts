/**
 * The boards around the court, in the pictures of the walls: the line on which those at the back stand, how far they
 * reach to each side, and where those at the sides, which come nearer, stand at the picture's edge.
 */
export const BOARDS = { foot: 207, half: 222, nearest: 266 };
/** A lying phone shows the walls so much wider than they are stored: it is there that people have their own shape. */
export const STRETCH = 1.7;
/** The dark under the roof, which the walls have at their top. */
export const ROOF = '#0d1440';
