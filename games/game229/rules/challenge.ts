import { pick, type Random, wholeBetween } from '../../../platform/random.ts';
import type { BalloonPlace } from './balloons.ts';
import type { TargetType } from './range.ts';

// The endless challenge: one balloon for each shot, and each is harder to hit. `shots` is the number of earlier shots.

const SCENES = 5;

type Pattern = Pick<TargetType, 'id' | 'moveDist'>;
export const aTargetTypes: readonly Pattern[] = [
  { id: 'horiz', moveDist: 0.3 },
  { id: 'vert', moveDist: 0.2 },
  { id: 'diag0', moveDist: 0.2 },
  { id: 'diag1', moveDist: 0.2 },
  { id: 'circle0', moveDist: 0.3 },
  { id: 'circle1', moveDist: 0.3 },
  { id: 'triangle0', moveDist: 0.3 },
  { id: 'triangle1', moveDist: 0.3 },
  { id: 'square', moveDist: 0.3 },
];

interface ChallengeTarget {
  bg: number;
  type: TargetType;
  /** Rotation of the board in radians per second. */
  rot: number;
  balloon: BalloonPlace;
  targPosId: number;
}

export const challengeWind = (shots: number, random: Random): number =>
  shots === 0 ? 0 : 0.5 + random() * Math.min(shots / 20, 2);

/** Index of the target's distance. The first three targets are always near. */
export function challengePosId(shots: number, random: Random): number {
  const far = Math.min(Math.floor(random() * shots + 0.5), 10);
  return Math.min(Math.floor(far / 3), 3);
}

export function challengeTarget(shots: number, random: Random): ChallengeTarget {
  const bg = wholeBetween(random, 0, SCENES - 1);
  const wind = challengeWind(shots, random);
  if (shots === 0)
    return {
      bg,
      type: { id: 'static', moveDist: 0, windMin: 0, windMax: 0 },
      rot: 0,
      balloon: { rot: 0, hyp: 0, scale: 1 },
      targPosId: 0,
    };
  return {
    bg,
    type: { ...pick(random, aTargetTypes), windMin: wind, windMax: wind },
    rot: (random() - 0.5) * Math.min(shots / 10, 1),
    balloon: {
      rot: random() * 2 * Math.PI,
      hyp: 100 * random(),
      scale: Math.max(0.75, 1 - shots / 100),
    },
    targPosId: challengePosId(shots, random),
  };
}
