// Crowds: single voices and claps, scattered over time and distance.
import type { Chance } from '../../base/chance.ts';
import { lerp } from '../../base/maths.ts';
import { around, filter } from '../synth/filter.ts';
import { inRoom, inRoomLoop, type Room } from '../synth/room.ts';
import { add, type Channels, peak, rms, type Samples, sec, shape, silence, toPeak } from '../synth/time.ts';
import { respeed } from '../synth/voice.ts';
import { chatter, clap, fingerWhistle, shout } from './people.ts';

/** Adds a sound for both ears, `side` 0 left to 1 right. */
function place(to: Channels, take: Samples, at: number, gain: number, side: number, wrap = false, late = 0) {
  add(to[0], take, at, gain * Math.cos((side * Math.PI) / 2), wrap);
  add(to[1], take, at + late, gain * Math.sin((side * Math.PI) / 2), wrap);
}

interface Scattered {
  pool: Samples[];
  count: number;
  length: number;
  start: () => number;
  r: Chance;
  /** Folds everything round a loop. */
  wrap?: boolean;
  /** Share of people close by. */
  near?: number;
}
/** Places takes from a pool: far ones duller and softer. */
function scatter({ pool, count, length, start, r, wrap = false, near = 0.35 }: Scattered): Channels {
  const close = [silence(length), silence(length)];
  const dull = [silence(length), silence(length)];
  for (let k = 0; k < count; k++) {
    const take = respeed(r.pick(pool), r.range(0.92, 1.09));
    const far = r();
    const side = r.range(0.15, 0.85);
    const gain = lerp(1, 0.35, far) * r.range(0.6, 1.1);
    place(far < near ? close : dull, take, start(), gain, side, wrap, 0.0006 * r.sign());
  }
  const tone = wrap ? around : filter;
  return close.map((c, ear) => {
    const behind = tone(dull[ear], 'highshelf', 2200, 0.7, -7);
    return tone(add(c, behind, 0, 1.15), 'highshelf', 1700, 0.6, 9);
  });
}

/** The thousands behind them: noise that follows the voices and fills in the treble they lack. */
function wash(channels: Channels, r: Chance, amount: number): Channels {
  return channels.map((c) => {
    const noise = new Float64Array(c.length);
    let level = 0;
    for (let lap = 0; lap < 2; lap++) {
      for (let i = 0; i < c.length; i++) {
        level += (Math.abs(c[i]) - level) * 0.0009;
        noise[i] = level;
      }
    }
    for (let i = 0; i < c.length; i++) noise[i] *= r.sign();
    const toned = around(around(around(noise, 'high', 650), 'low', 1900, 0.6), 'highshelf', 3500, 0.7, 5);
    return add(Float64Array.from(c), toned, 0, (amount * rms(c)) / rms(toned));
  });
}

const farAway = (channels: Channels, room: Room, wet: number) => channels.map((c, ear) => inRoom(c, room, wet, ear));

/** People waiting, as a loop: a stadium, or with fewer people and a hall round them a bowling alley. */
export function murmur(r: Chance, { length = 10, people = 260, room = 'stadium' as Room } = {}): Channels {
  const pool = Array.from({ length: 56 }, () => chatter(r));
  const anywhere = () => r() * length;
  const talk = scatter({ pool, count: people, length, start: anywhere, r, wrap: true, near: 0.25 });
  const calls = Array.from({ length: 6 }, () =>
    shout(r, {
      vowels: [
        [0, 'e'],
        [0.25, 'o'],
      ],
      contour: [
        [0, 0.9],
        [0.12, 1.15],
        [0.5, 0.9],
      ],
      length: 0.5,
      effort: 0.7,
    }),
  );
  const count = room === 'stadium' ? 7 : 2;
  const few = scatter({ pool: calls, count, length, start: anywhere, r, wrap: true, near: 0 });
  const all = talk.map((c, ear) => add(c, few[ear], 0, 0.35));
  return wash(all, r, room === 'stadium' ? 0.3 : 0.1).map((c, ear) => inRoomLoop(c, room, 0.55, ear));
}

/** Voices of people who jump up for joy. */
const joyful = (r: Chance, count: number) =>
  Array.from({ length: count }, () =>
    shout(r, {
      vowels: [
        [0, r.pick(['ae', 'a'])],
        [r.range(0.2, 1), r.pick(['a', 'ae'])],
      ],
      contour: [
        [0, 0.95],
        [0.12, 1.2],
        [1.2, 1.28],
        [2.6, 0.9],
      ],
      length: 2.5,
      high: 285,
    }),
  );

interface Cheering {
  length: number;
  people: number;
  /** Hands among them, and how loud against the voices. */
  hands: number;
  clapping: number;
  whistles: number;
  room: Room;
}

/** They jump up one after the other within a quarter of a second, then sing on. */
function cheering(r: Chance, { length, people, hands, clapping, whistles, room }: Cheering): Channels {
  const start = () => (r() < 0.6 ? Math.abs(r.gauss()) * 0.09 : r.range(0.2, length - 1.4));
  const out = scatter({ pool: joyful(r, 48), count: people, length: length + 2, start, r, near: 0.4 });
  const clap = handsOnly(r, length + 1, hands);
  const fingers = scatter({
    pool: Array.from({ length: 9 }, () => fingerWhistle(r)),
    count: whistles,
    length: length + 2,
    start: () => r.range(0.5, length - 1),
    r,
    near: 0,
  });
  const top = Math.max(...out.map(peak));
  out.forEach((c, ear) => {
    const rising = shape(toPeak(clap[ear]), [
      [0, 0.05],
      [1.4, 1],
      [length + 1, 1],
    ]);
    add(c, rising, room === 'stadium' ? 0.25 : 0, top * clapping);
    if (whistles) add(c, toPeak(fingers[ear]), 0, top * 0.07);
  });
  return farAway(wash(out, r, 0.4), room, 0.5).map((c) =>
    shape(c, [
      [0, 1],
      [length * 0.5, 0.95],
      [length, 0.45],
      [length + 1.5, 0],
    ]).subarray(0, sec(length + 1.5)),
  );
}

/** Goal! A whole stadium. */
export const goal = (r: Chance): Channels =>
  cheering(r, { length: 5, people: 460, hands: 80, clapping: 0.22, whistles: 11, room: 'stadium' });

/** A sports hall applauds; joy 0 politely, 1 on their feet. */
export const cheer = (r: Chance, { length = 3, joy = 0.5 } = {}): Channels =>
  cheering(r, {
    length,
    people: Math.round(lerp(6, 150, joy ** 1.5)),
    hands: Math.round(lerp(26, 90, joy)),
    clapping: lerp(1.6, 0.5, joy),
    whistles: joy > 0.5 ? Math.round(joy * 7) : 0,
    room: 'hall',
  });

/** Just wide: one falling "ooh", nearly together. */
export function ooh(r: Chance, { people = 300 } = {}): Channels {
  const pool = Array.from({ length: 40 }, () =>
    shout(r, {
      vowels: [
        [0, 'o'],
        [0.5, 'o'],
        [1.3, 'u'],
      ],
      contour: [
        [0, 1.02],
        [0.18, 1.14],
        [0.6, 0.95],
        [1.5, 0.68],
      ],
      length: 1.5,
      high: 215,
      effort: 0.6,
    }),
  );
  const out = scatter({ pool, count: people, length: 2.6, start: () => Math.abs(r.gauss()) * 0.07, r, near: 0.4 });
  return farAway(wash(out, r, 0.28), 'stadium', 0.45).map((c) =>
    shape(c, [
      [0, 1],
      [1.4, 1],
      [3, 0],
    ]).subarray(0, sec(3)),
  );
}

/** Hands only, no room round them. */
function handsOnly(r: Chance, length: number, people: number): Channels {
  const close = [silence(length), silence(length)];
  const dull = [silence(length), silence(length)];
  for (let k = 0; k < people; k++) {
    const hand = r.range(620, 2100);
    const takes = [0, 1, 2, 3].map(() => clap(r, hand * r.range(0.95, 1.05)));
    const rate = r.range(3.1, 5.2);
    const far = r();
    const gain = lerp(1, 0.25, far);
    const side = r.range(0.1, 0.9);
    const stop = length - r() ** 2 * length * 0.45;
    for (let t = Math.abs(r.gauss()) * 0.28; t < stop; t += r.range(0.93, 1.07) / rate) {
      const now = gain * r.range(0.7, 1) * (t > stop - 0.8 ? 0.6 : 1);
      place(far < 0.45 ? close : dull, r.pick(takes), t, now, side);
    }
  }
  return close.map((c, ear) =>
    shape(add(c, filter(dull[ear], 'low', 3800)), [
      [0, 1],
      [length * 0.6, 1],
      [length, 0.1],
    ]),
  );
}

export const applause = (r: Chance, { length = 4, people = 130, room = 'stadium' as Room } = {}): Channels =>
  farAway(handsOnly(r, length, people), room, 0.3);
