// Single voices and hands. `crowd.ts` combines them into crowds.
import type { Chance } from '../../base/chance.ts';
import { TAU } from '../../base/maths.ts';
import { band, sweep } from '../synth/filter.ts';
import { wander, white } from '../synth/noise.ts';
import { curve, decay, type Points, RATE, type Samples, sec } from '../synth/time.ts';
import { type Vowel, type Vowels, voice } from '../synth/voice.ts';

const person = (r: Chance) => {
  const woman = r() < 0.35;
  return {
    size: woman ? r.range(1.12, 1.2) : r.range(0.95, 1.05),
    base: woman ? r.range(1.45, 1.9) : r.range(0.8, 1.3),
  };
};

/** One person talks: syllables with random vowels, and a pitch that falls during each phrase. */
export function chatter(r: Chance): Samples {
  const { size, base } = person(r);
  const length = r.range(1.2, 2.6);
  const beats: { at: number; length: number; level: number }[] = [];
  const vowels: Vowels = [[0, r.pick<Vowel>(['a', 'e', 'o', 'er'])]];
  for (let t = 0.02; t < length - 0.25; ) {
    const d = r.range(0.11, 0.24);
    beats.push({ at: t, length: d, level: r.range(0.4, 1) });
    vowels.push([t + d * 0.6, r.pick<Vowel>(['a', 'e', 'i', 'o', 'u', 'er', 'ae'])]);
    t += d * r.range(1.05, 1.35);
  }
  const melody = wander(2.2, r);
  const out = voice({
    length,
    pitch: (t) => 125 * base * (1.18 - 0.25 * (t / length) + 0.12 * melody(t)),
    vowels,
    level: (t) => {
      const now = beats.find((b) => t > b.at && t < b.at + b.length);
      return now ? now.level * Math.sin((Math.PI * (t - now.at)) / now.length) ** 0.7 : 0;
    },
    size,
    effort: r.range(0.15, 0.5),
    breath: 0.12,
    r,
  });
  const hiss = band(white(length, r), 3000, 7500);
  for (const { at } of beats) {
    if (r() > 0.4) continue; // an "s" or "t" before some syllables
    const start = Math.round((at - 0.03) * RATE);
    for (let i = Math.max(0, -start); i < sec(0.06); i++) {
      out[start + i] += 0.012 * hiss[start + i] * Math.sin((Math.PI * i) / sec(0.06));
    }
  }
  return out;
}

/**
 * What one person shouts. Times in `vowels` and `bend` run from 0 to 1. `bend` is a factor for the person's middle
 * pitch.
 */
interface Cry {
  vowels: [way: number, vowel: Vowel][];
  bend: Points;
  length: [from: number, to: number];
  /** Range of a man's middle pitch in Hz. */
  high: [from: number, to: number];
  effort?: number;
}
const CRIES = {
  yeah: {
    vowels: [
      [0, 'e'],
      [0.18, 'ae'],
      [0.6, 'a'],
    ],
    bend: [
      [0, 0.85],
      [0.25, 1.2],
      [0.6, 1.1],
      [1, 0.7],
    ],
    length: [0.6, 1.5],
    high: [210, 420],
  },
  woo: {
    vowels: [
      [0, 'u'],
      [0.5, 'o'],
      [1, 'u'],
    ],
    bend: [
      [0, 0.7],
      [0.35, 1.35],
      [0.7, 1.25],
      [1, 0.75],
    ],
    length: [0.5, 1.3],
    high: [330, 620],
  },
  roar: {
    vowels: [
      [0, 'a'],
      [0.4, 'ae'],
      [1, 'er'],
    ],
    bend: [
      [0, 0.85],
      [0.2, 1.18],
      [0.6, 1.05],
      [1, 0.72],
    ],
    length: [0.9, 1.9],
    high: [190, 480],
    effort: 1,
  },
  hey: {
    vowels: [
      [0, 'ae'],
      [0.5, 'e'],
      [1, 'i'],
    ],
    bend: [
      [0, 1],
      [0.3, 1.15],
      [1, 0.8],
    ],
    length: [0.22, 0.45],
    high: [180, 330],
  },
  /** A near miss: "ooh" with falling pitch. */
  ooh: {
    vowels: [
      [0, 'o'],
      [0.45, 'o'],
      [1, 'u'],
    ],
    bend: [
      [0, 1],
      [0.16, 1.16],
      [0.5, 0.92],
      [1, 0.6],
    ],
    length: [1, 1.8],
    high: [150, 330],
    effort: 0.65,
  },
  aah: {
    vowels: [
      [0, 'a'],
      [0.5, 'a'],
      [1, 'o'],
    ],
    bend: [
      [0, 1],
      [0.14, 1.12],
      [0.5, 0.9],
      [1, 0.65],
    ],
    length: [0.8, 1.6],
    high: [160, 360],
    effort: 0.7,
  },
  /** Booing at the other team: dull and long, on almost one note. */
  boo: {
    vowels: [
      [0, 'u'],
      [0.7, 'u'],
      [1, 'o'],
    ],
    bend: [
      [0, 0.95],
      [0.2, 1.06],
      [0.8, 1],
      [1, 0.85],
    ],
    length: [1.4, 2.6],
    high: [120, 230],
    effort: 0.75,
  },
  /** "Olé" for a good pass: the second syllable is higher. */
  ole: {
    vowels: [
      [0, 'o'],
      [0.3, 'o'],
      [0.42, 'e'],
      [1, 'e'],
    ],
    bend: [
      [0, 0.82],
      [0.3, 0.86],
      [0.45, 1.16],
      [1, 1.02],
    ],
    length: [0.75, 0.95],
    high: [200, 340],
  },
} satisfies Record<string, Cry>;

/**
 * One person shouts. Each call has a random voice and a pitch that always moves. Otherwise a crowd would sound like a
 * choir.
 */
export function cry(r: Chance, kind: keyof typeof CRIES): Samples {
  const { vowels, bend, length, high, effort = 0.9 }: Cry = CRIES[kind];
  const { size, base } = person(r);
  const seconds = r.range(...length);
  const middle = r.range(...high) * (base > 1.4 ? 1.45 : 1);
  const own = curve(bend.map(([way, f]) => [way * seconds, f * r.range(0.84, 1.19)]));
  const shake = wander(r.range(4, 7), r);
  return voice({
    length: seconds,
    pitch: (t) => middle * own(t) * (1 + 0.035 * shake(t)),
    vowels: vowels.map(([way, vowel]) => [way * seconds, vowel]),
    level: curve([
      [0, 0],
      [r.range(0.02, 0.09), 0.95],
      [seconds * r.range(0.2, 0.5), 1],
      [seconds * 0.75, r.range(0.5, 0.85)],
      [seconds, 0],
    ]),
    size: size * r.range(0.92, 1.1),
    effort,
    breath: r.range(0.25, 0.9),
    r,
  });
}

/** One clap of one pair of hands. */
export function clap(r: Chance, hand = r.range(650, 1900)): Samples {
  const skin = decay(band(white(0.07, r), 350, 5500), r.range(0.018, 0.04), 0.0006);
  const body = sweep(skin, 'band', () => hand, r.range(1.4, 3));
  const second = hand * r.range(2.1, 2.8);
  const edge = sweep(skin, 'band', () => second, 2);
  return skin.map((v, i) => body[i] * 1.6 + edge[i] * 0.6 + v * 0.16);
}

/** A whistle with two fingers in the mouth. */
export function fingerWhistle(r: Chance): Samples {
  const n = sec(r.range(0.35, 0.8));
  const length = n / RATE;
  const out = new Float64Array(n);
  const pitch = r.range(1700, 2500);
  const up = r.range(1.15, 1.5);
  const bend = curve([
    [0, 0.85],
    [0.12, 1],
    [length * 0.6, up],
    [length, up * 0.8],
  ]);
  let turn = 0;
  for (let i = 0; i < n; i++) {
    turn += (pitch * bend(i / RATE)) / RATE;
    out[i] = (Math.sin(TAU * turn) + 0.06 * r.sign()) * Math.sin((Math.PI * i) / n) ** 0.5;
  }
  return out;
}
