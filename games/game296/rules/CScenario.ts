import {
  type Ball3D,
  BallWorld,
  type Body,
  type Contact,
} from '../../../kits/class-per-file-studio/ball-3d/BallWorld.ts';
import { box, ground, lying, upright } from '../../../kits/class-per-file-studio/ball-3d/shapes.ts';
import { plus, times, type Vec3, vec } from '../../../kits/class-per-file-studio/ball-3d/vectors.ts';
import type { Settings } from './settings.ts';

const NET = { friction: 0.1, restitution: 0.01 };
const GRASS = { friction: 0.2, restitution: 0.3 };
/** Seconds after which every kick has reached the goal or missed it. */
const LONGEST_FLIGHT = 3;

/** Callbacks for things that the ball touches. Each contact calls one of them once. */
interface Contacts {
  fieldCollision?(contact: Contact): void;
  poleCollide?(contact: Contact): void;
  netCollide?(contact: Contact): void;
  areaGoal?(): void;
}

/** When and where a kick crosses the goal line. */
export interface Crossing {
  /** Milliseconds after the kick. */
  time: number;
  at: Vec3;
}

interface Size {
  width: number;
  depth: number;
  height: number;
}

const block = ({ width, depth, height }: Size, at?: Vec3) => box(vec(width, depth, height), at);

/** The physics world of a penalty: ball, grass and goal. x points to the kicker's right, y to the goal, and z up. */
export class CScenario {
  private readonly world: BallWorld;
  private readonly field: Body;
  private readonly goal: Body;

  constructor(
    private readonly settings: Settings,
    contacts: Contacts,
  ) {
    const { POSITION_BALL, BALL_RADIUS, BALL_MASS, BALL_LINEAR_DAMPING, GROUND_Z } = settings;
    const { POLE_RIGHT_LEFT_SIZE: post, POLE_UP_SIZE: bar, BACK_WALL_GOAL_POSITION: middle } = settings;
    const { BACK_WALL_GOAL_SIZE: back, LEFT_RIGHT_WALL_GOAL_SIZE: side, UP_WALL_GOAL_SIZE: top } = settings;
    this.world = new BallWorld({
      position: POSITION_BALL,
      radius: BALL_RADIUS,
      mass: BALL_MASS,
      damping: BALL_LINEAR_DAMPING,
    });
    this.field = this.world.add({
      shapes: [ground],
      position: vec(0, 0, GROUND_Z),
      surface: GRASS,
      touched: (contact) => contacts.fieldCollision?.(contact),
    });
    this.goal = this.world.add({
      shapes: [
        upright(post.radius_top, post.height, vec(-bar.height / 2)),
        upright(post.radius_top, post.height, vec(bar.height / 2)),
        lying(bar.radius_top, bar.height, vec(0, 0, post.height / 2)),
      ],
      position: vec(middle.x, middle.y - top.depth, middle.z),
      touched: (contact) => contacts.poleCollide?.(contact),
    });
    this.world.add({
      shapes: [
        block(back),
        block(side, vec(-back.width)),
        block(side, vec(back.width)),
        block(top, vec(0, 0, back.height)),
      ],
      position: middle,
      surface: NET,
      touched: (contact) => contacts.netCollide?.(contact),
    });
    const areas = settings.SHOW_AREAS_GOAL ? areasGoal(settings) : [{ size: back, position: settings.GOAL_LINE_POS }];
    for (const { size, position } of areas)
      this.world.add({ shapes: [block(size)], position, reports: true, touched: () => contacts.areaGoal?.() });
  }

  update(): void {
    this.world.step(this.settings.PHYSICS_STEP);
  }

  /** Pushes the ball through its centre, so that it gets no spin. */
  addImpulse(_body: Ball3D, impulse: Vec3): void {
    this.world.addImpulse(impulse);
  }

  /** Applies a force during the next step. */
  addForce(_body: Ball3D, force: Vec3): void {
    this.world.addImpulse(times(force, this.settings.PHYSICS_STEP));
  }

  destroyWorld(): void {
    this.world.clear();
  }

  /** Puts the ball back on the penalty spot, at rest. */
  resetBall(): void {
    this.world.putBall(this.settings.POSITION_BALL);
  }

  ballBody(): Ball3D {
    return this.world.ball;
  }

  getFieldBody(): Body {
    return this.field;
  }

  getGoalBody(): Body {
    return this.goal;
  }

  setElementVelocity(body: Ball3D, velocity: Vec3): void {
    body.velocity = velocity;
  }

  setElementAngularVelocity(body: Ball3D, velocity: Vec3): void {
    body.angularVelocity = velocity;
  }

  setElementLinearDamping(body: Ball3D, damping: number): void {
    body.damping = damping;
  }

  getBodyVelocity(body: Ball3D): Vec3 {
    return body.velocity;
  }
}

/** The areas of the goal, row by row from the upper left. */
function areasGoal({ NUM_AREA_GOAL: { w, h }, AREA_GOAL_PROPERTIES: size, FIRST_AREA_GOAL_POS: first }: Settings) {
  return Array.from({ length: w * h }, (_, i) => ({
    size,
    position: plus(first, times(vec((i % w) * size.width, 0, -Math.floor(i / w) * size.height), 2)),
  }));
}

/** Simulates a kick in a separate physics world. Returns undefined if the kick misses the goal. */
export function foresee(settings: Settings, impulse: Vec3): Crossing | undefined {
  let crossed = false;
  const scenario = new CScenario(settings, {
    areaGoal: () => {
      crossed = true;
    },
  });
  const ball = scenario.ballBody();
  scenario.addImpulse(ball, impulse);
  const { PHYSICS_ACCURACY, FPS } = settings;
  for (let tick = 1; tick <= LONGEST_FLIGHT * FPS; tick++)
    for (let step = 0; step < PHYSICS_ACCURACY; step++) {
      scenario.update();
      if (crossed) return { time: (tick * 1000) / FPS, at: ball.position };
    }
  return undefined;
}
