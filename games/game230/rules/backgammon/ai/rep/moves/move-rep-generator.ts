import type { Game } from '../../../model/game.ts';
import { BgMoveGenerator } from '../../bg/bg-move-generator.ts';
import { BgMoveList } from '../../bg/bg-move-list.ts';
import { MoveRep } from './move-rep.ts';
import { MoveRepList } from './move-rep-list.ts';

/** Lists all chains that the player to move can play with the dice. */
export class MoveRepGenerator {
  private readonly chains = BgMoveList.getInstance();
  private readonly generator: BgMoveGenerator;
  private readonly reps = new MoveRepList();

  constructor(private readonly game: Game) {
    this.generator = new BgMoveGenerator(game);
  }

  generate(reps: MoveRepList): void {
    for (const _ of this.generateInSlices(reps));
  }

  /** Like `generate`, in short slices of work. Between two slices, the position of the game is unchanged. */
  *generateInSlices(reps: MoveRepList): Generator<void> {
    this.reps.clear();
    yield* this.generator.generateInSlices(this.chains);
    for (const chain of this.chains) this.reps.add(MoveRep.getInstance(this.game, chain));
    reps.clear();
    for (const rep of this.reps) reps.add(rep);
  }

  /** Empties all lists after a turn. Their objects go back to the pools. */
  reset(): void {
    for (const rep of this.reps) MoveRep.disposeInstance(rep);
    this.reps.clear();
    this.chains.clear(true);
  }
}
