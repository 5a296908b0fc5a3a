import { type Check, isBoolean, whole } from '../../../kits/first-studio/board-games/record-checks.ts';
import { Checkers } from './checkers.ts';
import type { Move } from './move.ts';

/** A position that has been on the board, and the move that led to it; games are stored in this form. */
export interface HistoryEntry {
  game: string;
  move: PlayedMove | null;
  /** Of the first entry. */
  isKill?: true;
}

interface PlayedMove {
  /** Where the piece set out and where it stands now. */
  i1: number;
  i2: number;
  /** Something was taken, or a man was crowned. */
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

/** The last moves have led nowhere: this many. */
export function isQuiet(history: readonly HistoryEntry[], moves: number): boolean {
  return history.length > moves && history.slice(-moves).every(({ move }) => move && !move.isKill);
}

const isCell = whole(0, 63);

/** Pieces stand on the board: without any there is no game. */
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

/** There is a position to go back to, and each can be shown. */
export const isHistory = (value: unknown): value is HistoryEntry[] =>
  Array.isArray(value) && value.length > 0 && value.every(isEntry);
