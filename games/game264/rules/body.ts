import { clamp } from '../../../platform/numbers.ts';
import { FLOOR, goalOf, LEFT, RIGHT, type Side } from './court.ts';
import type { Match } from './match.ts';

export interface Input {
  left: boolean;
  right: boolean;
  jump: boolean;
  throw: boolean;
}
export const atRest = (): Input => ({ left: false, right: false, jump: false, throw: false });

export interface Body {
  x: number;
  y: number;
  vx: number;
  vy: number;
  /** Direction of the face: 1 is right, -1 is left. */
  face: 1 | -1;
  /** Seconds since the feet left the floor. -1 on the floor. */
  air: number;
  /** Seconds for which the creature still stumbles. */
  wait: number;
  /** Seconds since a grab began. -1 without a grab. */
  swipe: number;
  /** Progress of the current bounce of a dribble, from 0 to 1. The ball hits the floor at 0.5. */
  beat: number;
  /** Seconds since JUMP was pressed. */
  asked: number;
  had: Input;
}

/** Speeds without and with the ball, and accelerations on the floor and in the air, in units and seconds. */
const SPEED = 230;
const WITH_BALL = 205;
const PICKS_UP = 2200;
const AIR_STEERS = 500;
/** Speed at which a dribbler pushes the defender back, in units per second. */
const SHOVES = 45;
export const BODY_WIDTH = 48;
/** Seconds to the top of a jump, and the height of the jump. */
const RISE = 0.36;
const JUMP = 92;
const GRAVITY = (2 * JUMP) / RISE ** 2;
/** Seconds for one bounce of a dribble. */
const BEAT = 0.52;
/** JUMP also counts if it is pressed up to this many seconds before landing. */
const EARLY = 0.12;
/** Seconds for which a creature without the ball stumbles after landing. */
export const LANDS = 0.2;
const HAND = { x: 14, y: 128 };

export const newBody = (side: Side, x: number): Body => ({
  x,
  y: FLOOR,
  vx: 0,
  vy: 0,
  face: side === 0 ? 1 : -1,
  air: -1,
  wait: 0,
  swipe: -1,
  beat: 0,
  asked: Infinity,
  had: atRest(),
});

export const handOf = ({ x, y, face }: Body) => ({ x: x + face * HAND.x, y: y - HAND.y });
export const isUp = ({ air }: Body): boolean => air >= 0;

/** Runs, jumps and falls. Returns whether THROW has just been pressed. */
export function move(match: Match, side: Side, now: Input, seconds: number): boolean {
  const body = match.bodies[side];
  const mine = match.holder === side;
  const thrown = now.throw && !body.had.throw;
  body.asked = now.jump && !body.had.jump ? 0 : body.asked + seconds;
  body.had = { ...now };
  body.wait = Math.max(0, body.wait - seconds);
  const way = (now.right ? 1 : 0) - (now.left ? 1 : 0);
  if (isUp(body)) {
    body.air += seconds;
    body.vx += clamp(way * SPEED - body.vx, -AIR_STEERS * seconds, AIR_STEERS * seconds);
    body.vy += GRAVITY * seconds;
    body.y += body.vy * seconds;
    if (body.y >= FLOOR) {
      Object.assign(body, { y: FLOOR, vy: 0, air: -1, wait: Math.max(body.wait, mine ? 0 : LANDS) });
      match.say('land', side);
    }
  } else {
    const wanted = way * (mine ? WITH_BALL : SPEED) * (body.wait > 0 ? 0.25 : 1);
    body.vx += clamp(wanted - body.vx, -PICKS_UP * seconds, PICKS_UP * seconds);
    body.face = facing(match, side, way);
    const before = body.beat;
    body.beat = mine && Math.abs(body.vx) > 30 ? (body.beat + seconds / BEAT) % 1 : 0;
    if (before < 0.5 && body.beat >= 0.5) match.say('dribble', side);
    if (body.asked < EARLY && body.wait <= 0) {
      Object.assign(body, { asked: Infinity, air: 0, vy: -GRAVITY * RISE });
      match.say('jump', side);
    }
  }
  if (isBarred(match, side)) shove(match, side, seconds);
  body.x = clamp(body.x + body.vx * seconds, LEFT + 20, RIGHT - 20);
  return thrown;
}

/**
 * Where a creature looks: ahead while it runs. Otherwise at the ring that it attacks if it has the ball, or at the
 * ball.
 */
function facing({ bodies, holder, ball }: Match, side: Side, way: number): 1 | -1 {
  const body = bodies[side];
  if (way) return way > 0 ? 1 : -1;
  if (holder === side) return side === 0 ? 1 : -1;
  const seen = (holder < 0 ? ball.x : bodies[1 - side]!.x) - body.x;
  return seen === 0 ? body.face : seen > 0 ? 1 : -1;
}

/** Whether the opponent blocks the way to the ring. Both have to be on the floor, or both in the air. */
function isBarred({ bodies, holder }: Match, side: Side): boolean {
  const body = bodies[side];
  const other = bodies[1 - side]!;
  const gap = (other.x - body.x) * Math.sign(goalOf(side) - body.x);
  return holder === side && gap > 0 && gap < BODY_WIDTH && other.wait <= 0 && isUp(body) === isUp(other);
}

function shove({ bodies }: Match, side: Side, seconds: number): void {
  const body = bodies[side];
  const other = bodies[1 - side]!;
  const ahead = Math.sign(goalOf(side) - body.x);
  if (body.vx * ahead > SHOVES) body.vx = isUp(body) ? 0 : ahead * SHOVES;
  if (body.vx * ahead > 0) other.x = clamp(other.x + body.vx * seconds, LEFT + 20, RIGHT - 20);
}
