// Crowds: a few separate voices and hands in front, and noise for the many people behind them.
import type { Chance } from '../../base/chance.ts';
import { lerp } from '../../base/maths.ts';
import { type Colour, coloured } from '../synth/colour.ts';
import { around, filter } from '../synth/filter.ts';
import { wander, white } from '../synth/noise.ts';
import { fromBank } from '../synth/recorded.ts';
import { inRoom, inRoomLoop, type Room } from '../synth/room.ts';
import { add, curve, gainBy, type Points, RATE, rms, type Samples, sec, shape, silence } from '../synth/time.ts';
import { respeed } from '../synth/voice.ts';
import { chatter, clap, cry, fingerWhistle } from './people.ts';

// Average levels in dB for each octave. For shouting and talking people they come from ANSI S3.5, for clapping hands
// from a recording of applause in a hall.
const SHOUTING: Colour = [
  [125, -32],
  [250, -15],
  [500, -5],
  [1000, 0],
  [2000, -3],
  [4000, -9],
  [8000, -19],
  [16000, -36],
];
const TALKING: Colour = [
  [125, -12],
  [250, -4],
  [500, 0],
  [1000, -3],
  [2000, -9],
  [4000, -15],
  [8000, -24],
  [16000, -42],
];
const GROANING: Colour = [
  [125, -24],
  [250, -8],
  [500, 0],
  [1000, -1],
  [2000, -7],
  [4000, -13],
  [8000, -23],
  [16000, -40],
];
const HANDS: Colour = [
  [125, -34],
  [250, -26],
  [500, -15],
  [1000, -5],
  [2000, 0],
  [4000, -4],
  [8000, -12],
  [16000, -30],
];

interface Scattered {
  pool: Samples[];
  count: number;
  length: number;
  start: () => number;
  r: Chance;
  /** For loops: samples past the end continue at the start. */
  wrap?: boolean;
  /** Share of the people who are close. The others sound softer and duller. */
  near?: number;
}
/** Mixes `count` sounds from `pool`. Each begins at a time that `start` returns. */
function scatter({ pool, count, length, start, r, wrap = false, near = 0.3 }: Scattered): Samples {
  const close = silence(length);
  const dull = silence(length);
  const even = pool.map((take) => gainBy(take, 1 / rms(take)));
  for (let k = 0; k < count; k++) {
    const take = respeed(r.pick(even), r.range(0.86, 1.16));
    const far = r();
    add(far < near ? close : dull, take, start(), lerp(1, 0.3, far) * r.range(0.5, 1.1), wrap);
  }
  return add(close, (wrap ? around : filter)(dull, 'highshelf', 2200, 0.7, -6));
}

const BANDS = Array.from({ length: 14 }, (_, k) => 170 * 1.37 ** k);
/** Thousands of people in the background: noise that follows the level of the given voices in each frequency band. */
function multitude(voices: Samples, r: Chance): Samples {
  const out = new Float64Array(voices.length);
  const hiss = white(voices.length / RATE, r);
  const slow = 1 / (0.022 * RATE);
  for (const f of BANDS) {
    const own = around(voices, 'band', f, 2.2);
    const noise = around(hiss, 'band', f, 2.2);
    const even = 1 / rms(noise);
    let level = 0;
    for (let lap = 0; lap < 2; lap++) {
      for (let i = 0; i < own.length; i++) {
        level += (Math.abs(own[i]) - level) * slow;
        if (lap) out[i] += level * noise[i] * even;
      }
    }
  }
  return out;
}

/** Adds a layer to `x`. `decibels` is its level relative to `x`. */
function joined(x: Samples, layer: Samples, decibels: number, at = 0): Samples {
  return add(x, layer, at, (rms(x) / rms(layer)) * 10 ** (decibels / 20));
}

/** Extends a steady sound to any length: it overlaps pieces from random places, played at random speeds. */
function moreOf(source: Samples, length: number, r: Chance, piece = 0.5): Samples {
  const out = silence(length);
  for (let at = -piece / 2; at < length; at += piece / 2) {
    const speed = r.range(0.92, 1.1);
    const n = sec(piece * speed);
    const from = Math.floor(r() * (source.length - n));
    const part = respeed(source.subarray(from, from + n), speed);
    add(
      out,
      part.map((v, i) => v * Math.sin((Math.PI * i) / part.length)),
      at,
    );
  }
  return out;
}

/** Separate pairs of hands, each clapping at its own pace. */
function hands(r: Chance, length: number, people: number): Samples {
  const close = silence(length);
  const dull = silence(length);
  for (let k = 0; k < people; k++) {
    const hand = r.range(800, 2600);
    const takes = [0, 1, 2, 3].map(() => clap(r, hand * r.range(0.93, 1.07)));
    const rate = r.range(2.9, 5.4);
    const far = r();
    const stop = length - r() ** 2 * length * 0.5;
    for (let t = Math.abs(r.gauss()) * 0.3; t < stop; t += r.range(0.9, 1.1) / rate) {
      add(far < 0.5 ? close : dull, r.pick(takes), t, lerp(1, 0.2, far) * r.range(0.6, 1) * (t > stop - 0.8 ? 0.6 : 1));
    }
  }
  return add(close, filter(dull, 'highshelf', 2500, 0.7, -8));
}

/** Applause without voices: a few separate pairs of hands and, from 40 people on, a full hall behind them. */
async function clapping(r: Chance, length: number, people: number): Promise<Samples> {
  const few = coloured(hands(r, length, Math.min(people, 70)), HANDS);
  if (people < 40) return few;
  const hall = coloured(moreOf((await fromBank('Applause')).subarray(sec(0.1)), length, r), HANDS);
  return joined(few, hall, lerp(-4, 7, Math.min(1, people / 400)));
}

const fade = (x: Samples, length: number, points: Points) => shape(x.subarray(0, sec(length)), points);

export async function applause(r: Chance, { length = 4, people = 300, room = 'hall' as Room } = {}) {
  const out = inRoom(await clapping(r, length + 1, people), room, 0.22);
  return fade(out, length + 0.8, [
    [0, 0.5],
    [0.35, 1],
    [length * 0.5, 0.9],
    [length * 0.8, 0.45],
    [length, 0.2],
    [length + 0.8, 0],
  ]);
}

interface Cheering {
  length: number;
  /** Number of separate voices, and the level in dB of the crowd behind them, relative to these voices. */
  voices: number;
  behind: number;
  people: number;
  /** Level in dB of the clapping, relative to the voices. */
  clap: number;
  whistles: number;
  room: Room;
  /** Share of the voices that are close. */
  near: number;
}
/** A crowd cheers: about a fifth of the people shout at once, the others at random times. */
async function cheering(r: Chance, { length, voices, behind, people, clap, whistles, room, near }: Cheering) {
  const pool = Array.from({ length: 60 }, () => cry(r, r.pick(['yeah', 'yeah', 'woo', 'roar', 'roar', 'roar', 'hey'])));
  const start = () => (r() < 0.22 ? Math.abs(r.gauss()) * 0.12 : r.range(0, length - 0.7));
  const shouts = scatter({ pool, count: voices, length: length + 2, start, r, near });
  const all = coloured(joined(shouts, multitude(shouts, r), behind), SHOUTING);
  const whistling = Array.from({ length: 8 }, () => fingerWhistle(r));
  if (whistles) {
    const shrill = scatter({
      pool: whistling,
      count: whistles,
      length,
      start: () => r.range(0.4, length - 1),
      r,
      near: 0.1,
    });
    joined(all, shrill, -17);
  }
  const clapped = shape(await clapping(r, length + 2, people), [
    [0, 0.1],
    [1.1, 1],
    [length + 2, 1],
  ]);
  joined(all, clapped, clap, room === 'stadium' ? 0.3 : 0.1);
  const swell = wander(0.9, r);
  const alive = all.map((v, i) => v * (1 + 0.16 * swell(i / RATE)));
  return fade(inRoom(alive, room, 0.4), length + 1.5, [
    [0, 1],
    [length * 0.45, 0.95],
    [length, 0.4],
    [length + 1.5, 0],
  ]);
}

/** A stadium cheers. `joy` is 0.5 for a good move and 1 for a goal. */
export const goal = (r: Chance, { length = 5, joy = 1 } = {}) =>
  cheering(r, {
    length,
    voices: Math.round(700 * joy),
    behind: 0,
    people: 400,
    clap: lerp(3, -9, joy),
    whistles: Math.round(12 * joy),
    room: 'stadium',
    near: 0.18,
  });

/** A sports hall cheers. `joy` is 0 for polite applause and 1 for a standing ovation. */
export const cheer = (r: Chance, { length = 3, joy = 0.5 } = {}) =>
  joy === 0
    ? applause(r, { length, people: 36 })
    : cheering(r, {
        length,
        voices: Math.round(lerp(24, 340, joy)),
        // With few people, single voices would stand out. So the clapping is much louder than the voices then.
        behind: lerp(-2, 1, joy),
        people: Math.round(lerp(60, 260, joy)),
        clap: lerp(10, -4, joy),
        whistles: joy > 0.5 ? Math.round(joy * 6) : 0,
        room: 'hall',
        near: lerp(0.04, 0.18, joy),
      });

type Cry = Parameters<typeof cry>[1];
/** Many people call at almost the same time. `late` is the spread of their starts in seconds. */
function calling(r: Chance, cries: Cry[], length: number, late: number, people: number, room: Room): Samples {
  const pool = Array.from({ length: 60 }, () => cry(r, r.pick(cries)));
  const voices = scatter({ pool, count: people, length: length + 0.2, start: () => Math.abs(r.gauss()) * late, r });
  return joined(voices, multitude(voices, r), room === 'stadium' ? 0 : -4);
}

/** A near miss: the crowd groans with falling pitch. */
export function ooh(r: Chance, { people = 300, room = 'stadium' as Room } = {}) {
  const all = coloured(calling(r, ['ooh', 'ooh', 'aah'], 2.6, 0.11, people, room), GROANING);
  return fade(inRoom(all, room, 0.35), 3, [
    [0, 1],
    [1.3, 0.9],
    [3, 0],
  ]);
}

/** The crowd shouts "olé" for a good pass. */
export function ole(r: Chance, { people = 320 } = {}) {
  const all = coloured(calling(r, ['ole'], 1.2, 0.05, people, 'stadium'), SHOUTING);
  return fade(inRoom(all, 'stadium', 0.35), 1.8, [
    [0, 1],
    [1, 0.9],
    [1.8, 0],
  ]);
}

/** The crowd boos the other team and whistles through its fingers. */
export function boo(r: Chance, { length = 3, people = 260 } = {}) {
  const voices = coloured(calling(r, ['boo'], length, 0.35, people, 'stadium'), GROANING);
  const shrill = scatter({
    pool: Array.from({ length: 8 }, () => fingerWhistle(r)),
    count: 16,
    length: length + 0.2,
    start: () => r.range(0.1, length - 0.7),
    r,
    near: 0.15,
  });
  return fade(inRoom(joined(voices, shrill, -9), 'stadium', 0.4), length + 1, [
    [0, 0.7],
    [0.4, 1],
    [length * 0.7, 0.9],
    [length + 1, 0],
  ]);
}

/** A waiting crowd, as a loop: a stadium, or a bowling alley if `room` is 'hall' and there are fewer people. */
export function murmur(r: Chance, { length = 25, people = 700, room = 'stadium' as Room } = {}) {
  const anywhere = () => r() * length;
  const pool = Array.from({ length: 90 }, () => chatter(r));
  const talk = scatter({ pool, count: people, length, start: anywhere, r, wrap: true, near: 0.15 });
  const big = room === 'stadium';
  const calls = Array.from({ length: 14 }, () => cry(r, r.pick(['hey', 'yeah', 'woo', 'aah'])));
  joined(
    talk,
    scatter({ pool: calls, count: big ? 26 : 5, length, start: anywhere, r, wrap: true, near: 0 }),
    big ? -13 : -19,
  );
  // The noise swells at a few random times, as if something happened on the field.
  const swells = Array.from({ length: big ? 5 : 2 }, anywhere);
  const many = multitude(talk, r).map((v, i) => {
    const t = i / RATE;
    const near = swells.map((at) => Math.min(Math.abs(t - at), length - Math.abs(t - at)));
    return v * (1 + 0.45 * Math.exp(-((Math.min(...near) / 1.3) ** 2)));
  });
  const all = coloured(joined(talk, many, big ? 0 : -5), TALKING, { wrap: true });
  return inRoomLoop(all, room, 0.4);
}

/** The crowd encourages its team: three slow claps, three quick ones and a shout. It can loop. */
export function clapChant(r: Chance, { length = 4, people = 300 } = {}) {
  const beats = [0, 0.5, 1, 2, 2.25, 2.5];
  const out = silence(length);
  const late = curve([
    [0, 0],
    [1, 0.09],
  ]);
  const takes = Array.from({ length: 90 }, () => clap(r, r.range(800, 2600)));
  for (const beat of beats)
    for (let k = 0; k < people; k++)
      add(out, r.pick(takes), beat + 0.05 + late(r()) + r.gauss() * 0.018, r() ** 2, true);
  const hands = coloured(out, HANDS, { wrap: true });
  const hey = Array.from({ length: 40 }, () => cry(r, 'hey'));
  const shouts = silence(length);
  for (let k = 0; k < people; k++) add(shouts, r.pick(hey), 3 + Math.abs(r.gauss()) * 0.05, r.range(0.3, 1), true);
  const all = coloured(joined(shouts, multitude(shouts, r), 0), SHOUTING, { wrap: true });
  return inRoomLoop(joined(all, hands, 1), 'stadium', 0.4);
}
