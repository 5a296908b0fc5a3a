import { FrameClock, type Frames } from '../../platform/clock.ts';
import { Tweens } from '../../platform/tweens.ts';

/** Something that plays by itself while the ticker runs. */
interface Animated {
  readonly destroyed: boolean;
  advance(seconds: number): void;
}

interface TickerOptions {
  /** Ticks a second. */
  rate: number;
  tick(milliseconds: number): void;
  draw(between: number): void;
  frames?: Frames;
}

/**
 * The game's time. Ticks come at one rate on every display, while tweens and sprites move with each frame. Paused,
 * ticks and frames still come, so that the buttons of an overlay live, but tweens and sprites stand still.
 */
export class Ticker {
  paused = false;
  /** Those that have begun so far. */
  ticks = 0;
  /** For what answers the player's finger: it runs on while the ticker is paused. */
  readonly feedback = new Tweens();
  private readonly clock: FrameClock;
  private readonly scopes = new Set<Tweens>();
  private readonly animated = new Set<Animated>();
  /** Time of the last tick, and of the last frame, in seconds of game time. */
  private ticked = 0;
  private drawn = 0;

  constructor({ rate, tick, draw, frames }: TickerOptions) {
    this.clock = new FrameClock(
      (seconds) => {
        this.ticked += seconds;
        this.ticks++;
        tick(seconds * 1000);
      },
      {
        rate,
        draw: (between) => {
          const now = this.ticked + between / rate;
          this.advance(Math.max(0, now - this.drawn));
          this.drawn = now;
          draw(between);
        },
        frames,
      },
    );
  }

  start(): void {
    this.clock.start();
  }

  stop(): void {
    this.clock.stop();
  }

  /** Tweens that a screen or panel owns, and ends with `drop` when it goes. */
  scope(): Tweens {
    const tweens = new Tweens();
    this.scopes.add(tweens);
    return tweens;
  }

  drop(tweens: Tweens): void {
    tweens.clear();
    this.scopes.delete(tweens);
  }

  /** Lets something play until it is destroyed. */
  animate(thing: Animated): void {
    this.animated.add(thing);
  }

  private advance(seconds: number): void {
    this.feedback.advance(seconds);
    if (this.paused) return;
    for (const tweens of [...this.scopes]) tweens.advance(seconds);
    for (const thing of this.animated) {
      if (thing.destroyed) this.animated.delete(thing);
      else thing.advance(seconds);
    }
  }
}
