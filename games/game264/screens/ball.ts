import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import type { Thing } from '../../../kits/event-sheet/scene/thing.ts';
import { isUp } from '../rules/body.ts';
import { FLOOR, type Side } from '../rules/court.ts';
import type { Match } from '../rules/match.ts';
import { BEST } from '../rules/throw.ts';

const SIZE = 36;
const FRAMES = 16;
const TRAIL = 9;
/** The ball shines from this many seconds before the best moment for a throw until this many seconds after it. */
const SHINES = 0.1;
/** During a jump, the ball is drawn this far in front of the face. */
const AHEAD = 27;

/** The ball with its shadow, the trail of a throw, and a light at the best moment for a throw. */
export class BallView {
  private readonly ball: Thing;
  private readonly shadow: Thing;
  private readonly shine: Thing;
  private readonly trail: Thing[];
  private turn = 0;
  private steps = 0;
  private ahead = 0;

  constructor(
    below: Layer,
    layer: Layer,
    private readonly mine: Side,
  ) {
    this.shadow = below.picture('monstershadow', 0, FLOOR + 2, 44, 10);
    this.trail = Array.from({ length: TRAIL }, (_, i) =>
      layer.picture('path', 0, 0, 15 - i, 15 - i, { visible: false }),
    );
    this.shine = layer.picture('shine', 0, 0, 96, 96, { additive: true });
    this.ball = layer.picture('basketball', 0, 0, SIZE, SIZE);
  }

  step(match: Match, seconds: number): void {
    const { ball, shadow, shine, trail } = this;
    const { y, vx, isShot } = match.ball;
    const isHeld = match.holder >= 0;
    const holder = match.bodies[match.holder as Side];
    this.ahead += ((holder && isUp(holder) ? AHEAD * holder.face : 0) - this.ahead) * 0.25;
    const x = match.ball.x + this.ahead;
    const isSudden = Math.hypot(x - ball.x, y - ball.y) > 60;
    // Thrown balls spin backwards, and loose balls roll.
    this.turn += (isHeld ? 0 : (isShot ? -1 : 1) * vx * 0.045) * seconds * FRAMES * 0.5;
    ball.frame = ((Math.floor(this.turn) % FRAMES) + FRAMES) % FRAMES;
    if (++this.steps % 2 === 0) {
      for (let i = trail.length - 1; i > 0; i--) trail[i]!.place(trail[i - 1]!.x, trail[i - 1]!.y);
      trail[0]!.place(ball.x, ball.y);
    }
    trail.forEach((spot, i) => {
      spot.visible = isShot;
      spot.opacity = isSudden ? 0 : 70 - 7 * i;
    });
    if (isSudden) for (const thing of [ball, ...trail]) thing.place(x, y);
    ball.x = x;
    ball.y = y;
    shadow.place(x, shadow.y);
    shadow.opacity = 90 / (1 + (FLOOR - y) / 90);
    const body = match.bodies[this.mine];
    const part = match.holder === this.mine && isUp(body) ? 1 - Math.abs(body.air - BEST) / SHINES : 0;
    shine.visible = part > 0;
    shine.opacity = 100 * Math.max(0, part);
    shine.zoom = 0.7 + 0.5 * Math.max(0, part);
    shine.place(x, y);
  }
}
