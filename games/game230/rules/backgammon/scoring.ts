import type { Game } from './model/game.ts';
import type { Place } from './model/places.ts';

/** The cube's highest value. */
const TOP_STAKE = 64;
export const MATCH_LENGTHS: readonly number[] = [1, 3, 5, 7, 11, 15];

/** Points for a finished game. A refused double never counts as a gammon. */
export function pointsWon(game: Game, winner: 1 | 2, refused: boolean): number {
  const { board, player1, player2 } = game;
  const stake = game.doublingValue || 1;
  const loser = winner === 1 ? player2 : player1;
  const loserOff = (winner === 1 ? board.endZone2 : board.endZone1).stones;
  if (refused || loserOff.length > 0) return stake;
  const isLosers = (place: Place) => place.stones.last?.color === loser.color;
  const winnersHome = winner === 1 ? board.places.slice(18) : board.places.slice(0, 6);
  const isBackgammon = board.bar.stones.h.some((s) => s.color === loser.color) || winnersHome.some(isLosers);
  return stake * (isBackgammon ? 3 : 2);
}

/** Whether the cube lets the player to move offer a double. */
export function cubeIsFree(game: Game): boolean {
  return game.doublingControl === 0 || game.doublingControl === game.turn;
}

/** The opponent accepts the double that the player to move has offered. */
export function takeDouble(game: Game): void {
  game.doublingValue = Math.min(TOP_STAKE, game.doublingValue * 2 || 2);
  game.doublingControl = game.doublingValue === TOP_STAKE ? 3 : game.turn === 1 ? 2 : 1;
}
