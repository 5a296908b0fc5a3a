// Buttons, coins, stars and countdown. All use the notes C D E G A, so they fit all music of the collection.
import type { Chance } from '../../base/chance.ts';
import { lerp, TAU } from '../../base/maths.ts';
import { band, sweep } from '../synth/filter.ts';
import { white } from '../synth/noise.ts';
import { inRoom } from '../synth/room.ts';
import { burst, hit, type Mode, push, ring } from '../synth/strike.ts';
import { add, dense, mix, RATE, sec, shape, silence, toPeak } from '../synth/time.ts';
import { hz } from '../synth/tone.ts';

// Modes of struck bars: [frequency relative to the lowest mode, level, decay time relative to the lowest mode].
const MALLETS: Record<'wood' | 'glass' | 'thumb', Mode[]> = {
  wood: [
    [1, 1, 1],
    [3.93, 0.22, 0.35],
    [9.24, 0.06, 0.15],
  ],
  glass: [
    [1, 1, 1],
    [2.76, 0.4, 0.6],
    [5.4, 0.2, 0.35],
    [8.93, 0.08, 0.2],
  ],
  thumb: [
    [1, 1, 1],
    [2.01, 0.12, 0.5],
    [5.6, 0.16, 0.2],
    [6.2, 0.1, 0.18],
  ],
};

/** One tuned bar is struck. `note` is a MIDI number, `t60` the decay time of the lowest mode. */
export function bar(r: Chance, note: number, { kind = 'wood' as keyof typeof MALLETS, t60 = 0.3, soft = 0.5 } = {}) {
  const f = hz(note);
  const x = ring(
    t60 * 1.1,
    MALLETS[kind].map(([k, a, t]): Mode => [f * k, a, t60 * t]),
    push(lerp(0.0003, 0.0012, soft), r),
  );
  return toPeak(mix(t60 * 1.1, [toPeak(x), 0, 1], [burst(r, 1800, 6000, 0.008), 0, lerp(0.25, 0.06, soft)]));
}

/** A button click: a thick plastic cap, short and dry so that it doesn't become tiring, with a faint note. */
export function click(r: Chance) {
  const cap = hit(
    r,
    [
      [640, 0.7, 0.034],
      [1060, 1, 0.032],
      [1710, 0.9, 0.024],
      [2650, 0.6, 0.016],
      [4100, 0.35, 0.01],
    ],
    0.0005,
    { fill: 0.5, tick: 0.05 },
  );
  return mix(0.07, [dense(cap, 1.8), 0, 1], [bar(r, 81, { t60: 0.05, soft: 0.7 }), 0, 0.25]);
}
export const back = (r: Chance) =>
  mix(0.1, [bar(r, 76, { t60: 0.08, soft: 0.7 }), 0, 1], [bar(r, 64, { t60: 0.07, soft: 0.8 }), 0, 0.6]);
export const toggle = (r: Chance, { on = true } = {}) =>
  mix(0.2, [bar(r, on ? 76 : 81, { t60: 0.08 }), 0, 0.7], [bar(r, on ? 81 : 76, { t60: 0.11 }), 0.065, 1]);
export const refuse = (r: Chance) =>
  mix(0.3, [bar(r, 69, { t60: 0.12, soft: 0.9 }), 0, 1], [bar(r, 67, { t60: 0.18, soft: 0.9 }), 0.1, 0.9]);

/** Coins fall on one another. A coin is a thin disc whose modes lie close together. */
export function coin(r: Chance, { count = 3 } = {}) {
  const disc = [1, 1.016, 1.73, 2.33, 2.36, 3.91, 4.11];
  const out = silence(0.75);
  for (let k = 0, t = 0; k < count; k++, t += r.range(0.045, 0.075)) {
    const f = r.range(2350, 2750) * (1 + 0.05 * k);
    add(
      out,
      hit(
        r,
        disc.map((q, i): Mode => [f * q, 1 / (1 + i * 0.22), 0.42 / q ** 0.6]),
        0.00012,
        { fill: 0.05, pitch: 0.002, tick: 0.15 },
      ),
      t,
      1 - k * 0.16,
    );
  }
  return inRoom(mix(0.8, [out, 0, 0.8], [bar(r, 91, { kind: 'glass', t60: 0.5 }), 0.05 * count, 0.3]), 'room', 0.05);
}

/** A cash register: its drawer springs open, a bell rings and the coins in it jingle. */
export const buy = (r: Chance) =>
  inRoom(
    mix(
      1,
      [bar(r, 88, { kind: 'glass', t60: 0.7, soft: 0.2 }), 0.05, 1],
      [bar(r, 93, { kind: 'glass', t60: 0.6, soft: 0.2 }), 0.05, 0.6],
      [click(r), 0, 0.9],
      [click(r), 0.07, 0.6],
      [coin(r, { count: 4 }), 0.14, 0.6],
    ),
    'room',
    0.06,
  );

/** One stroke of a desk bell, for "next", "ready" or "your turn". */
export const ding = (r: Chance) =>
  inRoom(
    mix(1, [bar(r, 84, { kind: 'glass', t60: 0.9 }), 0, 1], [bar(r, 91, { kind: 'glass', t60: 0.6 }), 0, 0.35]),
    'studio',
    0.1,
  );

/** A panel slides in or out with a rush of air, and a soft note marks the closed or open position. */
export function slide(r: Chance, { opens = true } = {}) {
  const way = (t: number) => (opens ? t / 0.2 : 1 - t / 0.2);
  const air = shape(
    sweep(white(0.2, r), 'band', (t) => 700 + 1300 * way(t), 1.1),
    [
      [0, 0],
      [0.1, 1],
      [0.2, 0],
    ],
  );
  return mix(0.3, [toPeak(air), 0, 0.55], [bar(r, opens ? 76 : 69, { t60: 0.07, soft: 0.8 }), opens ? 0.15 : 0, 0.7]);
}

/** One tick of a number that counts up. */
export const count = (r: Chance) => mix(0.06, [bar(r, 88, { t60: 0.045, soft: 0.6 }), 0, 1]);

/** Small high bells that become softer. */
function sparkle(r: Chance, length: number) {
  const out = silence(length + 0.3);
  for (let t = 0; t < length; t += r.range(0.025, 0.06))
    add(out, bar(r, 96 + r.pick([0, 2, 4, 7, 9, 12]), { kind: 'glass', t60: 0.3 }), t, 0.5 * (1 - t / length));
  return out;
}

/** An unlocked item: a latch opens, then bright notes sparkle. */
export function unlock(r: Chance) {
  const latch = () =>
    hit(
      r,
      [
        [720, 0.7, 0.04],
        [1280, 1, 0.04],
        [2150, 0.9, 0.03],
        [3500, 0.6, 0.02],
      ],
      0.0004,
      { fill: 0.6 },
    );
  const out = mix(1.5, [latch(), 0, 0.6], [latch(), 0.075, 0.9], [sparkle(r, 0.6), 0.36, 0.25]);
  for (const [i, note] of [72, 76, 79, 81, 84, 88].entries())
    add(out, bar(r, note, { kind: 'thumb', t60: 0.7 }), 0.14 + i * 0.052, 0.5 + i * 0.08);
  return inRoom(out, 'studio', 0.16);
}

/** The first, second or third star that a player gets. Each sounds higher and richer than the one before. */
export function star(r: Chance, { place = 1 } = {}) {
  const root = [79, 81, 84][place - 1];
  const out = mix(
    1.2,
    [bar(r, root, { kind: 'glass', t60: 0.8 }), 0, 1],
    [bar(r, root + 12, { kind: 'glass', t60: 0.6 }), 0, 0.6],
    [bar(r, root - 12, { t60: 0.35 }), 0, 0.5],
  );
  if (place > 1) add(out, bar(r, root + 7, { kind: 'glass', t60: 0.7 }), 0.05, 0.55);
  if (place > 2) add(out, bar(r, root + 16, { kind: 'glass', t60: 0.7 }), 0.1, 0.5);
  const glitter = shape(band(white(0.3, r), 2500, 8000), [
    [0, 0.3],
    [0.05, 1],
    [0.3, 0],
  ]);
  add(out, glitter, 0, 0.05);
  add(out, sparkle(r, 0.2 + place * 0.14), 0.06, 0.22 + place * 0.06);
  return inRoom(out, 'studio', 0.15);
}

/** A countdown beep, or the longer signal for "go". Its tones are easy to hear on a phone. */
export function beep(_: Chance, { go = false } = {}) {
  const length = go ? 0.55 : 0.15;
  const n = sec(length);
  const out = new Float64Array(n);
  for (const [note, g] of go
    ? [
        [81, 1],
        [88, 0.55],
        [69, 0.4],
      ]
    : [
        [76, 1],
        [64, 0.35],
      ]) {
    for (let i = 0; i < n; i++) {
      const t = i / RATE;
      out[i] +=
        g *
        (Math.sin(TAU * hz(note) * t) +
          0.28 * Math.sin(2 * TAU * hz(note) * t) +
          0.16 * Math.sin(3 * TAU * hz(note) * t) +
          0.05 * Math.sin(5 * TAU * hz(note) * t));
    }
  }
  return inRoom(
    shape(
      toPeak(out),
      go
        ? [
            [0, 0],
            [0.006, 1],
            [0.2, 0.75],
            [length, 0],
          ]
        : [
            [0, 0],
            [0.006, 1],
            [0.09, 0.8],
            [length, 0],
          ],
    ),
    'studio',
    0.05,
  );
}

/** The player loses a life: soft falling notes, high enough to sound equally loud on a phone and on good speakers. */
export const lifeLost = (r: Chance) =>
  inRoom(
    mix(
      0.8,
      [bar(r, 76, { t60: 0.3, soft: 0.8 }), 0, 0.9],
      [bar(r, 72, { t60: 0.3, soft: 0.8 }), 0.13, 0.9],
      [bar(r, 67, { t60: 0.5, soft: 0.9 }), 0.26, 1],
      [bar(r, 55, { t60: 0.4, soft: 0.9 }), 0.26, 0.35],
    ),
    'studio',
    0.12,
  );

/** A point in a match: two notes, rising for the player's point and falling for the opponent's. */
export const point = (r: Chance, { mine = true } = {}) => {
  const [first, second] = mine ? [76, 84] : [76, 69];
  const kind = mine ? 'thumb' : 'wood';
  return inRoom(
    mix(
      0.65,
      [bar(r, first, { kind, t60: 0.3 }), 0, 0.8],
      [bar(r, second, { kind, t60: 0.45 }), 0.11, 1],
      [bar(r, second + (mine ? 7 : -12), { kind, t60: 0.3 }), 0.11, 0.4],
    ),
    'studio',
    0.12,
  );
};
