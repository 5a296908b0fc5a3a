// Finished sounds: made, levelled and ready for a file.
import { chance } from '../base/chance.ts';
import type { Effect, Loop } from './catalogue/sounds.ts';
import { alike, level, tidy } from './mix.ts';
import { arrange } from './music/arrange.ts';
import type { Song } from './music/song.ts';
import { type Channels, mono, type Samples } from './synth/time.ts';

/** One loudspeaker plays all but music: folded before it is levelled, or it would come out too soft. */
const folded = (made: Samples | Channels): Channels => (Array.isArray(made) ? mono(made) : [made]);

const made = new WeakMap<Effect, Promise<Channels[]>>();

/** All takes of a short sound. */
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

/** One take, 1 the first, of a short sound. */
export async function effect(sound: Effect, take = 1): Promise<Channels> {
  const found = (await takesOf(sound))[take - 1];
  if (!found) throw new Error(`${sound.name} has no take ${take}`);
  return found;
}

/** A background or an engine, closed as a loop. */
export const loop = ({ name, make, loud }: Loop): Channels => level(folded(make(chance(name))), loud, { loop: true });

/** In LUFS: under the effects, and still there. */
const MUSIC_IN_PLAY = -30;

/** A piece of music in stereo, closed as a loop. `volume` is the one at which its game plays it while one plays. */
export const song = (piece: Song, volume = 1): Promise<Channels> =>
  arrange(piece, MUSIC_IN_PLAY - 20 * Math.log10(volume));
