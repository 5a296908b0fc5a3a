/** Units of the game per unit of a monster, where things are shown in full size. */
export const MONSTER = 1.72;
/** Pixels of the pictures per unit of the game. */
export const FINE = 1.75;
