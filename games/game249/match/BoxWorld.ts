import { type Body, Box, Circle, RevoluteJoint, World } from 'planck';
import { type Goal, LEANS } from '../rules/goals.ts';
import { GROUNDS, isBar, SPINNING_GROUND } from '../rules/grounds.ts';
import { getRad } from '../rules/maths.ts';
import { BALLS, type BallRecord } from './ball-kinds.ts';
import { type ContactHearer, ContactListenerOneSidePlatform } from './ContactListenerOneSidePlatform.ts';

// One unit is one pixel. The physics engine moves nothing by more than two units a step. Shots and jumps are fast
// enough to reach this limit, so it is the game's top speed.

const GRAVITY = 150;
const TIME_STEP = 1 / 96;
const ITERATIONS = 48;
const TORQUE = 100_000_000;
const HEAD = { radius: 20, density: 100 };
const LEG_WIDTH = 15;
/** Units from the middle of a leg up to the middle of its head. */
const LEG_HANGS = 22.5;

/** Collision filter. Two bodies collide if each one's mask has a bit of the other one's category. */
interface Filter {
  categoryBits: number;
  maskBits: number;
}
const MOVING: Filter = { categoryBits: 15, maskBits: 15 };
const GROUND: Filter = { categoryBits: 1, maskBits: 15 };
const FIXED: Filter = { categoryBits: 1, maskBits: 1 };
const LEG: Filter = { categoryBits: 1, maskBits: 8 };
const PIVOT: Filter = { categoryBits: 1, maskBits: 65535 };

interface BoxOptions {
  tag: string;
  /** In radians. */
  angle?: number;
  filter?: Filter;
  friction?: number;
  restitution?: number;
  dynamic?: boolean;
}

// Walls and ceiling: tag, middle, size, and angle in degrees.
const WALLS = [
  ['LEFT_WALL', 10, 240, 10, 480, 0],
  ['RIGHT_WALL', 790, 240, 10, 480, 0],
  ['CEILING', 370, 0, 740, 10, 0],
  ['edge1', 50, 50, 60, 200, 45],
  ['edgex', -20, 240, 60, 520, 8],
  ['edgey', 240, -20, 520, 60, -8],
  ['edge2', 750, 50, 60, 200, -45],
  ['edge2x', 820, 240, 60, 520, -8],
  ['edge2y', 560, -20, 520, 60, 8],
] as const;

interface Obstacle {
  body: Body;
  /** Size of the obstacle's picture. */
  width: number;
  height: number;
  round: boolean;
}

interface BoxWorldOptions {
  /** The club on whose ground the match is played. */
  club: number;
  goals: { left: Goal; right: Goal };
  /** Whether the computer plays on the left. Its leg is shorter. */
  computer: boolean;
  hearer: ContactHearer;
}

/** The physics from a kick-off to the next goal: the ground, two heads with a swinging leg each, and the ball. */
export class BoxWorld {
  readonly World = new World({ gravity: { x: 0, y: GRAVITY } });
  B2Ball: Body;
  /** Heads by player: 0 plays on the left, 1 on the right. */
  readonly pList: Body[] = [];
  /** Legs by player. */
  readonly rackList: Body[][] = [[], []];
  /** Joints that turn the legs. The first list holds them by player. */
  readonly jList: RevoluteJoint[][] = [[]];
  readonly obstacles: Obstacle[] = [];
  private readonly crossbars: { left: Body[]; right: Body[] };

  constructor({ club, goals, computer, hearer }: BoxWorldOptions) {
    const listener = new ContactListenerOneSidePlatform(hearer);
    this.World.on('begin-contact', (contact) => listener.beginContact(contact));
    this.createBox(400, 430, 800, 100, { tag: 'GROUND', filter: GROUND, friction: 0.5 });
    for (const [tag, x, y, width, height, degrees] of WALLS)
      this.createBox(x, y, width, height, { tag, angle: getRad(degrees) });
    this.addObstacles(club);
    const bars = (side: 'left' | 'right') =>
      goals[side].bars.map(([x, y, width], i) =>
        this.createBox(x, y, width, 10, { tag: 'POST', angle: getRad(LEANS[side][i]!) }),
      );
    const right = bars('right');
    this.crossbars = { left: bars('left'), right };
    this.addPlayer(0, 225, computer ? 30 : 50);
    this.addPlayer(1, 575, 50);
    this.B2Ball = this.createCircle(400, 130, 'BALL', BALLS.normal, true);
  }

  step(): void {
    this.World.step(TIME_STEP, ITERATIONS, ITERATIONS);
  }

  /** Moves the crossbars to fit goals of this size. They keep their width. */
  changeGoals(goals: { left: Goal; right: Goal }): void {
    for (const side of ['left', 'right'] as const)
      this.crossbars[side].forEach((bar, i) => {
        const [x, y] = goals[side].bars[i]!;
        bar.setTransform({ x, y }, getRad(LEANS[side][i]!));
      });
  }

  /** Replaces the ball by another kind, which continues with the same position, speed and spin. */
  changeBall(record: BallRecord): void {
    const old = this.B2Ball;
    const { x, y } = old.getPosition();
    const ball = this.createCircle(x, y, 'BALL', record, true);
    ball.setLinearVelocity(old.getLinearVelocity());
    ball.setAngularVelocity(old.getAngularVelocity());
    this.World.destroyBody(old);
    this.B2Ball = ball;
  }

  private createBox(x: number, y: number, width: number, height: number, o: BoxOptions): Body {
    const { tag, angle = 0, filter = FIXED, friction = 0.2, restitution = 0, dynamic = false } = o;
    const body = this.World.createBody({
      type: dynamic ? 'dynamic' : 'static',
      position: { x, y },
      angle,
      allowSleep: false,
      userData: tag,
    });
    body.createFixture({
      shape: new Box(width / 2, height / 2),
      density: 1,
      friction,
      restitution,
      filterCategoryBits: filter.categoryBits,
      filterMaskBits: filter.maskBits,
    });
    return body;
  }

  private createCircle(x: number, y: number, tag: string, record: BallRecord, dynamic: boolean): Body {
    const body = this.World.createBody({ type: dynamic ? 'dynamic' : 'static', position: { x, y }, userData: tag });
    body.createFixture({
      shape: new Circle(record.radius),
      density: record.density,
      friction: record.friction,
      restitution: record.rest,
      filterCategoryBits: MOVING.categoryBits,
      filterMaskBits: MOVING.maskBits,
    });
    return body;
  }

  private addObstacles(club: number): void {
    for (const row of GROUNDS[club] ?? []) {
      if (isBar(row)) {
        const [x, y, width, height, degrees] = row;
        const dynamic = club === SPINNING_GROUND;
        const body = this.createBox(x, y, width, height, { tag: '???', angle: getRad(degrees), dynamic });
        if (dynamic) this.pin(body);
        this.obstacles.push({ body, width, height, round: false });
      } else {
        const [x, y, radius] = row;
        const body = this.createCircle(x, y, '???', { ...BALLS.normal, radius }, false);
        this.obstacles.push({ body, width: 2 * radius, height: 2 * radius, round: true });
      }
    }
  }

  /** Lets a bar turn around its middle. */
  private pin(bar: Body): void {
    const pivot = this.World.createBody({ position: bar.getPosition(), userData: '' });
    pivot.createFixture({
      shape: new Circle(5),
      density: 0,
      friction: 0,
      restitution: 0.01,
      filterCategoryBits: PIVOT.categoryBits,
      filterMaskBits: PIVOT.maskBits,
    });
    const middle = { x: 0, y: 0 };
    this.World.createJoint(new RevoluteJoint({ bodyA: pivot, bodyB: bar, localAnchorA: middle, localAnchorB: middle }));
  }

  private addPlayer(index: number, x: number, legLength: number): void {
    const head = this.World.createBody({
      type: 'dynamic',
      position: { x, y: 350 },
      fixedRotation: true,
      angularDamping: 1,
      userData: `PLAYER${index}`,
    });
    head.createFixture({
      shape: new Circle(HEAD.radius),
      density: HEAD.density,
      friction: 0,
      restitution: 0.01,
      filterCategoryBits: MOVING.categoryBits,
      filterMaskBits: MOVING.maskBits,
    });
    const leg = this.createBox(x, 300, LEG_WIDTH, legLength, {
      tag: `RACKET${index}`,
      filter: LEG,
      friction: 0.5,
      restitution: 1,
      dynamic: true,
    });
    const joint = this.World.createJoint(
      new RevoluteJoint({
        bodyA: head,
        bodyB: leg,
        localAnchorA: { x: 0, y: 0 },
        localAnchorB: { x: 0, y: -LEG_HANGS },
        referenceAngle: 0,
        enableMotor: true,
        motorSpeed: 0,
        maxMotorTorque: TORQUE,
      }),
    )!;
    this.pList[index] = head;
    this.rackList[index] = [leg];
    this.jList[0]![index] = joint;
  }
}
