import { times, type Vec3, vec } from '../../../kits/class-per-file-studio/ball-3d/vectors.ts';
import { CVector2 } from '../../../kits/class-per-file-studio/geometry/CVector2.ts';
import { distanceV2, type Spot } from '../../../kits/class-per-file-studio/numbers.ts';
import type { Settings } from './settings.ts';

/** The impulse of a kick, from the length, direction and duration of the swipe. Undefined if the swipe is too weak. */
export function kickOf(settings: Settings, start: Spot, end: Spot, pressTime: number): Vec3 | undefined {
  const { FORCE_RATE, FORCE_MAX, HIT_BALL_MIN_FORCE, HIT_BALL_MAX_FORCE } = settings;
  const { MIN_FORCE_Y, MAX_FORCE_Y, FORCE_MULTIPLIER_AXIS: axis } = settings;
  const rate = Math.min(Math.ceil(distanceV2(start, end)) * FORCE_RATE, FORCE_MAX);
  const swipe = new CVector2(start.x - end.x, start.y - end.y);
  swipe.scalarProduct(rate);
  const force = swipe.length();
  if (force <= HIT_BALL_MIN_FORCE) return undefined;
  if (force > HIT_BALL_MAX_FORCE) swipe.scalarProduct(HIT_BALL_MAX_FORCE / force);
  const forward = Math.max(MIN_FORCE_Y, Math.min(MAX_FORCE_Y, pressTime / 10));
  return vec(-swipe.getX() * axis.x, forward, swipe.getY() * axis.z);
}

/** The area of the goal that a kick is aimed at, or -1 for none. */
export const areaOf = ({ CALCULATE_PROBABILITY: areas }: Settings, { x, z }: Vec3): number =>
  areas.findIndex(({ xMin, xMax, zMin, zMax }) => zMin < z && z < zMax && xMin < x && x < xMax);

/** The area that is nearest to a kick that is aimed past all areas. */
export function nearestArea({ CALCULATE_PROBABILITY: areas }: Settings, { x, z }: Vec3): number {
  const beyond = (value: number, min: number, max: number) => Math.max(min - value, 0, value - max);
  const far = areas.map(({ xMin, xMax, zMin, zMax }) => Math.hypot(beyond(x, xMin, xMax), beyond(z, zMin, zMax)));
  return far.indexOf(Math.min(...far));
}

/** Velocity of the ball after a save. A low ball in the middle (area 12) bounces off the keeper's legs. */
export function rejected(velocity: Vec3, area: number): Vec3 {
  const back = times(velocity, -1);
  return area === 12 ? times(back, 1.4) : { ...back, y: back.y - 50 };
}
