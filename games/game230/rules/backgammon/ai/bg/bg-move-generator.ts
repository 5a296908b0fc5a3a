import type { Game } from '../../model/game.ts';
import type { Move } from '../../model/logic/move.ts';
import type { Stone } from '../../model/places.ts';
import type { Player } from '../../model/player.ts';
import { BgMove } from './bg-move.ts';
import type { BgMoveList } from './bg-move-list.ts';

/**
 * Finds all chains (sequences of steps) that are possible in a turn. It plays each step on the game and takes it back.
 */
export class BgMoveGenerator {
  private player!: Player;
  private only: Stone | null = null;
  private readonly found: Move[] = [];

  constructor(private readonly game: Game) {}

  /** `only`: finds only steps of this stone. `depth`: number of the next step in this turn, beginning with 1. */
  generate(chains: BgMoveList, only: Stone | null = null, depth = 1): void {
    for (const _ of this.generateInSlices(chains, only, depth));
  }

  /** Like `generate`, in short slices of work. Between two slices, the position of the game is unchanged. */
  *generateInSlices(chains: BgMoveList, only: Stone | null = null, depth = 1): Generator<void> {
    this.player = this.game.currentPlayer;
    this.only = only;
    chains.clear();
    for (const move of this.possibleMoves()) {
      this.tryMove(move, null, depth, chains);
      yield;
    }
  }

  /** Plays a step, and then all steps that can follow it. If none can, the steps so far are a complete chain. */
  private tryMove(move: Move, previous: BgMove | null, depth: number, chains: BgMoveList): void {
    const { game } = this;
    const { die1, die2 } = this.player;
    const used1 = die1.isUsed;
    const used2 = die2.isUsed;
    const step = BgMove.getInstance(move, previous);

    game.play(move);
    // A double has four steps but only two dice, so both dice can be used again after two steps.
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
