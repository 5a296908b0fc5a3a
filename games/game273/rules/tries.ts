import type { Once } from '../../../kits/event-sheet/flow/once.ts';
import { wonByGames, wonByScore } from './balls.ts';
import type { Globals } from './globals.ts';
import type { StoredRecord } from './record.ts';

/** Counts a touch of the ball. The first touch begins a try. */
export function scoreTouch(globals: Globals, record: StoredRecord): void {
  if (globals.score === 0) {
    globals.times += 1;
    record.SetLocal('times', globals.times);
  }
  globals.score += 1;
}

export function endTry(globals: Globals, record: StoredRecord): void {
  if (globals.highscore < globals.score) {
    globals.highscore = globals.score;
    record.SetLocal('highscore', globals.highscore);
  }
  globals.score = 0;
}

/** Returns the balls that are unlocked in this step. */
export function milestones(globals: Globals, record: StoredRecord, once: Once): number[] {
  const { score, highscore, times } = globals;
  const won: number[] = [];
  const byScore = score > highscore ? wonByScore(score) : undefined;
  if (byScore !== undefined && once.now('score')) won.push(byScore);
  const byGames = wonByGames(times);
  if (byGames !== undefined) {
    won.push(byGames);
    // Add one game, so that the same ball isn't unlocked again.
    globals.times += 1;
    record.SetLocal('times', globals.times);
  }
  return won;
}
