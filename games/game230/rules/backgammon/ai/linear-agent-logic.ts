import { STONES_PER_PLAYER } from '../model/board.ts';
import { AgentLogic } from './agent-logic.ts';
import { PATTERN_SIZE } from './rep/board/board-rep.ts';
import type { MoveRepList } from './rep/moves/move-rep-list.ts';
import { CONTACT_WEIGHTS, RACE_WEIGHTS } from './weights.ts';

const WON = 99999999;
const OWN_OFF = PATTERN_SIZE;

/** Rates a position by a weighted sum. The weights depend on how many stones of each side are on each place. */
export class LinearAgentLogic extends AgentLogic {
  private readonly x = new Float64Array(RACE_WEIGHTS.length);

  override *gradeInSlices(candidates: MoveRepList, current: readonly number[]): Generator<void> {
    const race = isRace(current);
    for (const candidate of candidates) {
      candidate.score = this.linearGrade([...candidate.boardPattern, candidate.bearOffCountCurrent], race);
      yield;
    }
  }

  override shouldProposeDouble(pattern: readonly number[]): boolean {
    return sigmoid(this.quickGrade(pattern)) > 0.88;
  }

  override shouldAcceptDouble(pattern: readonly number[]): boolean {
    return sigmoid(this.quickGrade(pattern)) <= 0.95;
  }

  quickGrade(pattern: readonly number[]): number {
    const left = pattern.reduce((sum, n) => (n > 0 ? sum + n : sum), 0);
    return this.linearGrade([...pattern, STONES_PER_PLAYER - left], isRace(pattern));
  }

  /** `p` is a board pattern, followed by the number of stones that the player to move has borne off. */
  linearGrade(p: readonly number[], race: boolean): number {
    const off = p[OWN_OFF]!;
    if (off === STONES_PER_PLAYER) return WON;
    const { x } = this;
    x.fill(0);
    for (let block = 0; block < 24; block++) {
      const n = p[24 - block]!;
      const at = 5 * block;
      if (n === -1) x[at] = 1;
      if (n === 1) x[at + 1] = 1;
      if (n >= 2) x[at + 2] = 1;
      if (n === 3) x[at + 3] = 1;
      if (n >= 4) x[at + 4] = (n - 3) / 2;
    }
    x[120] = -p[0]! / 2;
    x[121] = off / STONES_PER_PLAYER;
    const weights = race ? RACE_WEIGHTS : CONTACT_WEIGHTS;
    let score = 0;
    for (let i = 0; i < x.length; i++) score += x[i]! * weights[i]!;
    return score;
  }
}

/** Whether all stones of the player to move are on lower places than all stones of the opponent. */
function isRace(pattern: readonly number[]): boolean {
  const firstOther = pattern.findIndex((n) => n < 0);
  return firstOther < 0 || !pattern.some((n, i) => n > 0 && i > firstOther);
}

export const sigmoid = (v: number): number => 1 / (1 + Math.exp(-v));
