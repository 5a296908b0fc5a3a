import { clamp, lerp } from '../../base/maths.ts';

/** A sound is a list of samples at 48 kHz, mostly from −1 to 1. */
export type Samples = Float64Array;
/** A mono or stereo sound. All channels have the same length. */
export type Channels = Samples[];
/** Points of a curve, in order of time. */
export type Points = [seconds: number, value: number][];

export const RATE = 48000;
/** Seconds as a number of samples. */
export const sec = (seconds: number) => Math.max(1, Math.round(seconds * RATE));
export const silence = (seconds: number): Samples => new Float64Array(sec(seconds));
/** Decibels as a factor. */
export const db = (decibels: number) => 10 ** (decibels / 20);

/** Mixes a stereo sound down to mono. */
export const mono = (channels: Channels): Channels =>
  channels.length < 2 ? channels : [channels[0].map((v, i) => (v + channels[1][i]) / 2)];

/** Adds `from` to `to`, starting at `at` seconds. With `wrap`, samples past the end continue at the start. */
export function add(to: Samples, from: Samples, at = 0, gain = 1, wrap = false): Samples {
  const start = Math.round(at * RATE);
  const n = to.length;
  for (let i = 0; i < from.length; i++) {
    let k = start + i;
    if (wrap) k = ((k % n) + n) % n;
    else if (k >= n) break;
    if (k >= 0) to[k] += from[i] * gain;
  }
  return to;
}

type Layer = [sound: Samples, at?: number, gain?: number];
export function mix(seconds: number, ...layers: Layer[]): Samples {
  const out = silence(seconds);
  for (const [sound, at = 0, gain = 1] of layers) add(out, sound, at, gain);
  return out;
}

export const gainBy = (x: Samples, gain: number): Samples => x.map((v) => v * gain);

/**
 * Finds the two points around `t`. Returns the number of the first, both values, and the position of `t` between them
 * (0 to 1).
 */
function between(points: Points, t: number, from: number): [from: number, a: number, b: number, way: number] {
  let p = from;
  while (p < points.length - 2 && t >= points[p + 1][0]) p++;
  const [t0, a] = points[p];
  const [t1, b] = points[p + 1];
  return [p, a, b, clamp((t - t0) / (t1 - t0))];
}

/** Multiplies `x` by a curve with straight lines between its points. Changes `x`. */
export function shape(x: Samples, points: Points): Samples {
  let p = 0;
  for (let i = 0; i < x.length; i++) {
    const [at, a, b, way] = between(points, i / RATE, p);
    p = at;
    x[i] *= lerp(a, b, way);
  }
  return x;
}

/** A function of time that runs smoothly through the points. */
export function curve(points: Points): (t: number) => number {
  return (t) => {
    const [, a, b, way] = between(points, t, 0);
    return lerp(a, b, way * way * (3 - 2 * way));
  };
}

/** Fades by 60 dB in `t60` seconds, after a short smooth attack. Changes `x`. */
export function decay(x: Samples, t60: number, attack = 0): Samples {
  const k = Math.exp(-6.9078 / (t60 * RATE));
  const rise = Math.round(attack * RATE);
  let gain = 1;
  for (let i = 0; i < x.length; i++) {
    x[i] *= i < rise ? 0.5 - 0.5 * Math.cos((Math.PI * i) / rise) : gain;
    if (i >= rise) gain *= k;
  }
  return x;
}

/** Soft clipping: a sample of 1 stays 1, and softer ones get louder. */
export function drive(x: Samples, amount: number): Samples {
  const k = 1 / Math.tanh(amount);
  return x.map((v) => Math.tanh(v * amount) * k);
}

export function peak(x: Samples): number {
  let top = 0;
  for (const v of x) if (Math.abs(v) > top) top = Math.abs(v);
  return top;
}

/** Brings the highest sample to 1. Changes `x`. */
export function toPeak(x: Samples): Samples {
  const gain = 1 / (peak(x) || 1);
  for (let i = 0; i < x.length; i++) x[i] *= gain;
  return x;
}

/**
 * Makes a hit sound denser with soft clipping. It is brought to full level first, so that `amount` has the same effect
 * on every sound: 1 is a little, 3 is a lot.
 */
export const dense = (x: Samples, amount: number) => drive(toPeak(x), amount);

export const rms = (x: Samples) => Math.sqrt(x.reduce((sum, v) => sum + v * v, 0) / x.length);
