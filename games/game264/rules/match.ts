import { type Ball, fly, newBall } from './ball.ts';
import { atRest, type Body, type Input, isUp, move, newBody } from './body.ts';
import { MIDDLE, otherSide, SIDES, type Side } from './court.ts';
import { carry, grab, touch } from './hands.ts';
import { throwBall } from './throw.ts';

// The rules of a match, one against one. Nothing depends on chance: a throw only misses if its timing is bad.

export type Event =
  | ('jump' | 'land' | 'dribble' | 'throw' | 'perfect' | 'slam' | 'block' | 'catch' | 'steal' | 'missed grab')
  | ('rim' | 'board' | 'floor' | 'basket' | 'clock' | 'tip-off' | 'over');

export interface Happening {
  what: Event;
  /** The side that caused the event, or -1 for none. For a hit of ring or board: the side that defends it. */
  side: Side | -1;
  /** The speed of a hit. For a throw in a jump: how many seconds too late it was. */
  value: number | undefined;
}

/** Height of the hands above the soles when they reach for a loose ball. */
const HAND_HEIGHT = 128;
const STEP = 1 / 60;
/** Seconds in which a side has to throw. Otherwise the opponent gets the ball. */
const CLOCK = 8;
/** Seconds without a touch after which the ball is thrown in again. */
const LOOSE = 6;
/** Seconds before a throw-in, after a basket, and before the next attack. */
const TIP_OFF = 1;
const AFTER_BASKET = 1.5;
const BEFORE_ATTACK = 0.45;
/** Distances from the middle when play starts: of the side with the ball, of its opponent, and for a throw-in. */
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
  /** The side that gets the ball when play continues. -1 means a throw-in. */
  next: Side | -1 = -1;
  /** Events of the last step. */
  happened: Happening[] = [];

  /** `toWin` returns the points that win the match. It is called in each step, because a script can change them. */
  constructor(private readonly toWin: () => number) {}

  say(what: Event, side: Side | -1 = -1, value?: number): void {
    this.happened.push({ what, side, value });
  }

  /** Advances the match by a sixtieth of a second, or by less for slow motion. */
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
      // The whistle is for the first ball of the match and for throw-ins.
      if (this.phaseTime === this.time || this.holder < 0) this.say('tip-off');
      this.enter('play');
    }
    if (this.phase === 'point' && this.phaseTime >= AFTER_BASKET) this.restart();
    else if (this.phase === 'over' && this.holder >= 0) carry(this);
    else if (this.holder >= 0) this.hold(seconds);
    else this.flight(seconds);
  }

  /** Starts the match with the ball in the hands of this side. */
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

  /** The side whose hands are nearer to the ball. If both are equally near, the sides take turns. */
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

  /** Ends the match as soon as a side has the points that win it, even if a script has set them. */
  private decide(): void {
    const most = this.toWin();
    const winner = SIDES.find((side) => this.points[side] >= most);
    if (this.phase === 'over' || winner === undefined) return;
    this.enter('over');
    this.say('over', winner);
  }

  /** Starts play again. The side with the ball begins near its own ring, and the opponent near the middle. */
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
