import type { Once } from '../../../kits/event-sheet/flow/once.ts';
import { wonByGames, wonByScore } from './balls.ts';
import type { Globals } from './globals.ts';
import type { StoredRecord } from './record.ts';

/** A touch on the ball scores; the first one of a try begins it. */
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

/** The balls that are won on this step. */
export function milestones(globals: Globals, record: StoredRecord, once: Once): number[] {
  const { score, highscore, times } = globals;
  const won: number[] = [];
  const byScore = score > highscore ? wonByScore(score) : undefined;
  if (byScore !== undefined && once.now('score')) won.push(byScore);
  const byGames = wonByGames(times);
  if (byGames !== undefined) {
    won.push(byGames);
    // One more, so that it isn't reached again.
    globals.times += 1;
    record.SetLocal('times', globals.times);
  }
  return won;
}
