import { handOf, isUp } from './body.ts';
import { BALL_GRAVITY, goalOf, MIDDLE, RING_HEIGHT, type Side } from './court.ts';
import type { Match } from './match.ts';

/** Seconds after take-off at which a throw is exact, and the greatest error of an exact throw. */
export const BEST = 0.38;
const PERFECT = 0.02;
/** Units by which a throw misses, for each second of a greater error. */
const DRIFT = 560;
/** Greatest distance of a throw from the floor, and of a throw in a jump. Throws from further away fall short. */
const FLOOR_REACH = 130;
const JUMP_REACH = 390;
/** A throw is a slam if the ring is less than `x` away, and the hand less than `y` below the ring. */
export const SLAM = { x: 82, y: 12 };
const ARC = 42;

/** Throws the ball. At the top of the jump the throw is exact, before that too long, and after that too short. */
export function throwBall(match: Match, side: Side): void {
  const body = match.bodies[side];
  const from = handOf(body);
  const ring = goalOf(side);
  const way = Math.sign(ring - from.x) || 1;
  const far = Math.abs(ring - from.x);
  const isSlam = isUp(body) && far < SLAM.x && from.y < RING_HEIGHT + SLAM.y;
  const late = isUp(body) ? body.air - BEST : 0;
  const isPerfect = isUp(body) && Math.abs(late) <= PERFECT;
  let miss = 0;
  if (!isUp(body)) miss = -Math.max(0, far - FLOOR_REACH) * 0.16;
  else if (!isSlam) {
    const off = Math.max(0, Math.abs(late) - PERFECT) * DRIFT * (0.4 + 0.7 * (far / 300) ** 3);
    miss = (late < 0 ? off * (1 - 14 * late) : -off) - Math.max(0, far - JUMP_REACH) * 0.5;
  }
  const top = Math.min(from.y, RING_HEIGHT) - (isSlam ? 20 : ARC + 0.17 * far);
  const vy = -Math.sqrt(2 * BALL_GRAVITY * (from.y - top));
  const flight = -vy / BALL_GRAVITY + Math.sqrt((2 * (RING_HEIGHT - top)) / BALL_GRAVITY);
  match.ball = {
    ...from,
    vx: (ring + way * miss - from.x) / flight,
    vy,
    from: side,
    age: 0,
    isShot: true,
    worth: (body.x - MIDDLE) * (ring - MIDDLE) < 0 ? 3 : 2,
  };
  match.holder = -1;
  match.say(isSlam ? 'slam' : isPerfect ? 'perfect' : 'throw', side, isUp(body) ? late : undefined);
}
