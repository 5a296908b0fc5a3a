import type { Chance } from '../../base/chance.ts';
import type { Loudness } from '../mix.ts';
import type { Channels, Samples } from '../synth/time.ts';

type Made = Samples | Channels | Promise<Samples | Channels>;

/** A sound by name: how it is made, how loud it belongs, and in how many takes. */
export interface Effect {
  /** Chance begins with it: another name is another take. */
  name: string;
  make: (r: Chance) => Made;
  loud: Loudness;
  /** Variants, equally loud, to be played in turn, so that nothing sounds like a machine gun. */
  takes: number;
}

/**
 * One sound of a family. The strength of a thing is a sound of its own, never volume alone: most effects take a `power`
 * from 0, a light touch, to 1, as hard as it goes.
 */
export const one = <Options>(
  make: (r: Chance, options?: Options) => Made,
  loud: Loudness = 'hit',
  takes = 1,
  options?: Options,
): Omit<Effect, 'name'> => ({ make: (r) => make(r, options), loud, takes });

/** Gives the sounds of a family their names. */
export const family = <Name extends string>(title: string, sounds: Record<Name, Omit<Effect, 'name'>>) =>
  Object.fromEntries(
    Object.entries<Omit<Effect, 'name'>>(sounds).map(([name, sound]) => [name, { ...sound, name: `${title} ${name}` }]),
  ) as Record<Name, Effect>;

/** A background or an engine: it closes on itself. */
export interface Loop {
  name: string;
  make: (r: Chance) => Samples | Channels;
  loud: Loudness;
}
