/** Pixels of a picture for each unit of the levels. */
export const FINE = 2;
