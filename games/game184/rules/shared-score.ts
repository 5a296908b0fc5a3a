import type { Globals } from './globals.ts';
import { kickOff, type Match } from './match.ts';
import { TUNE } from './tune.ts';

/** The page reads and sets the score and how far the match is; the match obeys. */
export class SharedScore {
  /** What `Goal` said after the last step. */
  private told: number;

  constructor(
    private readonly match: Match,
    private readonly globals: Globals,
  ) {
    // A score lives on from screen to screen until it has decided a match.
    const { blue_score, red_score } = globals;
    if (Math.max(blue_score, red_score) < TUNE.goals) match.score = [blue_score, red_score];
    this.told = this.tell();
  }

  /** Before a step. */
  take(): void {
    const { match, globals } = this;
    match.score[0] = globals.blue_score;
    match.score[1] = globals.red_score;
    const { Goal } = globals;
    if (Goal === this.told) return;
    match.time = 0;
    if (Goal < 0) kickOff(match);
    else match.phase = Goal === 0 ? 'play' : Goal < 3 ? 'goal' : 'over';
    if (Goal === 1 || Goal === 2) match.conceded = Goal === 1 ? -1 : 1;
  }

  /** After it. */
  tell(): number {
    const { match, globals } = this;
    [globals.blue_score, globals.red_score] = match.score;
    const goal = match.conceded < 0 ? 1 : 2;
    this.told = globals.Goal = { ready: -1, play: 0, goal, over: 3 }[match.phase];
    return this.told;
  }
}
