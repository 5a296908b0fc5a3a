import { STONES_PER_PLAYER } from '../../../model/board.ts';
import type { Game } from '../../../model/game.ts';
import { Pool } from '../../pool.ts';

export const PATTERN_SIZE = 26;

/**
 * A position in 26 signed counts: the mover's stones are positive, the other side's negative. 0 and 25 are the mover's
 * and the other side's stones on the bar, n is place n − 1, whichever way the mover goes.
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

  /** The counts, taken from the game when they are first read. */
  get boardPattern(): readonly number[] {
    return (this.pattern ??= this.readPattern());
  }

  getPiecesAt(i: number): number {
    return this.boardPattern[i]!;
  }

  /** How many stones the mover has borne off. */
  get bearOffCountCurrent(): number {
    return STONES_PER_PLAYER - this.boardPattern.reduce((sum, n) => (n > 0 ? sum + n : sum), 0);
  }

  /** Minus the number of stones that the other side has borne off. */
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
