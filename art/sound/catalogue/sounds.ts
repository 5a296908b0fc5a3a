import type { Chance } from '../../base/chance.ts';
import type { Loudness } from '../mix.ts';
import type { Channels, Samples } from '../synth/time.ts';

type Made = Samples | Channels | Promise<Samples | Channels>;

/** An effect of the library. `make` generates one take of it. */
export interface Effect {
  /** Seeds the random numbers, so another name gives a different version of the sound. */
  name: string;
  make: (r: Chance) => Made;
  loud: Loudness;
  /** Number of takes. They are equally loud and played in turn, because exact repetition sounds mechanical. */
  takes: number;
}

/**
 * Defines one sound of a family. A soft hit and a hard hit are separate sounds, not one sound at two volumes: most
 * generators take a `power` from 0 (a light touch) to 1 (as hard as possible).
 */
export const one = <Options>(
  make: (r: Chance, options?: Options) => Made,
  loud: Loudness = 'hit',
  takes = 1,
  options?: Options,
): Omit<Effect, 'name'> => ({ make: (r) => make(r, options), loud, takes });

/** Puts the name of the family before the name of each of its sounds. */
export const family = <Name extends string>(title: string, sounds: Record<Name, Omit<Effect, 'name'>>) =>
  Object.fromEntries(
    Object.entries<Omit<Effect, 'name'>>(sounds).map(([name, sound]) => [name, { ...sound, name: `${title} ${name}` }]),
  ) as Record<Name, Effect>;

/** A sound that repeats without a seam. */
export interface Loop {
  name: string;
  make: (r: Chance) => Samples | Channels;
  loud: Loudness;
}
