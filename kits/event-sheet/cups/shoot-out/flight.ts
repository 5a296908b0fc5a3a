import { angleOf, cosine, type Point, sine } from '../../geometry/angles.ts';
import { BallHeight, OVER } from './height.ts';
import { BAR, BOARDS, GOAL_LINE, isAtGoal, NET, POSTS, SAVING, SPOT, scaleAt, THICK } from './pitch.ts';

const SPEED = 550;
const BALL = 40;
/** Height of the ball's middle above its mark on the ground, at full size. */
const RADIUS = 20;

export type Met = 'goal' | 'over' | 'boards' | 'frame' | 'keeper';

/** The flight of the ball from the penalty spot. `mark` is the point on the ground below the ball. */
export class Flight {
  readonly mark: Point = { ...SPOT };
  readonly height = new BallHeight();
  speed = 0;
  /** The result of the kick. Later contacts don't change it. */
  met: Met | undefined;
  isKicked = false;
  private direction = -90;
  private acceleration = 0;
  /** Whether the ball has crossed the goal line between the posts. */
  private isInside = false;

  constructor(
    /** Whether the keeper reaches a ball with this middle and radius. */
    private readonly isHeld: (ball: Point, radius: number) => boolean,
    /** Whether the ball can hit the posts and the crossbar. */
    private readonly hasFrame: () => boolean = () => true,
  ) {}

  get scale(): number {
    return scaleAt(this.mark.y);
  }

  /** The position where the ball is drawn. */
  get ball(): Point {
    const { mark, scale, height } = this;
    return { x: mark.x, y: mark.y - (height.height + RADIUS) * scale };
  }

  get radius(): number {
    return (BALL / 2) * this.scale;
  }

  /** Whether the ball is behind the goal, so that net and posts are drawn over it. */
  get isBehind(): boolean {
    return this.mark.y <= GOAL_LINE + 10 && this.met !== 'goal' && this.met !== 'keeper' && this.met !== 'frame';
  }

  get hasGone(): boolean {
    const { x, y } = this.ball;
    const far = this.radius;
    return x < -far || x > 800 + far || y < -far || y > 450 + far;
  }

  /** Shoots the ball towards a place above the goal line. */
  kick(aim: Point): void {
    this.isKicked = true;
    this.speed = SPEED;
    this.direction = angleOf(aim.x - this.mark.x, GOAL_LINE - this.mark.y);
    this.height.kick(GOAL_LINE - aim.y);
    this.height.hasRoof = isAtGoal(aim);
  }

  /** Moves the ball. If it hits something for the first time, the function returns what it is. */
  step(seconds: number): Met | undefined {
    if (!this.isKicked) return undefined;
    const before = this.mark.y;
    this.height.step(seconds);
    this.speed = Math.max(0, this.speed + this.acceleration * seconds);
    this.mark.x += cosine(this.direction) * this.speed * seconds;
    this.mark.y += sine(this.direction) * this.speed * seconds;
    if (this.met) return undefined;
    this.met = this.look(before);
    if (this.met) this.turn(this.met);
    return this.met;
  }

  private look(before: number): Met | undefined {
    const { mark, ball, radius } = this;
    const isBetween = mark.x > POSTS[0] && mark.x < POSTS[1];
    if (isBetween && mark.y < SAVING.to && mark.y > SAVING.from && this.isHeld(ball, radius)) return 'keeper';
    if (before > GOAL_LINE && mark.y <= GOAL_LINE) {
      const reach = radius + THICK;
      const meetsPost = ball.y > BAR - reach && POSTS.some((post) => Math.abs(mark.x - post) < reach);
      const meetsBar = isBetween && Math.abs(ball.y - BAR) < reach;
      if ((meetsPost || meetsBar) && this.hasFrame()) return 'frame';
      this.isInside = isBetween;
    }
    if (this.isInside && mark.y <= NET) return this.height.height < OVER ? 'goal' : 'over';
    return mark.y <= BOARDS ? 'boards' : undefined;
  }

  /** Stops the ball in the net or at the boards, or lets it bounce off the keeper or the frame. */
  private turn(met: Met): void {
    if (met === 'keeper' || met === 'frame') {
      this.speed *= 0.3;
      this.acceleration = -20;
      // The ball returns to the pitch, and keeps its sideways direction.
      this.direction = -this.direction;
      this.height.speed *= met === 'frame' ? -0.2 : 0.2;
    } else if (met !== 'over') {
      this.speed *= 0.02;
      this.acceleration = -10;
      this.height.speed *= 0.2;
    }
  }
}
