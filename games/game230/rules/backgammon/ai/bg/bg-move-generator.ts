import type { Game } from '../../model/game.ts';
import type { Move } from '../../model/logic/move.ts';
import type { Stone } from '../../model/places.ts';
import type { Player } from '../../model/player.ts';
import { BgMove } from './bg-move.ts';
import type { BgMoveList } from './bg-move-list.ts';

/** Finds every sequence of steps that a turn can take, by playing them on the game and taking them back. */
export class BgMoveGenerator {
  private player!: Player;
  private only: Stone | null = null;
  private readonly found: Move[] = [];

  constructor(private readonly game: Game) {}

  /** `only` keeps to the steps of one stone; `depth` is 1 + the steps already played in this turn. */
  generate(chains: BgMoveList, only: Stone | null = null, depth = 1): void {
    for (const _ of this.generateInSlices(chains, only, depth));
  }

  /** The same in pieces of work. The game stands as it was whenever a piece is done. */
  *generateInSlices(chains: BgMoveList, only: Stone | null = null, depth = 1): Generator<void> {
    this.player = this.game.currentPlayer;
    this.only = only;
    chains.clear();
    for (const move of this.possibleMoves()) {
      this.tryMove(move, null, depth, chains);
      yield;
    }
  }

  /** Plays the step and all that can follow it; where nothing can, the path so far is a chain. */
  private tryMove(move: Move, previous: BgMove | null, depth: number, chains: BgMoveList): void {
    const { game } = this;
    const { die1, die2 } = this.player;
    const used1 = die1.isUsed;
    const used2 = die2.isUsed;
    const step = BgMove.getInstance(move, previous);

    game.play(move);
    // A double is played four times, with two dice.
    if (depth === 2 && die1.value === die2.value) die1.isUsed = die2.isUsed = false;
    const following = this.possibleMoves();
    for (const next of following) this.tryMove(next, step, depth + 1, chains);
    if (following.length === 0) chains.add(BgMove.cloneFromFirst(step.firstMove)!);
    game.undo();

    die1.isUsed = used1;
    die2.isUsed = used2;
    if (previous) previous.nextMove = null;
    BgMove.disposeInstance(step);
  }

  private possibleMoves(): Move[] {
    const { game, player, only } = this;
    game.getPossibleMoves(game.board, player, this.found);
    return only ? this.found.filter((m) => m.stone === only) : this.found.slice();
  }
}
