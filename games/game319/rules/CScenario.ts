import {
  type Ball3D,
  BallWorld,
  type Body,
  type Contact,
} from '../../../kits/class-per-file-studio/ball-3d/BallWorld.ts';
import { box, ground, lying, upright } from '../../../kits/class-per-file-studio/ball-3d/shapes.ts';
import { type Vec3, vec } from '../../../kits/class-per-file-studio/ball-3d/vectors.ts';
import type { Settings } from './settings.ts';

/** Receives the events of the ball in the physics world. */
export interface ShotListener {
  /** `point`: where the ball has hit the gloves, measured from their centre. */
  keeperSave(point: Vec3): void;
  goal(): void;
  ballFadeForReset(): void;
  /** Called when the ball hits the net. `force` is the square of its horizontal speed. */
  goalAnimation(force: number): void;
  hear(sound: string, volume: number): void;
}

/**
 * The physics world of a match: x points to the right, y towards the striker, and z up. The keeper's eye is at 0, 0, 0,
 * behind the goal line and 10 units above the ground.
 */
export class CScenario {
  private readonly world: BallWorld;
  private readonly field: Body;
  private readonly goal: Body;
  private readonly hand: Body;

  constructor(
    private readonly settings: Settings,
    private readonly listener: Partial<ShotListener>,
  ) {
    const { BALL_RADIUS, BALL_MASS, BALL_LINEAR_DAMPING, POSITION_BALL } = settings;
    const world = new BallWorld({
      position: POSITION_BALL,
      radius: BALL_RADIUS,
      mass: BALL_MASS,
      damping: BALL_LINEAR_DAMPING,
    });
    this.world = world;
    this.field = world.add({
      shapes: [ground],
      position: vec(0, 0, settings.FIELD_Z),
      surface: { friction: 0.2, restitution: 0.3 },
      touched: () => this.fieldCollision(),
    });
    const { POLE_RIGHT_LEFT_SIZE: post, POLE_UP_SIZE: bar } = settings;
    this.goal = world.add({
      shapes: [
        upright(post.radius, post.height, vec(bar.height / 2)),
        upright(post.radius, post.height, vec(-bar.height / 2)),
        lying(bar.radius, bar.height, vec(0, 0, post.height / 2)),
      ],
      position: settings.GOAL_POSITION,
      touched: () => this.poleCollision(),
    });
    const { BACK_WALL_GOAL_SIZE: back, LEFT_RIGHT_WALL_GOAL_SIZE: side, UP_WALL_GOAL_SIZE: roof } = settings;
    world.add({
      shapes: [box(back), box(side, vec(-back.x)), box(side, vec(back.x)), box(roof, vec(0, 0, back.z))],
      position: settings.BACK_WALL_GOAL_POSITION,
      surface: { friction: 0.1, restitution: 0.5 },
      touched: () => this.goalCollision(),
    });
    world.add({
      shapes: [box(back)],
      position: settings.GOAL_LINE_POS,
      reports: true,
      touched: () => this.lineGoalCollision(),
    });
    this.hand = world.add({
      shapes: [box(settings.HAND_KEEPER_SIZE)],
      position: settings.HAND_KEEPER_POSITION,
      surface: { friction: 0.5, restitution: 0.1 },
      touched: (contact) => this.handCollision(contact),
    });
  }

  ballBody(): Ball3D {
    return this.world.ball;
  }

  getHandKeeperBody(): Body {
    return this.hand;
  }

  getGoalBody(): Body {
    return this.goal;
  }

  getFieldBody(): Body {
    return this.field;
  }

  /** Pushes the ball. Other bodies can't be pushed. */
  addImpulse(body: Ball3D, impulse: Vec3): void {
    if (body === this.world.ball) this.world.addImpulse(impulse);
  }

  setElementVelocity(body: Ball3D, velocity: Vec3): void {
    body.velocity = velocity;
  }

  setElementAngularVelocity(body: Ball3D, velocity: Vec3): void {
    body.angularVelocity = velocity;
  }

  /** Puts the ball back where shots start. */
  resetBall(): void {
    this.world.putBall(this.settings.POSITION_BALL);
  }

  update(): void {
    this.world.step(this.settings.PHYSICS_STEP);
  }

  destroyWorld(): void {
    this.world.clear();
  }

  fieldCollision(): void {
    this.listener.ballFadeForReset?.();
    this.listener.hear?.('drop_bounce_grass', 1);
  }

  poleCollision(): void {
    this.listener.hear?.('kick', 1);
  }

  goalCollision(): void {
    const { x, y } = this.world.ball.velocity;
    this.listener.goalAnimation?.(x * x + y * y);
  }

  lineGoalCollision(): void {
    this.listener.goal?.();
  }

  handCollision({ point }: Contact): void {
    this.listener.keeperSave?.(point);
  }
}
