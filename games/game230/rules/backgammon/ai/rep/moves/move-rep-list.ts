import type { MoveRep } from './move-rep.ts';

export class MoveRepList {
  private reps: MoveRep[] = [];

  get count(): number {
    return this.reps.length;
  }

  add(rep: MoveRep): void {
    this.reps.push(rep);
  }

  getAt(i: number): MoveRep {
    return this.reps[i]!;
  }

  /** Sorts by score, best first. Candidates with equal scores keep their order. */
  sort(): void {
    this.reps.sort((a, b) => b.score - a.score);
  }

  clear(): void {
    this.reps = [];
  }

  [Symbol.iterator](): IterableIterator<MoveRep> {
    return this.reps[Symbol.iterator]();
  }
}
