// The number of each piece's picture, by the engine's code. Odd pictures show the light colour.

export const chessNamesMap: readonly number[] = [0, 0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12];
/** The same numbers for exchanged colours. */
export const chessNamesMapInversed: readonly number[] = [0, 0, 2, 1, 4, 3, 6, 5, 8, 7, 10, 9, 12, 11];

export const LIGHT_KING = 9;
export const DARK_KING = 10;
