import type { Globals } from './globals.ts';
import { kickOff, type Match } from './match.ts';
import { TUNE } from './tune.ts';

/** Shares the score and the phase of the match with the page, which can read and change both. */
export class SharedScore {
  /** Value of `Goal` after the last step. */
  private told: number;

  constructor(
    private readonly match: Match,
    private readonly globals: Globals,
  ) {
    // A new match continues with the old score, unless that score has decided a match.
    const { blue_score, red_score } = globals;
    if (Math.max(blue_score, red_score) < TUNE.goals) match.score = [blue_score, red_score];
    this.told = this.tell();
  }

  /** Applies changes by the page. Call it before a step. */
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

  /** Publishes the state of the match. Call it after a step. */
  tell(): number {
    const { match, globals } = this;
    [globals.blue_score, globals.red_score] = match.score;
    const goal = match.conceded < 0 ? 1 : 2;
    this.told = globals.Goal = { ready: -1, play: 0, goal, over: 3 }[match.phase];
    return this.told;
  }
}
