import { pick, seeded } from '../../platform/random.ts';

/**
 * Repeatable random numbers. The same seed always gives the same numbers, so a picture or sound can be made again
 * exactly.
 */
export interface Chance {
  /** Uniform from 0 up to (not including) 1. */
  (): number;
  /** Uniform between two numbers. */
  range(from: number, to: number): number;
  /** Uniform between −1 and 1. */
  sign(): number;
  /** Normally distributed, mean 0, deviation 1. */
  gauss(): number;
  pick<T>(list: readonly T[]): T;
  /** A random number near `x`. With `share` 0.1 it differs from `x` by at most 10 %. */
  around(x: number, share: number): number;
}

export function chance(seed: string | number): Chance {
  const next = seeded(seed);
  return Object.assign(() => next(), {
    range: (from: number, to: number) => from + (to - from) * next(),
    sign: () => next() * 2 - 1,
    gauss: () => Math.sqrt(-2 * Math.log(next() + 1e-12)) * Math.cos(2 * Math.PI * next()),
    pick: <T>(list: readonly T[]): T => pick(next, list),
    around: (x: number, share: number) => x * (1 + share * (next() * 2 - 1)),
  });
}
