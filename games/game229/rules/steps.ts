const RATE = 60;
/** What a slow device can't make up for is dropped. */
const LONGEST = 0.25;

/** Cuts the time of frames into steps of one length: a game goes the same on every display. */
export class Steps {
  /** How far the display is on the way from the step before to the last one. */
  between = 1;
  private backlog = 0;

  advance(seconds: number, step: (seconds: number) => void): void {
    this.backlog = Math.min(this.backlog + seconds, LONGEST);
    // A hair less than a step counts as one, or a display of the same rate would stutter on rounding.
    while (this.backlog * RATE >= 0.999) {
      this.backlog = Math.max(0, this.backlog - 1 / RATE);
      step(1 / RATE);
    }
    this.between = Math.min(1, this.backlog * RATE);
  }
}

/** A value on its way between two steps. */
export const shownBetween = (before: number, now: number, share: number): number => before + (now - before) * share;
