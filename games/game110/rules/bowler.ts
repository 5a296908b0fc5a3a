import type { Random } from '../../../platform/random.ts';

/**
 * For each strength of the computer: how often a throw goes wild, how often a throw at a full rack is a sure strike,
 * and the largest errors of the ball's start and direction.
 */
export const aiFailProbabilities = [0.05, 0.0005, 0.00001];
export const strikeProbabilities = [0.05, 0.2, 0.4];
export const aiBallOffsets = [17, 5, 4];
export const aiImpX = [0.18, 0.045, 0.025];

const WILD = 0.3;
/** A throw that always makes a strike: the ball starts on one side and crosses the middle. */
const SURE = { start: 9, power: 0.35, side: 0.019 };
/** At the middle strength, the computer makes smaller errors when only some of the pins are left. */
const CARE = { side: 0.5, offset: 0.6 };

interface Spot {
  x: number;
  z: number;
}

interface ThrowPlan {
  /** The ball's starting place across the lane. */
  target: number;
  power: number;
  side: number;
  isSureStrike: boolean;
}

/** For each pin, a group of this pin and all pins near it. */
export const getPinsGroups = <Pin extends Spot>(pins: readonly Pin[], pinsDist: number): Pin[][] =>
  pins.map((pin) => [
    pin,
    ...pins.filter((other) => other !== pin && Math.hypot(other.x - pin.x, other.z - pin.z) < 1.5 * pinsDist),
  ]);

/** Plans the computer's next throw. `left`: the pins that are left, or none for a full rack. */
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

/** The middle of the largest group of pins. */
function aimAt(left: readonly Spot[], middle: number, pinsDist: number): number {
  if (!left.length) return middle;
  const [first, ...others] = getPinsGroups(left, pinsDist);
  const largest = others.reduce((best, group) => (group.length > best.length ? group : best), first!);
  return largest.reduce((all, { x }) => all + x, 0) / largest.length;
}
