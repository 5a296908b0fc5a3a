import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import type { Thing } from '../../../kits/event-sheet/scene/thing.ts';

/** Lays the stadium's light on a ball: it doesn't turn with it. */
export function light(layer: Layer, ball: Thing): void {
  const gleam = layer.picture('ballgleam', ball.x, ball.y, ball.width, ball.height);
  gleam.does({
    follow() {
      const { x, y, width, height, zoom, stretch } = ball;
      Object.assign(gleam, { x, y, width, height, zoom, stretch });
    },
  });
}

/** Seconds from one hop to the next, and how high it goes as a share of the ball's size. */
const BEAT = 1.1;
const HIGH = 0.32;

/** A ball that hops on its shadow: whatever moves the shadow moves them both. */
export class HoppingBall {
  readonly ball: Thing;
  /** Too heavy to hop. */
  rests = false;
  private time = 0;

  constructor(
    layer: Layer,
    readonly shadow: Thing,
    public size: number,
  ) {
    const { x, y } = shadow;
    this.ball = layer.picture('ball', x, y - size / 2, size, size);
    light(layer, this.ball);
    this.ball.does({
      step: (seconds) => {
        this.time += seconds;
      },
      follow: () => this.hop(),
    });
  }

  /** Begins anew, from the ground. */
  start(): void {
    this.time = 0;
  }

  private hop(): void {
    const { ball, shadow, size, rests, time } = this;
    const part = (time / BEAT) % 1;
    const high = rests ? 0 : 4 * part * (1 - part) * HIGH;
    ball.width = ball.height = size;
    ball.x = shadow.x;
    ball.y = shadow.y + 2 - size * (0.5 + high);
    ball.angle = Math.sin(time) * 14;
    // Pressed flat for a moment where it lands.
    ball.stretch = rests ? 1 : 1 - 0.12 * Math.max(0, 1 - high * 16);
    shadow.width = size * 1.5;
    shadow.height = size * 0.15;
    shadow.opacity = 100 - high * 140;
  }
}
