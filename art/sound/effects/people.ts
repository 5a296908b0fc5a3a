// Single voices and hands, from which crowds are made.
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

/** Small talk: syllables with vowels at random, pitch that falls over a phrase. */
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

interface Shout {
  vowels: Vowels;
  /** Pitch over time, as a factor. */
  contour: Points;
  length: number;
  /** Middle pitch in Hz. */
  high?: number;
  effort?: number;
}
export function shout(r: Chance, { vowels, contour, length, high = 250, effort = 0.9 }: Shout): Samples {
  const { size, base } = person(r);
  const middle = high * r.range(0.82, 1.2) * (base > 1.3 ? 1.3 : 1);
  const bend = curve(contour);
  const shake = wander(4, r);
  const own = length * r.range(0.75, 1.25);
  const speed = length / own;
  return voice({
    length: own,
    pitch: (t) => middle * bend(t * speed) * (1 + 0.025 * shake(t)),
    vowels: vowels.map(([t, vowel]) => [t / speed, vowel]),
    level: curve([
      [0, 0],
      [0.03, 0.95],
      [own * 0.25, 1],
      [own * 0.6, 0.8],
      [own, 0],
    ]),
    size,
    effort,
    breath: r.range(0.2, 0.7),
    r,
  });
}

/** One pair of hands. */
export function clap(r: Chance, hand = r.range(650, 1900)): Samples {
  const skin = decay(band(white(0.07, r), 350, 5500), r.range(0.018, 0.04), 0.0006);
  const body = sweep(skin, 'band', () => hand, r.range(1.4, 3));
  const second = hand * r.range(2.1, 2.8);
  const edge = sweep(skin, 'band', () => second, 2);
  return skin.map((v, i) => body[i] * 1.6 + edge[i] * 0.6 + v * 0.16);
}

/** Two fingers in the mouth. */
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
