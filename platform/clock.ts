/** Source of animation frames: the browser, or a test that triggers each frame itself. */
export interface Frames {
  request(callback: (milliseconds: number) => void): number;
  cancel(id: number): void;
}

export const browserFrames: Frames = {
  request: (callback) => requestAnimationFrame(callback),
  cancel: (id) => cancelAnimationFrame(id),
};

interface ClockOptions {
  /** Fixed steps per second, the same on every display. Without it, each frame is one step as long as the frame. */
  rate?: number;
  /** Called after a frame's steps. `between` (0 to 1) is how much of the next step has already passed. */
  draw?: (between: number) => void;
  frames?: Frames;
}

// Seconds. A longer gap between frames means that the page was suspended, so it doesn't count as play time. Several in
// a row mean that the device is this slow: then the game runs on slowly instead of freezing.
const LONGEST_GAP = 0.5;
// Seconds. A slow device catches up on at most this much; older steps are dropped, or it would never catch up.
const LONGEST_BACKLOG = 0.25;

/** A loop on requestAnimationFrame. A second call of `start` has no effect, and time spent stopped isn't counted. */
export class FrameClock {
  private readonly frames: Frames;
  private request: number | null = null;
  private last: number | null = null;
  private stood = false;
  private backlog = 0;

  constructor(
    private readonly step: (seconds: number) => void,
    private readonly options: ClockOptions = {},
  ) {
    this.frames = options.frames ?? browserFrames;
  }

  get running(): boolean {
    return this.request !== null;
  }

  start(): void {
    if (this.running) return;
    this.last = null;
    this.stood = false;
    this.backlog = 0;
    this.request = this.frames.request(this.frame);
  }

  stop(): void {
    if (this.request !== null) this.frames.cancel(this.request);
    this.request = null;
  }

  // `now` is missing if the page replaces requestAnimationFrame and passes no time.
  private readonly frame = (now = performance.now()): void => {
    // Request the next frame first, because a step may stop or restart the clock.
    const mine = this.frames.request(this.frame);
    this.request = mine;
    const gap = this.last === null ? 0 : (now - this.last) / 1000;
    this.last = now;
    const stands = gap > LONGEST_GAP;
    const seconds = stands && !this.stood ? 0 : Math.min(Math.max(0, gap), LONGEST_GAP);
    this.stood = stands;
    const { rate, draw } = this.options;
    if (!rate) {
      this.step(seconds);
    } else {
      this.backlog = Math.min(this.backlog + seconds, LONGEST_BACKLOG);
      // A step may come slightly early: otherwise rounding errors cause stutter on a display with the same rate.
      const length = 1 / rate;
      while (this.backlog >= length * 0.999 && this.request === mine) {
        this.backlog = Math.max(0, this.backlog - length);
        this.step(length);
      }
    }
    if (this.request === mine) draw?.(rate ? Math.min(1, this.backlog * rate) : 1);
  };
}
