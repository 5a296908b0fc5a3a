import type { Random } from '../../../platform/random.ts';

/** By strength: how often a throw goes wild or a full rack is a sure strike, and how far start and direction are off. */
export const aiFailProbabilities = [0.05, 0.0005, 0.00001];
export const strikeProbabilities = [0.05, 0.2, 0.4];
export const aiBallOffsets = [17, 5, 4];
export const aiImpX = [0.18, 0.045, 0.025];

const WILD = 0.3;
/** A line that always strikes: from one side back across the middle. */
const SURE = { start: 9, power: 0.35, side: 0.019 };
/** At the middle strength it takes more care over what is left. */
const CARE = { side: 0.5, offset: 0.6 };

interface Spot {
  x: number;
  z: number;
}

interface ThrowPlan {
  /** Where the ball starts across the lane. */
  target: number;
  power: number;
  side: number;
  isSureStrike: boolean;
}

/** For each pin, itself and all that stand near it. */
export const getPinsGroups = <Pin extends Spot>(pins: readonly Pin[], pinsDist: number): Pin[][] =>
  pins.map((pin) => [
    pin,
    ...pins.filter((other) => other !== pin && Math.hypot(other.x - pin.x, other.z - pin.z) < 1.5 * pinsDist),
  ]);

/** The computer's next ball at the pins that are left; none are left of a full rack. */
export function planThrow(
  difficulty: number,
  left: readonly Spot[],
  { middle, pinsDist, random }: { middle: number; pinsDist: number; random: Random },
): ThrowPlan {
  const sign = () => (random() < 0.5 ? -1 : 1);
  const power = random();
  if (!left.length && random() < strikeProbabilities[difficulty]!) {
    const from = sign();
    return { target: middle + SURE.start * from, power: SURE.power, side: SURE.side * from, isSureStrike: true };
  }
  const isCareful = difficulty === 1 && left.length > 0;
  const isWild = random() < aiFailProbabilities[difficulty]!;
  const side = isWild ? WILD : aiImpX[difficulty]! * (isCareful ? CARE.side : 1) * random();
  const offset = aiBallOffsets[difficulty]! * (isCareful ? CARE.offset : 1) * random();
  return { target: aimAt(left, middle, pinsDist) + sign() * offset, power, side: sign() * side, isSureStrike: false };
}

/** The middle of the largest group. */
function aimAt(left: readonly Spot[], middle: number, pinsDist: number): number {
  if (!left.length) return middle;
  const [first, ...others] = getPinsGroups(left, pinsDist);
  const largest = others.reduce((best, group) => (group.length > best.length ? group : best), first!);
  return largest.reduce((all, { x }) => all + x, 0) / largest.length;
}
