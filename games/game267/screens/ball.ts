import { angleOf } from '../../../kits/event-sheet/geometry/angles.ts';
import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import type { Thing } from '../../../kits/event-sheet/scene/thing.ts';
import type { Match } from '../rules/match.ts';
import { BALL, perspective, seenBall } from '../rules/pitch.ts';
import { Standing } from './standing.ts';

const TURNS = 12;
/** After this many units, a rolling ball shows its next frame. */
const ROLLS = 9;
const SIZE = 2 * BALL.radius;

/** The ball at the footballer's feet or in flight, with its shadow, and with fire behind a full shot. */
export class BallView {
  readonly thing: Standing;
  private readonly shadow: Thing;
  private readonly fire: Standing;

  constructor(
    private readonly screen: GameScreen,
    private readonly match: Match,
    enemies: Layer,
    shadows: Layer,
  ) {
    this.shadow = shadows.picture('ballshadow', BALL.x, BALL.y, 44, 20);
    this.fire = enemies.add(
      new Standing('comet', BALL.x, BALL.y, { width: 64, height: 170, originY: 0.19, opacity: 0 }),
    );
    this.thing = enemies.add(new Standing('ball', BALL.x, BALL.y - BALL.radius, { width: SIZE, height: SIZE }));
  }

  step(): void {
    const { thing, shadow, fire, match } = this;
    const { ball } = match;
    if (!ball) {
      if (thing.ground !== BALL.y) this.lie();
      return;
    }
    const { x, y, radius } = seenBall(ball);
    // The direction in which the ball flies on the screen, not over the ground.
    if (ball.time > 0.03) fire.angle = angleOf(x - thing.x, y - thing.y) + 90;
    thing.x = x;
    thing.y = y;
    thing.ground = ball.y;
    thing.width = thing.height = 2 * radius;
    thing.frame = Math.floor((BALL.y - ball.y) / ROLLS) % TURNS;
    thing.opacity = 100;
    const size = perspective(ball.y) * (1 + ball.height / 120);
    Object.assign(shadow, { x: x + ball.height * 0.4, y: ball.y, width: 44 * size, height: 20 * size });
    shadow.opacity = 100 / (1 + ball.height / 60);
    const grown = Math.min(1, ball.time / 0.2);
    Object.assign(fire, { x, y, ground: ball.y - 0.5, width: 64 * size, height: 170 * size * grown });
    fire.opacity = ball.strength >= 100 ? 100 : Math.max(0, ball.strength - 50);
  }

  /** Puts the next ball at the footballer's feet. */
  lie(): void {
    const { thing, shadow, fire, screen } = this;
    fire.opacity = 0;
    thing.width = thing.height = SIZE;
    thing.frame = 0;
    thing.ground = BALL.y;
    thing.place(BALL.x, BALL.y - BALL.radius);
    thing.opacity = 0;
    screen.time.to(thing, { opacity: 100 }, 0.12);
    shadow.place(BALL.x, BALL.y);
    Object.assign(shadow, { width: 44, height: 20, opacity: 100 });
  }

  hide(): void {
    this.thing.visible = this.shadow.visible = this.fire.visible = false;
  }
}
