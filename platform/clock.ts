/** Where frames come from: the browser, or a test that deals them by hand. */
export interface Frames {
  request(callback: (milliseconds: number) => void): number;
  cancel(id: number): void;
}

export const browserFrames: Frames = {
  request: (callback) => requestAnimationFrame(callback),
  cancel: (id) => cancelAnimationFrame(id),
};

interface ClockOptions {
  /** Steps a second, the same on every display. Without it each frame is one step of its own length. */
  rate?: number;
  /** Called after the steps of a frame; `between` says how far (0 to 1) the display is on the way to the next step. */
  draw?: (between: number) => void;
  frames?: Frames;
}

// A longer gap means that the page stood still: it is no play time. Several in a row mean that the device takes so long
// for a frame: there the game goes on slowly, or it would freeze for good.
const LONGEST_GAP = 0.5;
// Steps that a slow device can't make up for are dropped, else it would never catch up.
const LONGEST_BACKLOG = 0.25;

/** One loop on the animation frame. Starting it twice doesn't make two; after a pause it goes on without a jump. */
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

  // A page that deals frames by itself may not tell their time.
  private readonly frame = (now = performance.now()): void => {
    // Asked for first: a step may stop the clock, or start it anew.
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
      // A hair less than a step counts as one, or a display of the same rate would stutter on rounding.
      const length = 1 / rate;
      while (this.backlog >= length * 0.999 && this.request === mine) {
        this.backlog = Math.max(0, this.backlog - length);
        this.step(length);
      }
    }
    if (this.request === mine) draw?.(rate ? Math.min(1, this.backlog * rate) : 1);
  };
}
