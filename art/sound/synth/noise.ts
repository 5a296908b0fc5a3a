import type { Chance } from '../../base/chance.ts';
import { TAU } from '../../base/maths.ts';
import { RATE, type Samples, sec } from './time.ts';

export function white(seconds: number, r: Chance): Samples {
  const out = new Float64Array(sec(seconds));
  for (let i = 0; i < out.length; i++) out[i] = r.sign();
  return out;
}

/**
 * Single spikes at random times, for crackle, gravel and rustle. `rate` is their number per second and may change over
 * time.
 */
export function grains(seconds: number, rate: number | ((t: number) => number), r: Chance, power = 2): Samples {
  const out = new Float64Array(sec(seconds));
  const at = typeof rate === 'function' ? rate : () => rate;
  for (let i = 0; i < out.length; i++) {
    if (r() < at(i / RATE) / RATE) out[i] = (r() < 0.5 ? -1 : 1) * r() ** power;
  }
  return out;
}

type Turn = [frequency: number, phase: number, strength: number];
const OCTAVES = [1, 1.71, 2.93, 4.4];
const sumOf = (turns: Turn[]) => (t: number) =>
  turns.reduce((sum, [f, phase, strength]) => sum + strength * Math.sin(TAU * f * t + phase), 0) / 1.8;

/** A random curve between about −1 and 1, for slow changes of pitch and level. `speed` is in cycles per second. */
export const wander = (speed: number, r: Chance) =>
  sumOf(OCTAVES.map((k) => [speed * k * r.range(0.8, 1.2), r() * TAU, 1 / k]));

/** The same kind of curve, but it repeats after `loop` seconds. */
export const wanderLoop = (speed: number, loop: number, r: Chance) =>
  sumOf(OCTAVES.map((k) => [Math.max(1, Math.round(speed * k * loop)) / loop, r() * TAU, 1 / k]));
