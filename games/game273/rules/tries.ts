import type { Once } from '../../../kits/event-sheet/flow/once.ts';
import { gamesText, isMilestone, scoreText } from './balls.ts';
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

/** What is reached on this step, as the banner has it. */
export function milestones(globals: Globals, record: StoredRecord, once: Once): string[] {
  const { score, highscore, times } = globals;
  const reached: string[] = [];
  if (once.now('score', score > highscore && score % 5 === 0 && score <= 100)) reached.push(scoreText(score));
  if (isMilestone(times)) {
    reached.push(gamesText(times));
    // One more, so that it isn't reached again.
    globals.times += 1;
    record.SetLocal('times', globals.times);
  }
  return reached;
}
