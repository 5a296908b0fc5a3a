import type { Move } from '../../model/logic/move.ts';
import { Pool } from '../pool.ts';

/** One step of a chain. A chain is passed on as its first step, and `nextMove` leads to the others. */
export class BgMove {
  private static readonly pool = new Pool(() => new BgMove());

  modelMove!: Move;
  firstMove!: BgMove;
  nextMove: BgMove | null = null;

  static getInstance(modelMove: Move, previous: BgMove | null = null): BgMove {
    const step = BgMove.pool.take();
    step.modelMove = modelMove;
    step.nextMove = null;
    step.firstMove = previous ? previous.firstMove : step;
    if (previous) previous.nextMove = step;
    return step;
  }

  /** Returns a step to the pool. With `wholeChain`, it also returns all steps that follow. */
  static disposeInstance(step: BgMove, wholeChain = false): void {
    const next = step.nextMove;
    BgMove.pool.giveBack(step);
    if (wholeChain && next) BgMove.disposeInstance(next, true);
  }

  static cloneFromFirst(first: BgMove): BgMove | null {
    if (first.firstMove !== first) return null;
    const copy = BgMove.getInstance(first.modelMove);
    let last = copy;
    for (let step = first.nextMove; step; step = step.nextMove) last = BgMove.getInstance(step.modelMove, last);
    return copy;
  }

  /** The steps of the chain as moves of the model, in order. */
  modelMoves(): Move[] {
    const moves: Move[] = [];
    for (let step: BgMove | null = this; step; step = step.nextMove) moves.push(step.modelMove);
    return moves;
  }
}
