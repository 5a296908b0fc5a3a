import { AI } from './ai.ts';
import { Checkers } from './checkers.ts';

/** All that the computer must know to choose a move, as plain data: it may think in another place. */
export interface Question {
  /** The position in one line. */
  game: string;
  level: number;
}

/** Finds the move to play: its place among those of the position, −1 for none. */
export function* think({ game, level }: Question): Generator<void, number> {
  const position = new Checkers();
  position.initFromStateStr(game);
  const move = yield* new AI(Math.random).think(position, level);
  return move ? position.getMovements().indexOf(move) : -1;
}
