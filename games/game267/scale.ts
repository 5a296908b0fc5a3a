/** Units of the game for each unit of a monster, at full size. */
export const MONSTER = 1.72;
/** Pixels of the pictures for each unit of the game. */
export const FINE = 1.75;
