import { P4_BISHOP, P4_KING, P4_KNIGHT, P4_PAWN, P4_QUEEN, P4_ROOK } from './board.ts';

export const P4_KING_VALUE = 20_000;
export const P4_MAX_SCORE = 40_000;
export const P4_MIN_SCORE = -P4_MAX_SCORE;
/** Only taking a king scores more. */
export const P4_WIN = P4_KING_VALUE >> 1;
/** Below its negative no move saves the king. */
export const P4_WIN_NOW = P4_KING_VALUE - 250;
/** What a mate loses with each move that it is further off: more than the margin above, or the nearest isn't seen. */
export const P4_WIN_DECAY = 400;

/** By code, for both colours alike. */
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

/** A king is lost or won: no material is worth as much. */
export const isDecided = (score: number) => Math.abs(score) > P4_WIN / 2;
