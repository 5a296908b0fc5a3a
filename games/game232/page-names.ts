import { publishSquareGame } from '../../kits/first-studio/square-board/start.ts';
import { Desk } from './screens/desk.ts';
import { stateIndexes } from './screens/squares.ts';

/** Lets the page look at the game, as tests and a developer's console do: all of it on `Desk.current`. */
export function publishGame(desk: Desk): void {
  publishSquareGame(Desk, desk);
  Object.assign(desk, { stateIndexes, stateIndexesInv: stateIndexes });
}
