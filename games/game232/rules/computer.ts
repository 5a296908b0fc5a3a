import { AI } from './ai.ts';
import { Checkers } from './checkers.ts';

/** All that the computer needs to choose a move. This is plain data, because the search runs in the background. */
export interface Question {
  /** The position as text. */
  game: string;
  level: number;
}

/** Finds the best move, and returns its index in the position's list of moves. −1 if no move is possible. */
export function* think({ game, level }: Question): Generator<void, number> {
  const position = new Checkers();
  position.initFromStateStr(game);
  const move = yield* new AI(Math.random).think(position, level);
  return move ? position.getMovements().indexOf(move) : -1;
}
