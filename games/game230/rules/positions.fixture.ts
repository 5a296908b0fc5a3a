import type { Game } from './backgammon/model/game.ts';
import { Match } from './backgammon/model/match.ts';
import type { Stone } from './backgammon/model/places.ts';

/** Number of stones on each place (0 to 23), negative for player 2, and on the bar for each player. */
export type Position = Partial<Record<number | 'bar1' | 'bar2', number>>;

/** Creates a game for tests, with this position on the board. */
export function gameAt(position: Position | null, turn: 1 | 2 = 1, dice: [number, number] = [1, 2]): Game {
  const { game } = Match.createDefaultPassAndPlay();
  game.turn = turn;
  game.currentPlayer.die1.value = dice[0];
  game.currentPlayer.die2.value = dice[1];
  if (position) setPosition(game, position);
  return game;
}

/** Puts the stones on the places of a position. All other stones are borne off. */
export function setPosition({ board, player1 }: Game, position: Position): void {
  const spare = { 1: [] as Stone[], 2: [] as Stone[] };
  for (const pile of [...board.places, board.bar, board.endZone1, board.endZone2]) pile.stones.clear();
  for (const stone of board.stones) spare[stone.color === player1.color ? 1 : 2].push(stone);
  for (const [where, count] of Object.entries(position)) {
    const owner = where === 'bar1' || (where !== 'bar2' && count! > 0) ? 1 : 2;
    const pile = where.startsWith('bar') ? board.bar : board.places[Number(where)]!;
    for (let i = 0; i < Math.abs(count!); i++) pile.stones.add(spare[owner].shift()!);
  }
  board.endZone1.stones.addRange(spare[1]);
  board.endZone2.stones.addRange(spare[2]);
}
