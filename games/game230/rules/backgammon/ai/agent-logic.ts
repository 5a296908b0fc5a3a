import type { MoveRepList } from './rep/moves/move-rep-list.ts';

/** Rates positions. This base class gives no ratings and accepts every double. */
export class AgentLogic {
  /** Sets the score of every candidate, given the position before the move. */
  gradeBoards(candidates: MoveRepList, current: readonly number[]): void {
    for (const _ of this.gradeInSlices(candidates, current));
  }

  /** Like `gradeBoards`, in short slices of work. */
  *gradeInSlices(_candidates: MoveRepList, _current: readonly number[]): Generator<void> {}

  shouldProposeDouble(_pattern: readonly number[]): boolean {
    return false;
  }

  shouldAcceptDouble(_pattern: readonly number[]): boolean {
    return true;
  }
}
