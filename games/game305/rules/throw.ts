import { CVector3 } from '../../../kits/class-per-file-studio/geometry/CVector3.ts';
import type { Settings } from './settings.ts';

export interface Spot {
  x: number;
  y: number;
}

/**
 * The force of the throw that a swipe makes, in pixels per sub-step. Undefined if the swipe is too short.
 * Only the direction of the swipe counts, not its length.
 */
export function throwForce(press: Spot, release: Spot, settings: Settings): CVector3 | undefined {
  const dx = release.x - press.x;
  const dy = release.y - press.y;
  if (Math.hypot(dx, dy) < settings.SWIPE_LIMIT_MIN) return undefined;

  // The ball flies up even if the player swipes down.
  const force = new CVector3(dx, dy > 0 ? -1 : dy, 1);
  force.normalize();
  const { FORCE_X_LIMIT_MAX: right, FORCE_X_LIMIT_MIN: left } = settings;
  if (force.getX() > right) force.set(right, -1, 1);
  else if (force.getX() < left) force.set(left, -1, 1);
  force.scalarProduct(settings.LAUNCH_POWER_LIMIT_MIN);
  return force;
}
