import { publishSquareGame } from '../../kits/first-studio/square-board/start.ts';
import { publish, publishCalls } from '../../platform/page-names.ts';
import { AI } from './rules/ai.ts';
import { Checkers, WORTHS } from './rules/checkers.ts';
import { getPieceIndex, inRange, PLAYER2, QUEEN } from './rules/game.ts';
import { Move } from './rules/move.ts';
import { Desk } from './screens/desk.ts';
import { stateIndexes } from './screens/squares.ts';

/**
 * Publishes the game for scripts of the page, such as tests and a developer's console. They find all members on
 * `Desk.current`.
 */
export function publishGame(desk: Desk): void {
  publishSquareGame(Desk, desk);
  Object.assign(desk, { stateIndexes, stateIndexesInv: stateIndexes });
  publish({ Checkers, Move }, ['Checkers', 'Move']);
  // Some browsers have their own global variable with this name.
  if (!('AI' in window)) publish({ AI: new AI(Math.random) }, ['AI']);
  // Scripts of the page expect a tenth of the values in `WORTHS`.
  const getPieceValue = (kind: number) => Math.max(0, WORTHS[kind + QUEEN] ?? 0) / 10;
  Object.assign(Checkers.prototype, { getPieceIndex, inRange, getPieceValue, getFirstTurn: () => PLAYER2 });
  publishCalls(Move.prototype, {
    getNextMove: ({ nextMove }) => nextMove,
    getKilledPawns: ({ killedPawns }) => killedPawns,
    getKilledQueens: ({ killedQueens }) => killedQueens,
  });
}
