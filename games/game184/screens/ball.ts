import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import type { Thing } from '../../../kits/event-sheet/scene/thing.ts';
import type { Match } from '../rules/match.ts';
import { PITCH, STEP } from '../rules/tune.ts';
import { piece } from './pieces.ts';

/** Speed above which the ball leaves a trail, the parts of the trail, and the steps between two parts. */
const FAST = 120;
const PARTS = 6;
const APART = 2;

/** The ball with its shadow, and with a trail behind a hard shot. In a goal, the ball is drawn under the net. */
export class BallPicture {
  readonly ball: Thing;
  private readonly shadow: Thing;
  private readonly trail: readonly Thing[];
  private readonly been: { x: number; y: number }[] = [];
  private rolled = 0;

  constructor(
    ground: Layer,
    private readonly net: Layer,
    private readonly pitch: Layer,
  ) {
    this.shadow = piece(ground, 'shadow', 0, 0, { frame: 1, opacity: 35 });
    this.trail = Array.from({ length: PARTS }, (_, i) =>
      ground.picture('', 0, 0, PARTS - i, PARTS - i, { tint: i < 2 ? 0xffffff : 0xffe890, opacity: 80 - i * 12 }),
    );
    this.ball = piece(pitch, 'ball', 0, 0);
  }

  show(match: Match): void {
    const { ball, shadow, trail, been, net, pitch } = this;
    const { x, y, kind, radius, vx, vy, pace } = match.ball;
    const speed = match.owner ? match.owner.speed : Math.hypot(vx, vy) * pace;
    const isInNet = x < PITCH.left || x > PITCH.right;
    const layer = isInNet ? net : pitch;
    if (ball.layer !== layer) layer.add(ball);
    Object.assign(ball, { x, y });
    Object.assign(shadow, { x: x + 2, y: y + radius - 1 });
    this.rolled += speed * STEP;
    ball.picture = kind === 0 ? 'rolling' : 'ball';
    ball.frame = kind === 0 ? Math.floor(this.rolled / 4) % 4 : kind;
    been.unshift({ x, y });
    if (been.length > PARTS * APART + 1) been.pop();
    trail.forEach((part, i) => {
      const at = been[(i + 1) * APART];
      part.visible = !match.owner && speed > FAST && at !== undefined;
      if (at) part.place(at.x, at.y);
    });
  }

  set opacity(opacity: number) {
    this.ball.opacity = opacity;
    this.shadow.opacity = opacity && 35;
  }
}
