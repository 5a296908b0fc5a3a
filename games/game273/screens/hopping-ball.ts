import { gleam } from '../../../kits/event-sheet/behaviours/gleam.ts';
import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import type { Thing } from '../../../kits/event-sheet/scene/thing.ts';

/** Seconds that a hop takes, and its height as a share of the ball's size. */
const BEAT = 1.1;
const HIGH = 0.32;
const HOPS = 2 * BEAT;
/** Seconds until a ball that has landed is round again. */
const SPRING = 0.12;

/** Returns how much of the current hop is over, this many seconds after the first hop began. 0 means on the ground. */
const partOfHop = (seconds: number) => (Math.min(seconds, HOPS) / BEAT) % 1;

/** A ball that hops above its shadow. To move both, move the shadow. */
export class HoppingBall {
  readonly ball: Thing;
  /** How high the ball hops: from 0 (not at all) to 1. */
  lively = 1;
  private time = HOPS;

  constructor(
    layer: Layer,
    private readonly shadow: Thing,
    public size: number,
    /** Seconds that the ball rests after every two hops. */
    private readonly pause = 0,
  ) {
    const { x, y } = shadow;
    this.ball = layer.picture('ball', x, y - size / 2, size, size);
    gleam(layer, 'ballgleam', this.ball);
    this.ball.does({
      step: (seconds) => {
        this.time += seconds;
      },
      follow: () => this.hop(),
    });
  }

  /** Makes the ball hop. If it is in the air, it rises from there. */
  start(): void {
    const part = partOfHop(this.time % (HOPS + this.pause));
    this.time = Math.min(part, 1 - part) * BEAT;
  }

  private hop(): void {
    const { ball, shadow, size, lively, time, pause } = this;
    const round = HOPS + pause;
    const now = time % round;
    const flown = Math.min(now, HOPS);
    const part = partOfHop(now);
    const high = lively * 4 * part * (1 - part) * HIGH;
    ball.width = ball.height = size;
    ball.x = shadow.x;
    ball.y = shadow.y + 2 - size * (0.5 + high);
    ball.angle = Math.sin(Math.floor(time / round) * HOPS + flown) * 14 * lively;
    // The ball is flat for a moment when it lands, and before it jumps.
    const still = Math.min(now - flown, round - now) / SPRING;
    ball.stretch = 1 - 0.12 * lively * Math.max(0, 1 - high * 16 - still);
    shadow.width = size * 1.5;
    shadow.height = size * 0.15;
    shadow.opacity = 100 - high * 140;
  }
}
