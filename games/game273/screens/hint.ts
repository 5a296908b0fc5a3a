import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import type { Thing } from '../../../kits/event-sheet/scene/thing.ts';
import type { World } from '../world.ts';

/** Seconds that the ball must rest before the hand appears. A player who has never kicked it sees the hand sooner. */
const PATIENCE = { beginner: 0.9, player: 6 };
/** Seconds from one tap to the next. */
const BEAT = 0.9;

/** A hand that taps on the resting ball. It is the only explanation of the game. */
export class Hint {
  private readonly hand: Thing;
  private waited = 0;

  constructor(
    private readonly world: World,
    private readonly ball: Thing,
    layer: Layer,
  ) {
    this.hand = layer.picture('hand', 0, 0, 150, 190, { opacity: 0 });
  }

  step(seconds: number): void {
    const { hand, ball, world } = this;
    const { times, score } = world.globals;
    const still = score === 0 && Math.abs(ball.went.x) + Math.abs(ball.went.y) < 1;
    this.waited = still ? this.waited + seconds : 0;
    const time = this.waited - (times === 0 ? PATIENCE.beginner : PATIENCE.player);
    hand.opacity = Math.max(0, Math.min(100, time * 400));
    const away = 0.5 + 0.5 * Math.cos((time / BEAT) * 2 * Math.PI);
    hand.x = ball.x + 22 + 16 * away;
    hand.y = ball.y + 92 + 34 * away;
    hand.zoom = 0.94 + 0.08 * away;
  }
}
