import { clamp } from '../../../platform/numbers.ts';
import {
  BALL_GRAVITY,
  BALL_RADIUS,
  BOARD_LOW,
  BOARD_TOP,
  BOARDS,
  FLOOR,
  LEFT,
  MIDDLE,
  RIGHT,
  RING_HALF,
  RING_HEIGHT,
  RINGS,
  SIDES,
  type Side,
} from './court.ts';
import type { Match } from './match.ts';

export interface Ball {
  x: number;
  y: number;
  vx: number;
  vy: number;
  /** The side that has thrown the ball. -1 for none. */
  from: Side | -1;
  /** Seconds since the ball left a hand. */
  age: number;
  /** Whether the ball flies towards a ring, and hasn't hit anything yet. */
  isShot: boolean;
  worth: number;
}

const FLOOR_BOUNCE = 0.68;
const RING_BOUNCE = 0.5;
const BOARD_BOUNCE = 0.8;
const WALL_BOUNCE = 0.7;

export const newBall = (): Ball => ({
  x: MIDDLE,
  y: 60,
  vx: 0,
  vy: 0,
  from: -1,
  age: 0,
  isShot: false,
  worth: 2,
});

/** Moves the ball. If it has fallen through a ring, returns the side that defends this ring, otherwise -1. */
export function fly(match: Match, seconds: number): Side | -1 {
  const { ball } = match;
  const before = ball.y;
  ball.age += seconds;
  ball.vy += BALL_GRAVITY * seconds;
  ball.x += ball.vx * seconds;
  ball.y += ball.vy * seconds;
  if (ball.y > FLOOR - BALL_RADIUS) {
    ball.y = FLOOR - BALL_RADIUS;
    if (ball.vy > 60) match.say('floor', -1, ball.vy);
    ball.vy *= -FLOOR_BOUNCE;
    ball.vx *= 0.86;
    ball.isShot = false;
  }
  if (ball.x < LEFT || ball.x > RIGHT) {
    ball.x = clamp(ball.x, LEFT, RIGHT);
    ball.vx *= -WALL_BOUNCE;
  }
  let scored: Side | -1 = -1;
  for (const side of SIDES) {
    meetBoard(match, side);
    meetRing(match, side);
    if (passes(ball, side, before)) scored = side;
  }
  return scored;
}

function meetBoard(match: Match, side: Side): void {
  const { ball } = match;
  const board = BOARDS[side];
  const inward = side === 0 ? 1 : -1;
  const isBeside = ball.y > BOARD_TOP && ball.y < BOARD_LOW && Math.abs(ball.x - board) < BALL_RADIUS;
  if (!isBeside || (ball.x - board) * inward <= -8) return;
  ball.x = board + inward * BALL_RADIUS;
  if (ball.vx * inward >= 0) return;
  match.say('board', side, Math.abs(ball.vx));
  ball.vx *= -BOARD_BOUNCE;
  ball.isShot = false;
}

function meetRing(match: Match, side: Side): void {
  const { ball } = match;
  for (const edge of [RINGS[side] - RING_HALF, RINGS[side] + RING_HALF]) {
    const dx = ball.x - edge;
    const dy = ball.y - RING_HEIGHT;
    const distance = Math.hypot(dx, dy) || 1;
    if (distance >= BALL_RADIUS) continue;
    const nx = dx / distance;
    const ny = dy / distance;
    const into = ball.vx * nx + ball.vy * ny;
    ball.x = edge + nx * BALL_RADIUS;
    ball.y = RING_HEIGHT + ny * BALL_RADIUS;
    if (into >= 0) continue;
    ball.vx -= (1 + RING_BOUNCE) * into * nx;
    ball.vy -= (1 + RING_BOUNCE) * into * ny;
    ball.isShot = false;
    match.say('rim', side, -into);
  }
}

/** Whether the ball has fallen through a ring. It can't enter the net from below. */
function passes(ball: Ball, side: Side, before: number): boolean {
  if (Math.abs(ball.x - RINGS[side]) > RING_HALF - 4) return false;
  if (before > RING_HEIGHT && ball.y <= RING_HEIGHT) {
    ball.y = RING_HEIGHT + 1;
    ball.vy = 40;
  }
  return before < RING_HEIGHT && ball.y >= RING_HEIGHT;
}

/** The x at which a loose ball will fall to a height, always between the walls. Bounces are ignored. */
export function fallsAt({ x, y, vx, vy }: Ball, height: number): number {
  const drop = Math.max(0, vy * vy + 2 * BALL_GRAVITY * (height - y));
  const time = Math.max(0, (Math.sqrt(drop) - vy) / BALL_GRAVITY);
  return clamp(x + vx * time, LEFT, RIGHT);
}
