import type { Random } from '../../../../platform/random.ts';
import type { Point } from '../../geometry/angles.ts';
import type { ShootOut } from './state.ts';

const MIDDLE = 400;
const TOP = 25;

/** How hard a keeper pushes off: a unit for every 50 pixels, at most 5. */
export const diveImpulse = (far: number): number => (far > 150 ? 5 : 1 + Math.floor(far / 50));

/** Where the computer's keeper dives: it reads the kick, the later in the cup the oftener, or goes by what it has learned. */
export function chooseDive(match: ShootOut, round: number, aim: Point, random: Random): Point {
  const { learnTargetX1, learnTargetY1, learnTargetX2, learnTargetY2 } = match;
  const at = (x: number, y: number) => ({ x, y: Math.max(TOP, y) });
  if (random() > 0.9 - 0.07 * round) return at(aim.x, aim.y - 20);
  if (learnTargetY1 === 0) return at(180 + random() * 440, 20 + random() * 125);
  if ((learnTargetX1 - MIDDLE) * (learnTargetX2 - MIDDLE) >= 0)
    return at((learnTargetX1 + learnTargetX2) / 2, (learnTargetY1 + learnTargetY2) / 2);
  return at(learnTargetX1, learnTargetY1 - 20);
}

/** The keeper remembers the player's kicks by turns in two places. */
export function learn(match: ShootOut, aim: Point): void {
  if ((match.shotNumber - 1) % 4 === 0) Object.assign(match, { learnTargetX1: aim.x, learnTargetY1: aim.y });
  if ((match.shotNumber - 3) % 4 === 0) Object.assign(match, { learnTargetX2: aim.x, learnTargetY2: aim.y });
}

/** Where the computer shoots; some go wide. */
export function chooseAim(match: ShootOut, random: Random): Point {
  match.cpuShootX = 150 + random() * 500;
  match.cpuShootY = 30 + random() * 150;
  return { x: match.cpuShootX, y: match.cpuShootY };
}
