import { clamp } from '../../../platform/numbers.ts';
import { type Body, handOf, isUp, LANDS } from './body.ts';
import { BALL_RADIUS, FLOOR, RING_HEIGHT, type Side } from './court.ts';
import type { Match } from './match.ts';

export const GRAB_REACH = 60;
const REACH = 27;
const BODY_HEIGHT = 112;
/** Part of the beat in which the ball is far from the dribbler's hand. */
const LOW = [0.4, 0.64] as const;
/** The hand can take the ball between these seconds after the start of a grab. */
const GRAB = [0.05, 0.08] as const;
/** Seconds of stumbling after a missed grab, and after losing the ball to a grab. */
const MISSED = 0.9;
const ROBBED = 0.45;

/** Moves the ball with the creature that holds it. */
export function carry({ bodies, ball, holder }: Match): void {
  const body = bodies[holder as Side];
  const down = isUp(body) ? 0 : Math.sin(Math.PI * clamp((body.beat - 0.1) / 0.8, 0, 1));
  const up = isUp(body) ? handOf(body).y : body.y - 70;
  ball.x = body.x + body.face * (20 + 8 * down);
  ball.y = up + down * (FLOOR - BALL_RADIUS - up);
}

const isOpen = (dribbler: Body) => !isUp(dribbler) && dribbler.beat > LOW[0] && dribbler.beat < LOW[1];

/** Takes the ball from a dribbler if it is far from the dribbler's hand. After a missed grab, the creature stumbles. */
export function grab(match: Match, side: Side, seconds: number): void {
  const body = match.bodies[side];
  const other = match.bodies[1 - side]!;
  const gap = (other.x - body.x) * body.face;
  body.swipe += seconds;
  if (body.swipe < GRAB[0]) return;
  if (match.holder === 1 - side && gap > -12 && gap < GRAB_REACH && isOpen(other)) {
    other.wait = ROBBED;
    match.take(side);
    match.say('steal', side);
  } else if (body.swipe > GRAB[1]) {
    body.swipe = -1;
    body.wait = MISSED;
    match.say('missed grab', side);
  }
}

/** Hands can stop a throw while it rises. When it falls towards the ring, nobody is allowed to touch it. */
export function touch(match: Match, side: Side): void {
  const { ball } = match;
  const body = match.bodies[side];
  if (ball.age < (ball.from === side ? 0.35 : ball.from < 0 ? 0.3 : 0)) return;
  if (ball.isShot && ball.vy > 0 && ball.y < RING_HEIGHT + 30) return;
  if (body.wait > LANDS || (!isUp(body) && body.wait > 0 && ball.isShot)) return;
  const hand = handOf(body);
  const stretched = isUp(body) ? 14 : 0;
  const hands = Math.hypot(ball.x - hand.x, ball.y - hand.y + stretched) < REACH + BALL_RADIUS;
  const trunk = Math.abs(ball.x - body.x) < 22 + BALL_RADIUS && ball.y > body.y - BODY_HEIGHT - BALL_RADIUS;
  if (!hands && !trunk) return;
  if (ball.isShot && ball.from !== side && ball.vy < 0) {
    const vx = (side === 0 ? 1 : -1) * (150 + Math.abs(body.vx) * 0.5);
    Object.assign(ball, { vx, vy: -260, isShot: false, from: -1, age: 0, worth: 2 });
    match.say('block', side);
  } else {
    match.take(side);
    match.say('catch', side);
  }
}
