/** This many pixels of a picture make a unit of the levels. */
export const FINE = 2;
