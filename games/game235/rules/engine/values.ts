import { P4_BISHOP, P4_KING, P4_KNIGHT, P4_PAWN, P4_QUEEN, P4_ROOK } from './board.ts';

export const P4_KING_VALUE = 20_000;
export const P4_MAX_SCORE = 40_000;
export const P4_MIN_SCORE = -P4_MAX_SCORE;
/** Only the capture of a king has a higher score. */
export const P4_WIN = P4_KING_VALUE >> 1;
/** If the best score is below −`P4_WIN_NOW`, no move saves the king. */
export const P4_WIN_NOW = P4_KING_VALUE - 250;
/**
 * A mate loses this much value for each move that it is further away. This must be more than the 250 above, or the
 * search doesn't prefer the nearest mate.
 */
export const P4_WIN_DECAY = 400;

/** Values by the code of the piece, the same for both colours. */
export const P4_VALUES: readonly number[] = Array.from(
  { length: 14 },
  (_, code) =>
    ({
      [P4_PAWN]: 24,
      [P4_KNIGHT]: 72,
      [P4_BISHOP]: 76,
      [P4_ROOK]: 120,
      [P4_QUEEN]: 216,
      [P4_KING]: P4_KING_VALUE,
    })[code & 14] ?? 0,
);

/** Whether a score means that a king is lost or won. No other pieces are worth as much. */
export const isDecided = (score: number) => Math.abs(score) > P4_WIN / 2;
