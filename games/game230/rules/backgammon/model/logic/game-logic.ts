import { BgMoveGenerator } from '../../ai/bg/bg-move-generator.ts';
import { BgMoveList } from '../../ai/bg/bg-move-list.ts';
import { type Board, PLACES } from '../board.ts';
import type { Color } from '../enum1/color.ts';
import type { Game } from '../game.ts';
import type { Place, Stone } from '../places.ts';
import type { Die, Player } from '../player.ts';
import { Move } from './move.ts';

/** The rules for single steps. Each step is checked on its own, so a player needn't use both dice. */
export class GameLogic {
  /** Whether the step is legal. A legal step that leaves the board is marked as bearing off. */
  isValidMove(move: Move, player: Player, board: Board): boolean {
    if (move.die.isUsed) return false;
    if (move.destIndex < 0 || move.destIndex >= PLACES) {
      move.isBearOff = mayBearOff(move, player, board);
      return move.isBearOff;
    }
    const { stones } = board.places[move.destIndex]!;
    return stones.length < 2 || stones.last!.color === move.stone.color;
  }

  /** Fills the list with the player's legal steps: first those from the bar, then the others by rising place. */
  getPossibleMoves(board: Board, player: Player, moves: Move[]): Move[] {
    moves.length = 0;
    const { die1, die2, color } = player;
    const first = die1.isUsed ? null : die1;
    const second = !die2.isUsed && (die1.value !== die2.value || die1.isUsed) ? die2 : null;
    if (!first && !second) return moves;

    const offer = (place: Place | null, stone: Stone, die: Die | null) => {
      if (!die) return;
      const move = Move.getInstance(player, place, place ? null : board.bar, stone, die);
      if (this.isValidMove(move, player, board)) moves.push(move);
      else Move.disposeInstance(move);
    };

    if (hasStone(board.bar.stones.h, color)) {
      for (const stone of board.bar.stones.h) {
        if (stone.color !== color) continue;
        offer(null, stone, first);
        offer(null, stone, second);
      }
      return moves;
    }
    for (const place of board.places) {
      const top = place.stones.last;
      if (top?.color !== color) continue;
      offer(place, top, first);
      offer(place, top, second);
    }
    return moves;
  }

  /** How many pips the player still has to go. */
  calculatePip(board: Board, player: Player): number {
    let pips = 0;
    for (const { index, stones } of board.places) {
      if (stones.last?.color !== player.color) continue;
      pips += stones.length * (player.index === 2 ? index + 1 : PLACES - index);
    }
    for (const stone of board.bar.stones.h) if (stone.color === player.color) pips += PLACES + 1;
    return pips;
  }

  /** All chains that the stone can play in this turn, or null. */
  getMoveChains(game: Game, stone: Stone | null, stepsPlayed: number): BgMoveList | null {
    if (!stone) return null;
    const chains = new BgMoveList();
    new BgMoveGenerator(game).generate(chains, stone, stepsPlayed + 1);
    return chains.count > 0 ? chains : null;
  }
}

function mayBearOff(move: Move, player: Player, board: Board): boolean {
  if (hasStone(board.bar.stones.h, player.color)) return false;
  const forward = player.index === 1;
  const farthest = farthestPlace(board, player);
  if (!farthest || (forward ? farthest.index < 18 : farthest.index > 5)) return false;
  const isExact = move.destIndex === (forward ? PLACES : -1);
  return isExact || move.sourcePlace === farthest;
}

/** The player's place that is farthest from bearing off. */
export function farthestPlace(board: Board, player: Player): Place | null {
  const { places } = board;
  for (let i = 0; i < PLACES; i++) {
    const place = places[player.index === 1 ? i : PLACES - 1 - i]!;
    if (place.stones.last?.color === player.color) return place;
  }
  return null;
}

function hasStone(stones: readonly Stone[], color: Color): boolean {
  for (const stone of stones) if (stone.color === color) return true;
  return false;
}
