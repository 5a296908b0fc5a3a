import { type Random, seeded } from '../../../platform/random.ts';
import { BallRecord, isTarget, type TargetType } from './ball.ts';
import { noteContact } from './contacts.ts';
import { type Spot, Vector2D } from './maths.ts';
import { isPathClear } from './paths.ts';
import { billiardPhysics } from './physics.ts';
import { judge } from './rulings.ts';
import { lineArray, pocketArray, RADIUS, REACH, vertexArray } from './table.ts';

// Chooses the computer's shot: it tries many shots on its own table and takes the best one.

/** Everything that the search needs. It is plain data, because the search may run in a worker. */
interface Question {
  /** Places of the balls, by their ids. Null for potted balls. */
  balls: readonly (Spot | null)[];
  target: TargetType;
  /** The computer's strength, from 1 to 5. */
  rating: number;
  seed: number;
}

export interface Choice {
  /** The cue ball's velocity. */
  aimVector: Spot;
  /** Whether the shot was calculated, not found by chance. */
  calculated: boolean;
  bankShot: boolean;
  /** The rating of the shot. */
  bestShot: number;
}

/** Distance between the middles of the cue ball and the ball that it is about to hit. The balls almost touch. */
const BEHIND = 2.01 * RADIUS;
const WIN = 1;
/** The search yields after this many physics steps. */
const BREATH = 60;
/** A trial ends after this many physics steps at the latest. */
const LONGEST = 6000;

export function* think({ balls: places, target, rating, seed }: Question): Generator<void, Choice> {
  const random = seeded(seed);
  const table = new TrialTable(places, target);
  const speed = () => 500 + 1500 * random();

  const straight = straightPots(table.balls, target, speed);
  const banks = straight.length ? [] : bankPots(table.balls, target, speed);
  let calculated = true;
  let best = yield* tryAll(table, [...straight, ...banks]);
  if (best.rating <= 0) {
    calculated = false;
    best = yield* tryAll(table, randomShots(Math.round(10 * rating), random, speed));
  }
  const error = 5 * random() > rating ? 20 * random() * (5 - rating) : 0;
  return {
    aimVector: { x: best.velocity.x + error, y: best.velocity.y },
    calculated,
    bankShot: calculated && banks.length > 0,
    bestShot: best.rating,
  };
}

interface Trial {
  velocity: Spot;
  rating: number;
}

/** Returns the best shot. If several are equal, it is the first one. A winning shot ends the search at once. */
function* tryAll(table: TrialTable, velocities: readonly Spot[]): Generator<void, Trial> {
  let best: Trial = { velocity: new Vector2D(), rating: -2 };
  for (const velocity of velocities) {
    const rating = yield* table.rate(velocity);
    if (rating > best.rating) best = { velocity, rating };
    if (rating === WIN) break;
  }
  return best;
}

/** A table for trials. After each shot all balls return to their places. */
class TrialTable {
  readonly balls: BallRecord[];
  private readonly physics: billiardPhysics;

  constructor(
    private readonly places: readonly (Spot | null)[],
    private readonly target: TargetType,
  ) {
    this.balls = places.map((place, id) => new BallRecord(id, place ?? { x: 0, y: 0 }));
    this.physics = new billiardPhysics(noteContact, this.balls, lineArray, vertexArray, pocketArray);
    this.rack();
  }

  /** Plays a shot and returns its rating. */
  *rate(velocity: Spot): Generator<void, number> {
    const { balls, target } = this;
    const cueBall = balls[0]!;
    cueBall.velocity = velocity;
    for (let step = 1; step < LONGEST && balls.some((ball) => ball.moves); step++) {
      this.physics.updatePhysics();
      if (step % BREATH === 0) yield;
    }
    const { rating } = judge({ balls, target, isBreak: false, scratched: !cueBall.active });
    this.rack();
    return rating;
  }

  private rack(): void {
    for (const ball of this.balls) {
      const place = this.places[ball.id];
      Object.assign(ball, { active: Boolean(place), position: place ?? ball.position, velocity: new Vector2D() });
      Object.assign(ball, { contactArray: [], ySpin: 0, grip: 1 });
    }
  }
}

/**
 * Finds each ball that may be played and has a free way to a pocket. `from` is where the cue ball must be when it hits
 * the ball.
 */
function* freePots(balls: readonly BallRecord[], target: TargetType): Generator<{ ball: BallRecord; from: Vector2D }> {
  for (const ball of balls) {
    if (!ball.active || !isTarget(ball, target)) continue;
    for (const { position } of pocketArray) {
      const way = position.minus(ball.position).normalize();
      if (isPathClear(balls, ball.position, position, ball))
        yield { ball, from: ball.position.minus(way.times(BEHIND)) };
    }
  }
}

const towards = (from: Spot, to: Spot, speed: number) =>
  new Vector2D(to.x - from.x, to.y - from.y).normalize().times(speed);

function straightPots(balls: readonly BallRecord[], target: TargetType, speed: () => number): Vector2D[] {
  const cueBall = balls[0]!.position;
  const shots: Vector2D[] = [];
  // The check includes the ball that is to be potted. So it excludes shots that would have to hit that ball from
  // behind.
  for (const { from } of freePots(balls, target))
    if (isPathClear(balls, cueBall, from)) shots.push(towards(cueBall, from, speed()));
  return shots;
}

const CUSHIONS: readonly ((at: Spot) => Spot)[] = [
  ({ x, y }) => ({ x: 2 * REACH.x - x, y }),
  ({ x, y }) => ({ x: -2 * REACH.x - x, y }),
  ({ x, y }) => ({ x, y: 2 * REACH.y - y }),
  ({ x, y }) => ({ x, y: -2 * REACH.y - y }),
];

/** Shots over one cushion. The cue ball rolls towards the mirror image of the place behind the ball. */
function bankPots(balls: readonly BallRecord[], target: TargetType, speed: () => number): Vector2D[] {
  const cueBall = balls[0]!.position;
  const shots: Vector2D[] = [];
  for (const { from } of freePots(balls, target))
    for (const mirrored of CUSHIONS) {
      const there = mirrored(from);
      if (isPathClear(balls, cueBall, there) && isPathClear(balls, mirrored(cueBall), from))
        shots.push(towards(cueBall, there, speed()));
    }
  return shots;
}

const randomShots = (count: number, random: Random, speed: () => number): Vector2D[] =>
  Array.from({ length: count }, () => {
    const angle = 2 * Math.PI * random();
    return new Vector2D(Math.cos(angle), Math.sin(angle)).times(speed());
  });
