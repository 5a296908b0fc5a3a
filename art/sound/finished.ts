// Finished sounds: generated, levelled and ready for a file.
import { chance } from '../base/chance.ts';
import type { Effect, Loop } from './catalogue/sounds.ts';
import { alike, level, tidy } from './mix.ts';
import { arrange } from './music/arrange.ts';
import type { Song } from './music/song.ts';
import { type Channels, mono, type Samples } from './synth/time.ts';

/** All sounds except music are mono. They are mixed down before levelling, otherwise they would be too soft. */
const folded = (made: Samples | Channels): Channels => (Array.isArray(made) ? mono(made) : [made]);

const made = new WeakMap<Effect, Promise<Channels[]>>();

/** All takes of an effect. */
export function takesOf(sound: Effect): Promise<Channels[]> {
  let takes = made.get(sound);
  if (!takes) made.set(sound, (takes = makeTakes(sound)));
  return takes;
}

async function makeTakes({ name, make, loud, takes }: Effect): Promise<Channels[]> {
  const finished: Channels[] = [];
  for (let take = 1; take <= takes; take++) {
    const own = takes > 1 ? `${name}.${take}` : name;
    finished.push(level(tidy(folded(await make(chance(own)))), loud));
  }
  return alike(finished);
}

/** One take of an effect. The first take is number 1. */
export async function effect(sound: Effect, take = 1): Promise<Channels> {
  const found = (await takesOf(sound))[take - 1];
  if (!found) throw new Error(`${sound.name} has no take ${take}`);
  return found;
}

/** A background or another loop, levelled. */
export const loop = ({ name, make, loud }: Loop): Channels => level(folded(make(chance(name))), loud, { loop: true });

/** Loudness of music during a game, in LUFS: softer than the effects, but audible. */
const MUSIC_IN_PLAY = -30;

/** Music in stereo, as a seamless loop. `volume` is the volume at which it plays during a game. */
export const song = (piece: Song, volume = 1): Promise<Channels> =>
  arrange(piece, MUSIC_IN_PLAY - 20 * Math.log10(volume));
