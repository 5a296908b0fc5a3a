// The sound library: finished sounds, as loud as they belong when played at volume 1, for the games' recipes.
//
// effect(family, name, take), loop(name) and song(name) take their names from `catalogue.ts`; a new sound goes there.
// One file each, or several in one: markedSprite({ name: clip }) places them and says where; spriteOf([{ at, length, clip }],
// seconds) puts them where a game has its places. Loops and songs go through loopWithMargin. Effects are best in mono.
// Layers, each using only those before it: synth, then effects, engines and music, then mix, then sprite and encode.
import { chance } from '../base/chance.ts';
import { type Effect, FAMILIES, type Family, LOOPS, SONGS, type SongName } from './catalogue.ts';
import { alike, level, tidy } from './mix.ts';
import { arrange } from './music/arrange.ts';
import { MARGIN, type Place } from './sprite.ts';
import type { Channels, Samples } from './synth/time.ts';

export { ENGINES } from './engines/engine.ts';
export { loopWithMargin, markedSprite, mono, type Place, type PlacedClip, spriteOf, turned } from './sprite.ts';
export type { Channels } from './synth/time.ts';

const channelsOf = (made: Samples | Channels): Channels => (Array.isArray(made) ? made : [made]);

const takesMade = new Map<string, Promise<Channels[]>>();
async function makeTakes(family: Family, name: string): Promise<Channels[]> {
  const effects: Record<string, Effect> = FAMILIES[family];
  const { make, loud, takes } = effects[name];
  const made: Channels[] = [];
  for (let take = 1; take <= takes; take++) {
    const own = takes > 1 ? `${name}.${take}` : name;
    made.push(level(tidy(channelsOf(await make(chance(`${family} ${own}`)))), loud));
  }
  return alike(made);
}

/** One take, 1 the first, of a short sound. */
export async function effect<F extends Family>(
  family: F,
  name: keyof (typeof FAMILIES)[F] & string,
  take = 1,
): Promise<Channels> {
  const key = `${family} ${name}`;
  let takes = takesMade.get(key);
  if (!takes) takesMade.set(key, (takes = makeTakes(family, name)));
  const found = (await takes)[take - 1];
  if (!found) throw new Error(`${key} has no take ${take}`);
  return found;
}

/** A background or an engine, closed as a loop. */
export function loop(name: string): Channels {
  const { make, loud } = LOOPS[name];
  return level(channelsOf(make(chance(name))), loud, { loop: true });
}

/** A piece of music, closed as a loop. */
export const song = async (name: SongName): Promise<Channels> => arrange((await SONGS[name]()).default);

/** Where a song lies in its file, once it has its margin. */
export const songPlace = async (name: SongName): Promise<Place> => [MARGIN, (await SONGS[name]()).default.seconds];
