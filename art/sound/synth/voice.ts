// A person who talks or shouts: a buzzing throat and eight resonances of the mouth. Vowels change the first three.
import type { Chance } from '../../base/chance.ts';
import { clamp, lerp, TAU } from '../../base/maths.ts';
import { filter } from './filter.ts';
import { RATE, type Samples, sec } from './time.ts';

/** The first three resonances for each vowel, in Hz. */
const VOWELS = {
  a: [760, 1180, 2500],
  o: [560, 860, 2450],
  u: [340, 860, 2280],
  uh: [460, 1060, 2350],
  e: [560, 1800, 2500],
  i: [300, 2250, 3000],
  ae: [690, 1680, 2420],
  er: [500, 1300, 1750],
};
export type Vowel = keyof typeof VOWELS;
export type Vowels = [seconds: number, vowel: Vowel][];

/** The other five resonances, and the bandwidths of all eight, in Hz. */
const HIGH = [3550, 4600, 5700, 6800, 8000];
const WIDTH = [75, 95, 140, 260, 380, 500, 600, 700];
const RESONANCES = WIDTH.length; // with fewer, the sound has nothing above 4 kHz

interface Speech {
  length: number;
  /** Pitch in Hz over time. */
  pitch: (t: number) => number;
  vowels: Vowels;
  level: (t: number) => number;
  /** 1 for a man, 1.17 for a woman, 1.3 for a child. */
  size?: number;
  /** 0 for talking, 1 for shouting. */
  effort?: number;
  /** Level of the breath noise. */
  breath?: number;
  r: Chance;
}

export function voice({ length, pitch, vowels, level, size = 1, effort = 0.5, breath = 0.15, r }: Speech): Samples {
  const out = new Float64Array(sec(length));
  const gain = new Float64Array(RESONANCES);
  const back1 = new Float64Array(RESONANCES);
  const back2 = new Float64Array(RESONANCES);
  const y1 = new Float64Array(RESONANCES);
  const y2 = new Float64Array(RESONANCES);
  const own = [0, 1, 2].map(() => r.range(0.93, 1.07)); // every mouth is a little different

  const shapeMouth = (t: number, f0: number) => {
    let v = 0;
    while (v < vowels.length - 1 && t >= vowels[v + 1][0]) v++;
    const [at, name] = vowels[v];
    const next = vowels[v + 1];
    const from = VOWELS[name];
    const to = next ? VOWELS[next[1]] : from;
    const way = next ? clamp((t - at) / (next[0] - at)) ** 2 : 0;
    for (let k = 0; k < RESONANCES; k++) {
      let f = k < 3 ? lerp(from[k], to[k], way) * own[k] * size : HIGH[k - 3] * size;
      if (k === 0) f = Math.max(f * (1 + 0.12 * effort), f0 * 1.05); // a shout opens the mouth
      const width = WIDTH[k] * (1 + (k < 2 ? 1.3 : 0.5) * effort); // a shout also damps the resonances
      back2[k] = -Math.exp((-TAU * width) / RATE);
      back1[k] = 2 * Math.exp((-Math.PI * width) / RATE) * Math.cos((TAU * f) / RATE);
      gain[k] = 1 - back1[k] - back2[k];
    }
  };

  // One cycle of the vocal cords: they open quickly, close even more quickly, then stay closed.
  const open = lerp(0.62, 0.48, effort);
  const rise = open * 0.66;
  const fall = open - rise;
  const soft = Math.exp((-TAU * lerp(1500, 6500, effort)) / RATE);
  const throat = (turn: number) => {
    if (turn < rise) return 0.7 * Math.sin((Math.PI * turn) / rise);
    return turn < open ? -1.4 * Math.sin((0.5 * Math.PI * (turn - rise)) / fall) : 0;
  };

  let turn = r();
  let f0 = 0;
  let jitter = 1;
  let smooth = 0;
  let loud = 0;
  for (let i = 0; i < out.length; i++) {
    if (i % 48 === 0) {
      f0 = pitch(i / RATE);
      loud = level(i / RATE);
      shapeMouth(i / RATE, f0);
    }
    turn += (f0 * jitter) / RATE;
    if (turn >= 1) {
      turn -= 1;
      jitter = 1 + 0.012 * r.sign() * (1 + effort);
    }
    const buzz = throat(turn);
    smooth = buzz + (smooth - buzz) * soft;
    let x = smooth + breath * (turn < open ? 1 : 0.35) * r.sign();
    for (let k = 0; k < RESONANCES; k++) {
      const y = gain[k] * x + back1[k] * y1[k] + back2[k] * y2[k];
      y2[k] = y1[k];
      y1[k] = x = y;
    }
    out[i] = x * loud;
  }
  // During a shout, the vocal cords close faster, so a shout has much more treble than talking.
  return filter(filter(out, 'highshelf', 1500, 0.6, lerp(7, 14, effort)), 'highshelf', 3300, 0.7, lerp(5, 11, effort));
}

/** Plays a sound faster or slower, so that one take sounds like several people. */
export function respeed(x: Samples, speed: number): Samples {
  const out = new Float64Array(Math.floor((x.length - 2) / speed));
  for (let i = 0; i < out.length; i++) {
    const p = i * speed;
    const k = Math.floor(p);
    out[i] = lerp(x[k], x[k + 1], p - k);
  }
  return out;
}
