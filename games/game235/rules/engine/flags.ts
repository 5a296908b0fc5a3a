/** Flags for the results of a move. */
export const P4_MOVE_FLAG_OK = 1;
export const P4_MOVE_FLAG_CHECK = 2;
/** The opponent has no legal move. With check this is mate, otherwise stalemate. */
export const P4_MOVE_FLAG_MATE = 4;
export const P4_MOVE_FLAG_CAPTURE = 8;
export const P4_MOVE_FLAG_CASTLE_KING = 16;
export const P4_MOVE_FLAG_CASTLE_QUEEN = 32;
export const P4_MOVE_FLAG_DRAW = 64;
export const P4_MOVE_ILLEGAL = 0;
