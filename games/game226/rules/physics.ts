import type { BallRecord, ContactKind } from './ball.ts';
import { crossing, fixNumber, Maths, type Spot, Vector2D } from './maths.ts';
import { type Cushion, type Jaw, POCKET_RADIUS, type Pocket, RADIUS, REACH } from './table.ts';

/** The report of a contact that the physics has resolved. */
export interface ContactEvent {
  collisionType: ContactKind;
  ball: BallRecord;
  target: BallRecord | Cushion | Jaw | Pocket;
  ballVelocity: Vector2D;
  /** Velocity of the other ball. */
  targetVelocity?: Vector2D;
  deltaScrew?: Vector2D;
  /** The part of the velocity towards a cushion or jaw, before the bounce. */
  normalVelocity?: Vector2D;
  /** Speed of a captured ball. */
  speed?: number;
}

type Collision = {
  object: BallRecord;
  /** When in the frame the collision happens, from 0 to 1, and where the ball's middle is then. */
  time: number;
  objectIntersectPoint: Spot;
} & (
  | { type: 'ball'; target: BallRecord; targetIntersectPoint: Spot }
  | { type: 'line'; target: Cushion }
  | { type: 'vertex'; target: Jaw }
  | { type: 'pocket'; target: Pocket }
);

/** A frame handles collisions at this many moments at most. Any motion after them is dropped. */
const MOST_EVENTS = 20;
/** Jaws and pockets that are farther away than this on either axis can't be reached within a frame. */
const NEAR = 8000;
/** After a bounce, a ball is moved this far away from the cushion or jaw. */
const CLEAR = 200;
const MOST_SPIN = 50;

const isNear = (a: Spot, b: Spot) => Math.abs(a.x - b.x) < NEAR && Math.abs(a.y - b.y) < NEAR;
/** Whether a place is away from all cushions, jaws and pockets. */
const inOpen = ({ x, y }: Spot) => Math.abs(x) < REACH.x - 1 && Math.abs(y) < REACH.y - 1;
const after = ({ position, velocity }: BallRecord, part: number): Spot => ({
  x: position.x + velocity.x * part,
  y: position.y + velocity.y * part,
});
const limited = (value: number) => Math.max(-MOST_SPIN, Math.min(MOST_SPIN, value));

/**
 * Simulates rolling balls on a table. A fast ball moves farther than its own width in one frame. So the physics checks
 * its whole way, and resolves all collisions in the order of time.
 */
export class billiardPhysics {
  friction = 1.5;
  ballRadius = RADIUS;
  pocketRadius = POCKET_RADIUS;
  physScale = 0.01;
  minVelocity = 2;
  cushionRestitution = 0.6;
  ballRestitution = 0.94;
  /** Balls that the current collisions have already placed. */
  omissionArray: BallRecord[] = [];

  constructor(
    private readonly contact: (event: ContactEvent) => void,
    readonly ballArray: readonly BallRecord[],
    readonly lineArray: readonly Cushion[],
    readonly vertexArray: readonly Jaw[],
    readonly pocketArray: readonly Pocket[],
    /** Receives reports of cases that should hardly ever happen. */
    private readonly log: (text: string) => void = () => undefined,
    /** Receives reports of rare but correct cases. */
    private readonly trace: (text: string) => void = () => undefined,
  ) {}

  /** Simulates one frame. */
  updatePhysics(): void {
    this.predictCollisions();
    this.updateFriction();
  }

  predictCollisions(): void {
    let time = 0;
    for (let events = 0; events < MOST_EVENTS; events++) {
      const { first, list } = this.nextCollisions(time);
      if (list.length) this.resolveCollision(list);
      this.moveBalls(fixNumber(first - time));
      time = first;
      if (!list.length) return;
    }
  }

  /** The earliest collisions after `time`. There are several only if they happen at the same moment. */
  private nextCollisions(time: number): { first: number; list: Collision[] } {
    const left = fixNumber(1 - time);
    let first = 1;
    let list: Collision[] = [];
    const take = (found: Collision | null) => {
      if (!found) return;
      if (found.time < first) {
        first = found.time;
        list = [found];
      } else if (found.time === first && first !== 1) {
        list.push(found);
        if ('name' in found.target) this.trace(`double collision: ball ${found.object.id}, ${found.target.name}`);
      }
    };
    for (const ball of this.ballArray) {
      if (!ball.active) continue;
      for (let i = ball.id + 1; i < this.ballArray.length; i++)
        take(this.meetBall(ball, this.ballArray[i]!, time, left));
      if (!ball.moves) continue;
      const end = ball.position.plus(ball.velocity.times(left));
      if (inOpen(ball.position) && inOpen(end)) continue;
      for (const cushion of this.lineArray) take(this.meetCushion(ball, end, cushion, time, left));
      for (const jaw of this.vertexArray) take(this.meetJaw(ball, end, jaw, time, left));
      for (const pocket of this.pocketArray) take(this.meetPocket(ball, end, pocket, time, left));
    }
    return { first, list };
  }

  private meetBall(ball: BallRecord, other: BallRecord, time: number, left: number): Collision | null {
    if (!other.active || !(ball.moves || other.moves)) return null;
    const { position: from, velocity: speed } = ball;
    const { position: to, velocity: otherSpeed } = other;
    const touching = 2 * this.ballRadius;
    const [vx, vy] = [(speed.x - otherSpeed.x) * left, (speed.y - otherSpeed.y) * left];
    // Most pairs of balls are too far apart to meet in this frame.
    const reach = touching + Math.abs(vx) + Math.abs(vy) + 1;
    if (Math.abs(to.x - from.x) > reach || Math.abs(to.y - from.y) > reach) return null;
    if (!Maths.checkObjectsConverging(from, to, speed, otherSpeed)) return null;
    const end = from.plus({ x: fixNumber(vx), y: fixNumber(vy) });
    const { intersects, inside, enter, exit } = Maths.lineIntersectCircle(from, end, to, touching);
    if (intersects) {
      const when = timeAt((enter ?? exit)!, from, end, time, left);
      return {
        type: 'ball',
        object: ball,
        target: other,
        time: when,
        objectIntersectPoint: after(ball, when - time),
        targetIntersectPoint: after(other, when - time),
      };
    }
    if (!inside) return null;
    return {
      type: 'ball',
      object: ball,
      target: other,
      time,
      objectIntersectPoint: to.plus(from.minus(to).normalize().times(touching)),
      targetIntersectPoint: { x: to.x, y: to.y },
    };
  }

  private meetCushion(ball: BallRecord, end: Spot, cushion: Cushion, time: number, left: number): Collision | null {
    const { position: from } = ball;
    const met = crossing(from, end, cushion.p3, cushion.p4);
    let hit: Spot;
    let when: number;
    if (met && met.first >= 0 && met.first <= 1 && met.second >= 0 && met.second <= 1) {
      hit = { x: from.x + (end.x - from.x) * met.first, y: from.y + (end.y - from.y) * met.first };
      when = timeAt(hit, from, end, time, left);
    } else {
      const behind = Maths.lineIntersectLine(from, end, cushion.p5, cushion.p6);
      if (!behind) return null;
      this.log(`!!! SAVED BY SECOND LINE  !!! Ball: ${ball.id} ${cushion.name}`);
      hit = cushion.normal.times(0.2 * this.ballRadius).plus(behind);
      // Use the time at `behind`, not at `hit`: a slow ball is put back farther than it rolls in a frame.
      when = timeAt(behind, from, end, time, left);
    }
    const place = { object: ball, time: when, objectIntersectPoint: hit };
    // A fast ball may reach the wall inside a pocket in the frame in which it drops. Then the pocket captures it.
    const pocket = this.pocketArray.find(({ position }) => position.minus(hit).magnitude < this.pocketRadius);
    return pocket ? { ...place, type: 'pocket', target: pocket } : { ...place, type: 'line', target: cushion };
  }

  private meetJaw(ball: BallRecord, end: Spot, jaw: Jaw, time: number, left: number): Collision | null {
    const { position: from } = ball;
    if (!isNear(from, jaw.position)) return null;
    const found = Maths.lineIntersectCircle(from, end, jaw.position, this.ballRadius);
    if (found.intersects) {
      if (found.exit) this.trace(`ball ${ball.id} ${found.enter ? 'crosses' : 'leaves'} jaw ${jaw.name}`);
      const hit = (found.enter ?? found.exit)!;
      const when = timeAt(hit, from, end, time, left);
      return { type: 'vertex', object: ball, target: jaw, time: when, objectIntersectPoint: hit };
    }
    if (!found.inside) return null;
    this.trace(`ball ${ball.id} begins on jaw ${jaw.name}`);
    // The ball already overlaps the jaw, so it is moved back along its way.
    const back = from.minus(ball.velocity.normalize().times(2 * this.ballRadius));
    const { exit } = Maths.lineIntersectCircle(from, back, jaw.position, this.ballRadius);
    return { type: 'vertex', object: ball, target: jaw, time, objectIntersectPoint: exit ?? { x: from.x, y: from.y } };
  }

  private meetPocket(ball: BallRecord, end: Spot, pocket: Pocket, time: number, left: number): Collision | null {
    const { position: from } = ball;
    if (!isNear(from, pocket.position)) return null;
    // At the start of a frame, a ball must roll towards the pocket's middle. Later in the frame it may have passed the
    // middle.
    if (time === 0 && ball.velocity.dot(pocket.position.minus(from).normalize()) <= 0) return null;
    const { intersects, inside, enter, exit } = Maths.lineIntersectCircle(
      from,
      end,
      pocket.position,
      this.pocketRadius,
    );
    if (intersects) {
      let hit = (exit ?? enter)!;
      let when = timeAt(hit, from, end, time, left);
      // If the ball leaves the pocket only at the end of the frame, use its entry. Otherwise the capture would be
      // missed.
      if (when >= 1 && enter) {
        hit = enter;
        when = timeAt(hit, from, end, time, left);
      }
      return { type: 'pocket', object: ball, target: pocket, time: when, objectIntersectPoint: hit };
    }
    if (!inside) return null;
    const rim = from.minus(pocket.position).normalize().times(this.pocketRadius);
    return { type: 'pocket', object: ball, target: pocket, time, objectIntersectPoint: pocket.position.plus(rim) };
  }

  /** Resolves the collisions of one moment, and reports each one at once. */
  resolveCollision(list: readonly Collision[]): void {
    this.omissionArray = [];
    for (const collision of list) {
      this.place(collision.object, collision.objectIntersectPoint);
      if (collision.type === 'ball') this.hitBall(collision.object, collision.target, collision.targetIntersectPoint);
      else if (collision.type === 'line') this.hitCushion(collision.object, collision.target);
      else if (collision.type === 'vertex') this.hitJaw(collision.object, collision.target);
      else {
        const { object: ball, target } = collision;
        const speed = ball.velocity.magnitude;
        this.sendContactEvent({ collisionType: 'pocket', ball, target, ballVelocity: copy(ball.velocity), speed });
      }
    }
  }

  private place(ball: BallRecord, { x, y }: Spot): void {
    ball.position = new Vector2D(x, y);
    this.omissionArray.push(ball);
  }

  private hitBall(ball: BallRecord, other: BallRecord, otherAt: Spot): void {
    this.place(other, otherAt);
    const normal = other.position.minus(ball.position).normalize();
    const aside = normal.getRightNormal();
    const own = split(ball.velocity, normal, aside);
    const others = split(other.velocity, normal, aside);
    if (Math.abs(other.ySpin) < Math.abs(ball.ySpin)) other.ySpin = -0.5 * ball.ySpin;
    if (ball.id === 0) ball.deltaScrew = own.along.times(-0.17 * ball.screw);
    const kept = this.ballRestitution;
    const given = own.along.times(kept).plus(others.along.times(1 - kept));
    ball.velocity = own.aside.plus(others.along.times(kept)).plus(own.along.times(1 - kept));
    other.velocity = others.aside.plus(given);
    // After a hard hit the ball slides before it rolls.
    if (given.magnitude > 450) other.grip = 0;

    const [ballVelocity, targetVelocity] = [copy(ball.velocity), copy(other.velocity)];
    const screw = (of: BallRecord) => (of.id === 0 ? { deltaScrew: copy(of.deltaScrew) } : {});
    this.sendContactEvent({ collisionType: 'ball', ball, target: other, ballVelocity, targetVelocity, ...screw(ball) });
    this.sendContactEvent({
      collisionType: 'ball',
      ball: other,
      target: ball,
      ballVelocity: targetVelocity,
      targetVelocity: ballVelocity,
      ...screw(other),
    });
  }

  private hitCushion(ball: BallRecord, cushion: Cushion): void {
    const { velocity } = ball;
    ball.ySpin = limited(ball.ySpin - velocity.dot(cushion.direction) / 100);
    const { along: normalVelocity, aside } = split(velocity, cushion.normal, cushion.direction);
    let kept = aside;
    if (ball.id === 0) {
      kept = kept.plus(cushion.direction.times(fixNumber(0.2 * ball.english * velocity.magnitude)));
      ball.english = fixNumber(ball.english / 2);
      if (Math.abs(ball.english) < 0.1) ball.english = 0;
      ball.deltaScrew = ball.deltaScrew.times(0.8);
    }
    ball.velocity = normalVelocity.times(-this.cushionRestitution).plus(kept);
    if (normalVelocity.magnitude > 700) ball.grip = 0;
    ball.position = ball.position.plus(cushion.normal.times(CLEAR));
    this.sendContactEvent({
      collisionType: 'line',
      ball,
      target: cushion,
      ballVelocity: copy(ball.velocity),
      normalVelocity,
    });
  }

  private hitJaw(ball: BallRecord, jaw: Jaw): void {
    const normal = jaw.position.minus(ball.position).normalize();
    const { along: normalVelocity, aside } = split(ball.velocity, normal, normal.getRightNormal());
    ball.velocity = normalVelocity.times(-this.cushionRestitution).plus(aside);
    ball.position = ball.position.minus(normal.times(CLEAR));
    if (ball.id === 0) ball.deltaScrew = new Vector2D();
    this.sendContactEvent({
      collisionType: 'vertex',
      ball,
      target: jaw,
      ballVelocity: copy(ball.velocity),
      normalVelocity,
    });
  }

  sendContactEvent(event: ContactEvent): void {
    this.contact(event);
  }

  /** Moves all balls by a part of the frame, except those that the last collisions have placed. */
  moveBalls(part: number): void {
    for (const ball of this.ballArray)
      if (ball.active && ball.moves && !this.omissionArray.includes(ball))
        ball.position = ball.position.plus(ball.velocity.times(part));
    this.omissionArray = [];
  }

  updateFriction(): void {
    for (const ball of this.ballArray) {
      if (ball.id === 0) this.draw(ball);
      if (ball.moves) this.slow(ball);
      if (ball.grip < 1) ball.grip += 0.02;
      if (ball.ySpin) this.curve(ball);
    }
  }

  /** After a hit, the cue ball's back or top spin still pulls it. */
  private draw(ball: BallRecord): void {
    const { deltaScrew } = ball;
    if (deltaScrew.x === 0 && deltaScrew.y === 0) return;
    ball.velocity = ball.velocity.plus(deltaScrew);
    const rest = deltaScrew.times(0.8);
    ball.deltaScrew = rest.magnitude < 1 ? new Vector2D() : rest;
  }

  private slow(ball: BallRecord): void {
    const { velocity } = ball;
    const slower = velocity.normalize().times(velocity.magnitude - this.friction);
    ball.velocity = slower.magnitude < this.minVelocity ? new Vector2D() : slower;
  }

  /** Side spin gets weaker. Until it is gone, it curves the ball's way. */
  private curve(ball: BallRecord): void {
    const less = ball.ySpin - 0.2 * Math.sign(ball.ySpin);
    ball.ySpin = Math.abs(less) <= 0.2 ? 0 : less;
    if (!ball.ySpin || !ball.moves) return;
    const { velocity } = ball;
    const pull = (0.3 * ball.ySpin * velocity.magnitude) / 800;
    ball.velocity = velocity.plus(velocity.getLeftNormal().normalize().times(pull));
  }
}

const copy = ({ x, y }: Spot) => new Vector2D(x, y);

/** Splits a velocity into its parts along two unit vectors that are at a right angle. */
const split = (velocity: Vector2D, along: Vector2D, aside: Vector2D) => ({
  along: along.times(velocity.dot(along)),
  aside: aside.times(velocity.dot(aside)),
});

/** When in the frame a ball reaches a place on its way, from 0 to 1. */
function timeAt(hit: Spot, from: Spot, end: Spot, time: number, left: number): number {
  const gone = Math.hypot(hit.x - from.x, hit.y - from.y) / Math.hypot(end.x - from.x, end.y - from.y);
  return fixNumber(time + gone * left);
}
