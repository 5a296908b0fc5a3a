import type { EnState } from './state.ts';

const turned = (word: number, bits: number) => (word << bits) | (word >>> (32 - bits));

/** The next random whole number from 0 to 2³¹ − 1. */
export function p4_random31({ rng }: EnState): number {
  const e = (rng[0]! - turned(rng[1]!, 27)) | 0;
  rng[0] = rng[1]! ^ turned(rng[2]!, 17);
  rng[1] = (rng[2]! + rng[3]!) | 0;
  rng[2] = (rng[3]! + e) | 0;
  rng[3] = (e + rng[0]!) | 0;
  return rng[3]! & 0x7fffffff;
}

export function p4_random_seed(state: EnState, seed: number): void {
  const word = seed | 0;
  state.rng = [0xf1ea5eed | 0, word, word, word];
  for (let i = 0; i < 20; i++) p4_random31(state);
}

/** A random whole number from 0 to `top` − 1. */
export function p4_random_int(state: EnState, top: number): number {
  let mask = top - 1;
  for (let shift = 1; shift < 32; shift <<= 1) mask |= mask >> shift;
  for (;;) {
    const drawn = p4_random31(state) & mask;
    if (drawn < top) return drawn;
  }
}
