import { CAR, explode } from './car.ts';
import { arriveAtGoal } from './goal.ts';
import type { Match } from './match.ts';
import { BALL, GOAL, perspective, seenBall } from './pitch.ts';

export interface Finger {
  x: number;
  y: number;
  down: boolean;
}

export interface Shot {
  x: number;
  y: number;
  /** In percent. */
  strength: number;
}

export interface Ball {
  x: number;
  y: number;
  vx: number;
  vy: number;
  height: number;
  time: number;
  strength: number;
}

/** Seconds for which a shot is in the air, however strong it is. */
export const FLIGHT_TIME = 0.75;
const HIGHEST = 50;

/** How far a shot flies. A tap only reaches monsters at the player's feet, a full shot reaches the net. */
export const reach = (strength: number): number => 100 + 4.6 * strength;

/** The direction from the ball to a finger, as a vector of length 1. A finger behind the ball aims almost sideways. */
export function aimAt({ x, y }: { x: number; y: number }): { x: number; y: number } {
  const side = x - BALL.x;
  const up = Math.max(BALL.y - y, 0.2 * Math.abs(side), 1);
  const length = Math.hypot(side, up);
  return { x: side / length, y: -up / length };
}

/** While a finger is down, the strength of the shot grows, even if the last ball is still flying. */
export function press(match: Match, seconds: number): void {
  const { globals, finger } = match;
  if (finger.down) globals.shotStrength = Math.min(100, globals.shotStrength + 100 * seconds);
  if (!match.waiting || match.ball) return;
  kick(match, match.waiting);
  match.waiting = undefined;
}

/** Call it when the finger is lifted. The ball flies towards the finger, at once or when the last ball is gone. */
export function release(match: Match): void {
  const { globals, finger } = match;
  match.waiting = { x: finger.x, y: finger.y, strength: Math.round(globals.shotStrength) };
  finger.down = false;
  globals.shotStrength = 0;
}

function kick(match: Match, shot: Shot): void {
  const { x, y } = aimAt(shot);
  const speed = reach(shot.strength) / FLIGHT_TIME;
  const { strength } = shot;
  match.ball = { x: BALL.x, y: BALL.y, vx: x * speed, vy: y * speed, height: 0, time: 0, strength };
  match.globals.lastShotStrength = strength;
  match.globals.ballStatus = 2;
  match.tell({ what: 'kick', x: BALL.x, y: BALL.y, hard: strength });
}

/** Removes the ball, because it has hit something or its flight is over. */
export function endShot(match: Match): void {
  match.ball = undefined;
  match.globals.ballStatus = 0;
}

export function moveBall(match: Match, seconds: number): void {
  const { ball, car } = match;
  if (!ball) return;
  ball.time += seconds;
  ball.x += ball.vx * seconds;
  ball.y += ball.vy * seconds;
  ball.height = (HIGHEST / 100) * ball.strength * Math.sin((Math.PI * ball.time) / FLIGHT_TIME);
  if (car && hitsCar(ball, car)) {
    endShot(match);
    explode(match, car);
  } else if (ball.y <= GOAL.y) {
    endShot(match);
    arriveAtGoal(match, ball);
  } else if (ball.time >= FLIGHT_TIME) {
    endShot(match);
    match.tell({ what: 'miss', x: ball.x, y: ball.y });
  }
}

function hitsCar(ball: Ball, car: { x: number; y: number }): boolean {
  const { x, y, radius } = seenBall(ball);
  const size = perspective(car.y);
  const half = (CAR.tall * size) / 2;
  return Math.abs(car.x - x) < CAR.half * size + radius && Math.abs(y - car.y + half) < half + radius;
}
