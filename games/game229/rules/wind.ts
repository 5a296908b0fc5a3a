import type { Random } from '../../../platform/random.ts';
import type { TargetType } from './range.ts';
import type { Wind } from './shot.ts';

const RADIAN = Math.PI / 180;

/** A random wind for one shot, roughly from the side. Null if there is no wind. */
export function drawWind({ windMin, windMax }: TargetType, random: Random): Wind | null {
  if (windMax <= 0) return null;
  const base = random() > 0.5 ? 180 : 0;
  const windDir = (60 * random() - 30 + base) * RADIAN;
  return { windDir, windPower: Math.round(random() * (windMax - windMin) * 10) / 10 + windMin };
}
