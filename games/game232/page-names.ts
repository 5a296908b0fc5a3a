import { publishSquareGame } from '../../kits/first-studio/square-board/start.ts';
import { publish } from '../../platform/page-names.ts';
import { AI } from './rules/ai.ts';
import { Checkers } from './rules/checkers.ts';
import { getPieceIndex, inRange, PAWN, PLAYER2, QUEEN } from './rules/game.ts';
import { Move } from './rules/move.ts';
import { Desk } from './screens/desk.ts';
import { stateIndexes } from './screens/squares.ts';

/** Of a man and a king, where a lost game is 1000. */
const WORTHS: Record<number, number> = { [PAWN]: 30, [QUEEN]: 165 };

/** Lets the page look at the game, as tests and a developer's console do: all of it on `Desk.current`. */
export function publishGame(desk: Desk): void {
  publishSquareGame(Desk, desk);
  Object.assign(desk, { stateIndexes, stateIndexesInv: stateIndexes });
  publish({ Checkers, Move }, ['Checkers', 'Move']);
  // Some browsers have something of their own under this name.
  if (!('AI' in window)) publish({ AI: new AI(Math.random) }, ['AI']);
  const getPieceValue = (kind: number) => WORTHS[kind] ?? 0;
  Object.assign(Checkers.prototype, { getPieceIndex, inRange, getPieceValue, getFirstTurn: () => PLAYER2 });
  publishParts(Move.prototype, {
    getNextMove: 'nextMove',
    getKilledPawns: 'killedPawns',
    getKilledQueens: 'killedQueens',
  });
}

/** Fields that the page asks for by functions. */
function publishParts<T extends object>(prototype: T, fields: Record<string, keyof T>): void {
  for (const [name, field] of Object.entries(fields))
    Object.assign(prototype, {
      [name](this: T) {
        return this[field];
      },
    });
}
