import { spring } from '../../../../kits/event-sheet/behaviours/spring.ts';
import type { CupScreen } from '../../../../kits/event-sheet/cups/parts/cup-screen.ts';
import type { Layer } from '../../../../kits/event-sheet/scene/layer.ts';
import type { Thing } from '../../../../kits/event-sheet/scene/thing.ts';
import { BALL_SIZE, ballAt, GROUND, groundAt, seen } from '../../rules/ball-way.ts';
import { MIDDLE, type Point } from '../../rules/goal.ts';
import type { KeeperMatch } from '../../rules/keeper-match.ts';
import { TOUCH } from '../../rules/shot.ts';

const FRAMES = 16;
/** Seconds for which the ball touches a glove before it bounces off. */
const CONTACT = 0.07;
const GRAVITY = 1150;
const TRAIL = 9;

type Fate = 'flies' | 'bounces' | 'held' | 'past';

/** The ball as the keeper sees it: small before the shot, large at the goal line. */
export class BallView {
  private readonly ball: Thing;
  private readonly shadow: Thing;
  private readonly trail: Thing[];
  private fate: Fate = 'flies';
  private since = 0;
  /** Position of the ball without perspective. */
  private at: Point = { x: 0, y: 0 };
  private speed: Point = { x: 0, y: 0 };
  private size = 1;

  constructor(
    private readonly screen: CupScreen,
    private readonly match: KeeperMatch,
    private readonly layers: Record<'far' | 'near' | 'behind', Layer>,
  ) {
    this.shadow = layers.far.picture('ballshadow', 0, 0, 60, 25);
    this.trail = Array.from({ length: TRAIL }, () => layers.far.picture('trail', 0, 0, 10, 10, { opacity: 0 }));
    this.ball = layers.far.picture('ball', 0, 0, BALL_SIZE, BALL_SIZE);
  }

  /** Puts the ball back on its spot for the next shot. */
  reset(): void {
    this.fate = 'flies';
    this.ball.stretch = 1;
    this.ball.angle = 0;
    this.ball.opacity = this.shadow.opacity = 100;
    this.put(this.layers.far);
    spring(this.screen, this.ball, 0.2, 0.3);
    for (const one of this.trail) one.opacity = 0;
  }

  /** Lets the ball bounce off a glove or the post. */
  bounce(): void {
    const { x } = this.begin('bounces');
    const { random } = this.screen.cup;
    // Keep the ball visible: from a post it bounces towards the middle, from the middle to either side.
    const side = Math.abs(x - MIDDLE) < 150 ? random() - 0.5 : x < MIDDLE ? 0.5 : -0.5;
    this.speed = { x: Math.sign(side) * (130 + 190 * random()), y: -360 - 90 * random() };
    this.ball.stretch = 0.8;
  }

  /** Keeps the ball between both gloves. */
  hold(): void {
    this.begin('held');
  }

  /** Lets the ball fly past the viewer into the net. */
  pass(): void {
    this.begin('past');
    this.put(this.layers.behind);
  }

  /** `hands` is the middle between the gloves. */
  step(seconds: number, hands: Point): void {
    const { ball, match } = this;
    this.since += seconds;
    if (this.fate === 'flies') this.fly(seconds);
    else if (this.fate === 'held') {
      this.at = { x: hands.x, y: hands.y - 12 };
      this.show(1);
    } else if (this.fate === 'past') {
      this.show(1 + 4 * this.since);
      ball.opacity = Math.max(0, 100 - 420 * Math.max(0, this.since - 0.1));
      ball.frame = (ball.frame + 20 * seconds) % FRAMES;
    } else if (this.since > CONTACT) this.fall(seconds);
    if (match.phase !== 'flight') for (const one of this.trail) one.opacity = Math.max(0, one.opacity - 400 * seconds);
  }

  private begin(fate: Fate): Point {
    this.fate = fate;
    this.since = 0;
    this.size = 1;
    this.at = { ...this.match.aim };
    this.put(this.layers.near);
    this.show(1);
    return this.at;
  }

  private fly(seconds: number): void {
    const { ball, shadow, trail, match } = this;
    const { shot, way, phase } = match;
    const { x, y, size } = ballAt(shot, way);
    const ground = groundAt(shot, way);
    const isMoving = phase === 'flight';
    if (way >= TOUCH) this.put(this.layers.near);
    Object.assign(ball, { x, y, width: BALL_SIZE * size, height: BALL_SIZE * size });
    Object.assign(shadow, { x: ground.x, y: ground.y, width: 60 * size, height: 24 * size });
    shadow.opacity = 90 / (1 + (ground.y - y) / 90);
    if (!isMoving) return;
    ball.frame = (ball.frame + 17 * seconds) % FRAMES;
    for (const [i, one] of trail.entries()) {
      const then = ballAt(shot, Math.max(0, way - 0.035 * (i + 1)));
      const width = BALL_SIZE * then.size * (0.8 - 0.06 * i);
      Object.assign(one, { x: then.x, y: then.y, width, height: width });
      one.opacity = way < 0.035 * (i + 1) ? 0 : 44 - 4.6 * i;
    }
  }

  /** The ball falls on the grass in front of the goal, and rolls away. */
  private fall(seconds: number): void {
    const { at, speed, ball } = this;
    ball.stretch += (1 - ball.stretch) * Math.min(1, 14 * seconds);
    this.size = Math.max(0.7, this.size - 0.3 * seconds);
    speed.y += GRAVITY * seconds;
    at.x += speed.x * seconds;
    at.y += speed.y * seconds;
    const floor = GROUND - BALL_SIZE / 2;
    if (at.y > floor) {
      at.y = floor;
      if (speed.y > 150) this.screen.cup.sound.play('ballhitgrass', { volume: -8 });
      speed.y = speed.y > 90 ? -0.5 * speed.y : 0;
      speed.x *= 0.85;
    }
    ball.frame = (ball.frame + (Math.abs(speed.x) / 22) * seconds) % FRAMES;
    this.show(this.size);
  }

  private show(size: number): void {
    const { x, y } = seen(this.at, size);
    const ground = seen({ x: this.at.x, y: GROUND }, Math.min(1, size));
    Object.assign(this.ball, { x, y, width: BALL_SIZE * size, height: BALL_SIZE * size });
    Object.assign(this.shadow, { x: ground.x, y: ground.y, width: 60 * size, height: 24 * size });
    this.shadow.opacity = size > 1 ? 0 : 90 / (1 + Math.max(0, ground.y - y) / 90);
  }

  private put(layer: Layer): void {
    if (this.ball.layer === layer) return;
    layer.add(this.ball);
    this.ball.place(this.ball.x, this.ball.y);
  }
}
