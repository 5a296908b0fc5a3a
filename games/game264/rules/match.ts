import { type Ball, fly, newBall } from './ball.ts';
import { atRest, type Body, type Input, isUp, move, newBody } from './body.ts';
import { MIDDLE, otherSide, SIDES, type Side } from './court.ts';
import { carry, grab, touch } from './hands.ts';
import { throwBall } from './throw.ts';

// One against one, seen from the side. Nothing is drawn by lot: every miss is one's own.

export type Event =
  | ('jump' | 'land' | 'dribble' | 'throw' | 'perfect' | 'slam' | 'block' | 'catch' | 'steal' | 'missed grab')
  | ('rim' | 'board' | 'floor' | 'basket' | 'clock' | 'tip-off' | 'over');

export interface Happening {
  what: Event;
  /** Who did it; -1 for nobody. Of ring and board: which. */
  side: Side | -1;
  /** How hard something was hit; of a throw out of a jump: by how many seconds it was late. */
  value: number | undefined;
}

/** Where hands reach for a loose ball, above the soles. */
const HAND_HEIGHT = 128;
const STEP = 1 / 60;
/** Seconds in which a side must throw, or the other one gets the ball. */
const CLOCK = 8;
/** Seconds without anybody touching the ball until it is thrown in again. */
const LOOSE = 6;
const TIP_OFF = 1;
const AFTER_BASKET = 1.5;
const BEFORE_ATTACK = 0.45;
/** From the middle, for who begins and for the other one. */
const PLACES = { attacks: 185, defends: 50, jumps: 120 };

export class Match {
  bodies: [Body, Body] = [newBody(0, MIDDLE - PLACES.jumps), newBody(1, MIDDLE + PLACES.jumps)];
  ball: Ball = newBall();
  holder: Side | -1 = -1;
  points: [number, number] = [0, 0];
  phase: 'ready' | 'play' | 'point' | 'over' = 'ready';
  time = 0;
  phaseTime = 0;
  clock = CLOCK;
  /** Who gets the ball when play goes on; -1: it is thrown in. */
  next: Side | -1 = -1;
  /** Of the last step. */
  happened: Happening[] = [];

  /** `toWin` is asked after each basket. */
  constructor(private readonly toWin: () => number) {}

  say(what: Event, side: Side | -1 = -1, value?: number): void {
    this.happened.push({ what, side, value });
  }

  /** One sixtieth of a second; less of it shows the end slowly. */
  step(inputs: readonly [Input, Input], seconds = STEP): void {
    this.happened = [];
    this.decide();
    this.time += seconds;
    this.phaseTime += seconds;
    const stands = this.phase === 'ready' || this.phase === 'over';
    for (const side of SIDES) this.play(side, stands ? atRest() : inputs[side], seconds);
    if (this.phase === 'ready') {
      if (this.phaseTime < TIP_OFF) {
        if (this.holder >= 0) carry(this);
        return;
      }
      // For the match's first ball, and for one that is thrown in.
      if (this.phaseTime === this.time || this.holder < 0) this.say('tip-off');
      this.enter('play');
    }
    if (this.phase === 'point' && this.phaseTime >= AFTER_BASKET) this.restart();
    else if (this.phase === 'over' && this.holder >= 0) carry(this);
    else if (this.holder >= 0) this.hold(seconds);
    else this.flight(seconds);
  }

  /** That side has the ball from the whistle on. */
  begin(side: Side): void {
    this.next = side;
    this.restart();
    this.phaseTime = 0;
  }

  take(side: Side): void {
    this.holder = side;
    this.clock = CLOCK;
    this.bodies[side].swipe = -1;
    carry(this);
  }

  private enter(phase: Match['phase']): void {
    this.phase = phase;
    this.phaseTime = 0;
  }

  private play(side: Side, input: Input, seconds: number): void {
    const pressed = move(this, side, input, seconds);
    if (this.phase !== 'play') return;
    const body = this.bodies[side];
    if (pressed && this.holder === side) throwBall(this, side);
    else if (pressed && !isUp(body) && body.wait <= 0 && body.swipe < 0) body.swipe = 0;
    if (body.swipe >= 0) grab(this, side, seconds);
  }

  private hold(seconds: number): void {
    carry(this);
    this.clock -= seconds;
    if (this.clock > 0) return;
    this.say('clock', this.holder);
    this.next = otherSide(this.holder as Side);
    this.restart();
  }

  private flight(seconds: number): void {
    const ring = fly(this, seconds);
    if (this.phase !== 'play') return;
    if (ring >= 0) {
      this.score(otherSide(ring as Side));
      return;
    }
    const first = this.nearest();
    touch(this, first);
    if (this.holder < 0) touch(this, otherSide(first));
    if (this.holder >= 0 || this.ball.age <= LOOSE) return;
    this.next = -1;
    this.restart();
  }

  /** Whose hand is nearer to the ball; level ones by turns. */
  private nearest(): Side {
    const { ball, time } = this;
    const [left, right] = this.bodies.map(({ x, y }) => Math.hypot(ball.x - x, ball.y - y + HAND_HEIGHT)) as [
      number,
      number,
    ];
    if (Math.abs(left - right) <= 2) return (Math.round(time / STEP) % 2) as Side;
    return left > right ? 1 : 0;
  }

  private score(side: Side): void {
    const { ball, points } = this;
    const most = this.toWin();
    points[side] = Math.min(most, points[side] + (ball.from === side ? ball.worth : 2));
    ball.vx *= 0.15;
    ball.vy = 120;
    this.next = otherSide(side);
    this.say('basket', side);
    this.enter('point');
    this.decide();
  }

  /** Ends the match as soon as a side has the points that win it, however they came. */
  private decide(): void {
    const most = this.toWin();
    const winner = SIDES.find((side) => this.points[side] >= most);
    if (this.phase === 'over' || winner === undefined) return;
    this.enter('over');
    this.say('over', winner);
  }

  /** The side that was scored against starts under its own ring, the other one waits at the middle. */
  private restart(): void {
    const side = this.next;
    this.holder = side;
    this.clock = CLOCK;
    const from = (one: Side) => (side < 0 ? PLACES.jumps : one === side ? PLACES.attacks : PLACES.defends);
    this.bodies = [newBody(0, MIDDLE - from(0)), newBody(1, MIDDLE + from(1))];
    this.ball = newBall();
    this.enter('ready');
    this.phaseTime = side < 0 ? 0 : TIP_OFF - BEFORE_ATTACK;
    if (side >= 0) carry(this);
  }
}
