import { angleTo, distance } from '../../../kits/event-sheet/geometry/angles.ts';
import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import type { Thing } from '../../../kits/event-sheet/scene/thing.ts';
import { quad } from '../../../platform/ease.ts';
import { progress } from '../../../platform/numbers.ts';
import type { Disc, Pitch } from './pitch.ts';

/**
 * Seconds from the start of the lesson: the hand has arrived, begins to pull, has pulled, lets go, and starts again.
 */
const COMES = 0.4;
const PULLS = 0.6;
const PULLED = 1.3;
const LETS_GO = 1.8;
const AGAIN = 3;
/** Seconds before the lesson begins. A player who flicks earlier doesn't need it. */
const PATIENCE = 0.7;
const FAR = 140;
const GHOST = 55;

/** Teaches beginners: a hand flicks a piece towards the ball, again and again, until a player has flicked a piece. */
export class FlickLesson {
  private readonly arrow: Thing;
  private readonly ghost: Thing;
  private readonly hand: Thing;
  private time = -PATIENCE;

  constructor(
    layer: Layer,
    private readonly pitch: Pitch,
    width: number,
    height: number,
  ) {
    const unseen = { opacity: 0 };
    this.ghost = layer.picture('disc', 0, 0, 100, 100, unseen);
    this.arrow = layer.picture('arrow', 0, 0, width, height, { originX: 0.25, ...unseen });
    this.hand = layer.picture('hand', 0, 0, 110, 128, { originX: 38 / 110, originY: 14 / 128, ...unseen });
  }

  /** Call it in each step, with the pieces that can be flicked now. Without any piece the lesson is hidden. */
  step(seconds: number, discs: readonly Disc[]): void {
    const { ball } = this.pitch;
    const near = (disc: Disc) => distance(disc.thing, ball);
    const disc = [...discs].sort((a, b) => near(a) - near(b))[0];
    this.time = disc ? this.time + seconds : -PATIENCE;
    if (this.time >= AGAIN) this.time -= AGAIN;
    if (disc) this.show(disc.thing, ball);
    else for (const thing of [this.ghost, this.arrow, this.hand]) thing.opacity = 0;
  }

  private show(disc: Thing, ball: Thing): void {
    const { time, arrow, ghost, hand } = this;
    const far = distance(disc, ball) || 1;
    const way = { x: (ball.x - disc.x) / far, y: (ball.y - disc.y) / far };
    const along = (length: number) => ({ x: disc.x + way.x * length, y: disc.y + way.y * length });
    const pull = quad.inOut(progress(time, PULLS, PULLED));
    const flies = progress(time, LETS_GO, LETS_GO + 0.7);
    Object.assign(hand, along(-FAR * pull));
    hand.zoom = time > COMES && time < LETS_GO ? 0.92 : 1.06;
    hand.opacity = 100 * Math.min(progress(time, 0, COMES), 1 - progress(time, LETS_GO, LETS_GO + 0.3));
    Object.assign(arrow, along(0));
    arrow.angle = angleTo(disc, ball);
    arrow.opacity = time < LETS_GO ? 100 * progress(pull, 0.3, 0.7) : 0;
    Object.assign(ghost, along(far * quad.out(flies)));
    ghost.frame = disc.frame;
    ghost.opacity = flies > 0 ? GHOST * (1 - flies) : 0;
  }
}
