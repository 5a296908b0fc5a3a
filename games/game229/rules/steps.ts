const RATE = 60;
/** The most seconds that are caught up after a delay. The rest is dropped. */
const LONGEST = 0.25;

/** Divides the time of frames into steps of equal length, so that the game runs at the same speed on every display. */
export class Steps {
  /** Place between the last two steps at which objects are drawn: 0 is the earlier step, 1 the later one. */
  between = 1;
  private backlog = 0;

  advance(seconds: number, step: (seconds: number) => void): void {
    this.backlog = Math.min(this.backlog + seconds, LONGEST);
    // Slightly less than a step counts as one. Otherwise rounding would make the game stutter on a 60 Hz display.
    while (this.backlog * RATE >= 0.999) {
      this.backlog = Math.max(0, this.backlog - 1 / RATE);
      step(1 / RATE);
    }
    this.between = Math.min(1, this.backlog * RATE);
  }
}

/** Value between two steps. `share` goes from 0 at the first step to 1 at the second. */
export const shownBetween = (before: number, now: number, share: number): number => before + (now - before) * share;
