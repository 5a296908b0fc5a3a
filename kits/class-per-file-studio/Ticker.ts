import { FrameClock, type Frames } from '../../platform/clock.ts';
import { Tweens } from '../../platform/tweens.ts';

/** An object that animates itself while the ticker runs. */
interface Animated {
  readonly destroyed: boolean;
  advance(seconds: number): void;
}

interface TickerOptions {
  /** Ticks per second. */
  rate: number;
  tick(milliseconds: number): void;
  draw(between: number): void;
  frames?: Frames;
}

/**
 * The game's time. Ticks come at the same rate on every display, while tweens and sprites move with each frame. While
 * the ticker is paused, tweens and sprites don't move. But ticks and frames still come, so that the buttons of an
 * overlay work.
 */
export class Ticker {
  paused = false;
  /** Number of ticks so far. */
  ticks = 0;
  /** Tweens that react to the player's touch. They continue while the ticker is paused. */
  readonly feedback = new Tweens();
  private readonly clock: FrameClock;
  private readonly scopes = new Set<Tweens>();
  private readonly animated = new Set<Animated>();
  /** Times of the last tick and of the last frame, in seconds of game time. */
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

  /** Creates tweens for a screen or panel, which must end them with `drop` when it closes. */
  scope(): Tweens {
    const tweens = new Tweens();
    this.scopes.add(tweens);
    return tweens;
  }

  drop(tweens: Tweens): void {
    tweens.clear();
    this.scopes.delete(tweens);
  }

  /** Animates an object until it is destroyed. */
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
