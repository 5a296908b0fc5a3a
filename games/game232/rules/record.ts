import { type Check, isBoolean, whole } from '../../../kits/first-studio/board-games/record-checks.ts';
import { Checkers } from './checkers.ts';
import type { Move } from './move.ts';

/** A position of the game, and the move that led to it. Stored games contain a list of these. */
export interface HistoryEntry {
  game: string;
  move: PlayedMove | null;
  /** Only the first entry has this field. */
  isKill?: true;
}

interface PlayedMove {
  /** Cells where the move began and where it ended. */
  i1: number;
  i2: number;
  /** Whether a piece was taken or a man became a king. */
  isKill: boolean;
}

export const firstEntry = (game: Checkers): HistoryEntry => ({ game: game.toString(), move: null, isKill: true });

export const entryAfter = (game: Checkers, move: Move): HistoryEntry => ({
  game: game.toString(),
  move: {
    i1: move.getSourceIndex(),
    i2: move.getFullDestIndex(),
    isKill: move.getPriority() > 0 || move.wasPromotionToQween,
  },
});

/** Whether none of the last `moves` moves took a piece or made a king. */
export function isQuiet(history: readonly HistoryEntry[], moves: number): boolean {
  return history.length > moves && history.slice(-moves).every(({ move }) => move && !move.isKill);
}

const isCell = whole(0, 63);

/** Whether this is the text of a position with at least one piece. */
export const isPosition: Check = (text) => {
  if (typeof text !== 'string') return false;
  const position = new Checkers();
  position.initFromStateStr(text);
  return position.pieceCount.some((pieces) => pieces > 0);
};

const isMove: Check = (value) => {
  const { i1, i2, isKill } = (value ?? {}) as Record<string, unknown>;
  return isCell(i1) && isCell(i2) && isBoolean(isKill);
};

const isEntry: Check = (value) => {
  const { game, move } = (value ?? {}) as Record<string, unknown>;
  return isPosition(game) && (!move || isMove(move));
};

/** Whether this is a list of valid positions with at least one entry. */
export const isHistory = (value: unknown): value is HistoryEntry[] =>
  Array.isArray(value) && value.length > 0 && value.every(isEntry);
