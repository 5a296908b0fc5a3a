import type { Random } from '../../../../platform/random.ts';
import type { Point } from '../../geometry/angles.ts';
import type { ShootOut } from './state.ts';

const MIDDLE = 400;
const TOP = 25;

/** Strength of a keeper's dive over this distance in pixels, from 1 to 5. */
export const diveImpulse = (far: number): number => (far > 150 ? 5 : 1 + Math.floor(far / 50));

/**
 * Where the computer's keeper dives. He sometimes knows the player's aim, more often in later rounds. Otherwise he
 * relies on the player's earlier kicks.
 */
export function chooseDive(match: ShootOut, round: number, aim: Point, random: Random): Point {
  const { learnTargetX1, learnTargetY1, learnTargetX2, learnTargetY2 } = match;
  const at = (x: number, y: number) => ({ x, y: Math.max(TOP, y) });
  if (random() > 0.9 - 0.07 * round) return at(aim.x, aim.y - 20);
  if (learnTargetY1 === 0) return at(180 + random() * 440, 20 + random() * 125);
  if ((learnTargetX1 - MIDDLE) * (learnTargetX2 - MIDDLE) >= 0)
    return at((learnTargetX1 + learnTargetX2) / 2, (learnTargetY1 + learnTargetY2) / 2);
  return at(learnTargetX1, learnTargetY1 - 20);
}

/** Remembers the aims of the player's last two kicks. */
export function learn(match: ShootOut, aim: Point): void {
  if ((match.shotNumber - 1) % 4 === 0) Object.assign(match, { learnTargetX1: aim.x, learnTargetY1: aim.y });
  if ((match.shotNumber - 3) % 4 === 0) Object.assign(match, { learnTargetX2: aim.x, learnTargetY2: aim.y });
}

/** Chooses where the computer shoots. Some of its shots miss the goal. */
export function chooseAim(match: ShootOut, random: Random): Point {
  match.cpuShootX = 150 + random() * 500;
  match.cpuShootY = 30 + random() * 150;
  return { x: match.cpuShootX, y: match.cpuShootY };
}
