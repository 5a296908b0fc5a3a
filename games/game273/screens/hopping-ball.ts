import { gleam } from '../../../kits/event-sheet/behaviours/gleam.ts';
import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import type { Thing } from '../../../kits/event-sheet/scene/thing.ts';

/** Seconds of a hop, and how high it goes as a share of the ball's size. */
const BEAT = 1.1;
const HIGH = 0.32;
const HOPS = 2 * BEAT;
/** Seconds in which a ball that lands is round again. */
const SPRING = 0.12;

/** How much of a hop is over, this many seconds after the first one began; 0 on the ground. */
const partOfHop = (seconds: number) => (Math.min(seconds, HOPS) / BEAT) % 1;

/** A ball that hops on its shadow: whatever moves the shadow moves them both. */
export class HoppingBall {
  readonly ball: Thing;
  /** How much of its hops it does: 0 lies still. */
  lively = 1;
  private time = HOPS;

  constructor(
    layer: Layer,
    private readonly shadow: Thing,
    public size: number,
    /** Seconds that it lies still after each two hops. */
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

  /** Sends it up, from where it is: it may be in the air. */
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
    // Pressed flat for a moment where it lands, and before it sets off.
    const still = Math.min(now - flown, round - now) / SPRING;
    ball.stretch = 1 - 0.12 * lively * Math.max(0, 1 - high * 16 - still);
    shadow.width = size * 1.5;
    shadow.height = size * 0.15;
    shadow.opacity = 100 - high * 140;
  }
}
