import { Pool } from '../pool.ts';
import { BgMove } from './bg-move.ts';

/** Chains (sequences of steps) in the order in which they were found. */
export class BgMoveList {
  private static readonly pool = new Pool(() => new BgMoveList());

  private readonly chains: BgMove[] = [];

  static getInstance(): BgMoveList {
    return BgMoveList.pool.take();
  }

  static disposeInstance(list: BgMoveList, withSteps = false): void {
    list.clear(withSteps);
    BgMoveList.pool.giveBack(list);
  }

  get count(): number {
    return this.chains.length;
  }

  add(chain: BgMove): void {
    this.chains.push(chain);
  }

  getAt(i: number): BgMove {
    return this.chains[i]!;
  }

  /** Empties the list. With `withSteps`, all steps of its chains go back to the pool. */
  clear(withSteps = false): void {
    if (withSteps) for (const chain of this.chains) BgMove.disposeInstance(chain, true);
    this.chains.length = 0;
  }

  [Symbol.iterator](): IterableIterator<BgMove> {
    return this.chains[Symbol.iterator]();
  }
}
