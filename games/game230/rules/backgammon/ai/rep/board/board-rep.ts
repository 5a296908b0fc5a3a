import { STONES_PER_PLAYER } from '../../../model/board.ts';
import type { Game } from '../../../model/game.ts';
import { Pool } from '../../pool.ts';

export const PATTERN_SIZE = 26;

/**
 * A position as 26 counts of stones: positive for the player to move, negative for the opponent. Count 0 is the
 * player's own stones on the bar, and count 25 the opponent's. Count n is place n − 1, in whichever direction the
 * player moves.
 */
export class BoardRep {
  private static readonly pool = new Pool(() => new BoardRep());

  protected game!: Game;
  private pattern: readonly number[] | null = null;

  static getInstance(game: Game): BoardRep {
    const rep = BoardRep.pool.take();
    rep.watch(game);
    return rep;
  }

  static disposeInstance(rep: BoardRep): void {
    BoardRep.pool.giveBack(rep);
  }

  static boardToNumberPattern(game: Game): number[] {
    const mover = game.currentPlayer.color;
    const pattern = new Array<number>(PATTERN_SIZE).fill(0);
    for (const { index, stones } of game.board.places) {
      if (stones.length > 0) pattern[index + 1] = stones.last!.color === mover ? stones.length : -stones.length;
    }
    for (const stone of game.board.bar.stones.h) {
      if (stone.color === mover) pattern[0]!++;
      else pattern[25]!--;
    }
    return pattern;
  }

  /** The counts. They are read from the game on first use. */
  get boardPattern(): readonly number[] {
    return (this.pattern ??= this.readPattern());
  }

  getPiecesAt(i: number): number {
    return this.boardPattern[i]!;
  }

  /** Number of stones that the player to move has borne off. */
  get bearOffCountCurrent(): number {
    return STONES_PER_PLAYER - this.boardPattern.reduce((sum, n) => (n > 0 ? sum + n : sum), 0);
  }

  /** Number of stones that the opponent has borne off, as a negative number. */
  get bearOffCountOpponent(): number {
    return -(STONES_PER_PLAYER + this.boardPattern.reduce((sum, n) => (n < 0 ? sum + n : sum), 0));
  }

  protected watch(game: Game): void {
    this.game = game;
    this.pattern = null;
  }

  protected readPattern(): number[] {
    return BoardRep.boardToNumberPattern(this.game);
  }
}
