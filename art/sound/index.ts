// The sound library: finished sounds, as loud as they belong when played at volume 1, for the games' recipes.
//
// effect(tabletennis.bat, 2) is the second take of a short sound, loop(stadiumMurmur) a background, song(sunny) a piece of
// music. New sounds go into `catalogue/`, one file for each family: when a family changes, only the recipes that use it
// are made anew.
// One file each, or several in one: markedSprite({ name: clip }) places them and says where; spriteOf([{ at, length, clip }],
// seconds) puts them where a game has its places. Loops and songs go through loopWithMargin. Effects are in mono.
// Layers, each using only those before it: synth, then effects, engines and music, then mix, then sprite and encode.
import { chance } from '../base/chance.ts';
import type { Effect, Loop } from './catalogue/sounds.ts';
import { alike, level, tidy } from './mix.ts';
import { arrange } from './music/arrange.ts';
import type { Song } from './music/song.ts';
import { MARGIN, type Place } from './sprite.ts';
import { type Channels, mono, type Samples } from './synth/time.ts';

export { airhockey } from './catalogue/air-hockey.ts';
export { archery } from './catalogue/archery.ts';
export { baseball } from './catalogue/baseball.ts';
export { basketball } from './catalogue/basketball.ts';
export { billiards } from './catalogue/billiards.ts';
export { board } from './catalogue/board.ts';
export { bowling } from './catalogue/bowling.ts';
export { crowd } from './catalogue/crowd.ts';
export { driving, motor } from './catalogue/driving.ts';
export { engine, tyreSqueal } from './catalogue/engines.ts';
export { football } from './catalogue/football.ts';
export { ui } from './catalogue/interface.ts';
export { jingles } from './catalogue/jingles.ts';
export {
  birdsAndWind,
  hallMurmur,
  rollingBall,
  stadiumChant,
  stadiumClapping,
  stadiumMurmur,
} from './catalogue/loops.ts';
export { shooting } from './catalogue/shooting.ts';
export { tablefootball } from './catalogue/table-football.ts';
export { tabletennis } from './catalogue/table-tennis.ts';
export { calm, neon, race, street, sunny } from './music/songs/index.ts';
export {
  effectSprite,
  loopWithMargin,
  markedSprite,
  type Place,
  type PlacedClip,
  spriteOf,
  turned,
} from './sprite.ts';
export { type Channels, mono } from './synth/time.ts';

const channelsOf = (made: Samples | Channels): Channels => (Array.isArray(made) ? made : [made]);

const takesMade = new Map<string, Promise<Channels[]>>();
async function makeTakes({ name, make, loud, takes }: Effect): Promise<Channels[]> {
  const made: Channels[] = [];
  for (let take = 1; take <= takes; take++) {
    const own = takes > 1 ? `${name}.${take}` : name;
    made.push(level(tidy(mono(channelsOf(await make(chance(own))))), loud)); // games play effects from one point
  }
  return alike(made);
}

/** One take, 1 the first, of a short sound. */
export async function effect(sound: Effect, take = 1): Promise<Channels> {
  let takes = takesMade.get(sound.name);
  if (!takes) takesMade.set(sound.name, (takes = makeTakes(sound)));
  const found = (await takes)[take - 1];
  if (!found) throw new Error(`${sound.name} has no take ${take}`);
  return found;
}

/** A background or an engine, closed as a loop. */
export const loop = ({ name, make, loud }: Loop): Channels =>
  level(channelsOf(make(chance(name))), loud, { loop: true });

/** A piece of music, closed as a loop. */
export const song = (piece: Song): Promise<Channels> => arrange(piece);

/** Where a piece lies in its file, once it has its margin. */
export const songPlace = ({ seconds }: Song): Place => [MARGIN, seconds];
