// Sounds of objects that are hit: a short push makes the modes of the object ring.
import type { Chance } from '../../base/chance.ts';
import { TAU } from '../../base/maths.ts';
import { band, filter, run } from './filter.ts';
import { white } from './noise.ts';
import { decay, peak, RATE, type Samples, sec, toPeak } from './time.ts';

/** A mode: one of the tones at which an object rings. It fades by 60 dB in `t60` seconds. */
export type Mode = [frequency: number, level: number, t60: number];

/**
 * The push of a hit. `contact` is its length in seconds: the harder the hit or the material, the shorter the push and
 * the brighter the sound.
 */
export function push(contact: number, r: Chance, rough = 0): Samples {
  const n = Math.max(3, Math.round(contact * RATE));
  const out = new Float64Array(n + 1);
  let area = 0;
  for (let i = 0; i <= n; i++) {
    out[i] = Math.abs(Math.sin((Math.PI * i) / n)) ** 1.5;
    area += out[i];
  }
  for (let i = 0; i <= n; i++) out[i] = (out[i] / area) * (1 + rough * r.sign());
  return out;
}

/** The sound of the modes after a push. High modes are louder, because they radiate better. */
export function ring(seconds: number, modes: Mode[], force: Samples): Samples {
  const n = sec(seconds);
  const out = new Float64Array(n);
  for (const [f, level, t60] of modes) {
    if (f > RATE * 0.46 || f < 15) continue;
    const w = (TAU * f) / RATE;
    const d = Math.exp(-6.9078 / (t60 * RATE));
    const a1 = 2 * d * Math.cos(w);
    const a2 = -d * d;
    const gain = level * Math.sin(w) * (f / 500) ** 0.8;
    let y1 = 0;
    let y2 = 0;
    const end = Math.min(n, Math.round(t60 * RATE * 1.3) + force.length);
    for (let i = 0; i < end; i++) {
      const y = (i < force.length ? force[i] * gain : 0) + a1 * y1 + a2 * y2;
      y2 = y1;
      y1 = y;
      out[i] += y;
    }
  }
  return out;
}

/** Changes every mode a little, as if another spot or another object was hit. */
function vary(modes: Mode[], r: Chance, pitch: number, level: number): Mode[] {
  const all = 1 + pitch * r.sign();
  const side = () => (r() < 0.5 ? -1 : 1); // with equal signs, all modes would add up to a spike
  return modes.map(([f, a, t]) => [
    f * all * (1 + pitch * 0.4 * r.sign()),
    side() * a * Math.exp(level * r.sign()),
    t * r.range(0.85, 1.15),
  ]);
}

interface HitOptions {
  rough?: number;
  /** Level of the many weak modes between the given ones. */
  fill?: number;
  /** Level of the click at the moment of contact. */
  tick?: number;
  /** Variation of pitch and level from hit to hit. */
  pitch?: number;
  level?: number;
}

/** A realistic hit: the given modes, many weak ones, and a click at the moment of contact. */
export function hit(
  r: Chance,
  modes: Mode[],
  contact: number,
  { rough = 0.35, fill = 0.3, tick = 0.15, pitch = 0.02, level = 0.3 }: HitOptions = {},
): Samples {
  const own = vary(modes, r, pitch, level);
  const longest = Math.max(...own.map((mode) => mode[2]));
  const top = own.at(-1)![0];
  const out = ring(longest * 1.1, [...own, ...weakModes(own, r, fill)], push(contact, r, rough));
  if (tick) {
    const noise = band(white(0.03, r), Math.min(6000, top), 11000);
    const loud = peak(out) * tick * 2.2;
    for (let i = 0; i < noise.length && i < out.length; i++) out[i] += noise[i] * loud * Math.exp(-i / 110);
  }
  return toPeak(out);
}

function weakModes(own: Mode[], r: Chance, fill: number): Mode[] {
  const low = own[0][0] * 0.8;
  const high = own.at(-1)![0] * 1.7;
  const count = Math.round(12 * Math.log2(high / low));
  const away = (f: number, mode: Mode) => Math.abs(Math.log(mode[0] / f));
  return Array.from({ length: count }, (_, k) => {
    const f = low * (high / low) ** ((k + r()) / count);
    const [, level, t60] = own.reduce((best, mode) => (away(f, mode) < away(f, best) ? mode : best));
    return [f, Math.abs(level) * fill * r.gauss(), t60 * r.range(0.35, 0.8)];
  });
}

/** A tone that falls while it fades, for the low part of a hit. */
export function thump(from: number, to: number, time: number, t60: number): Samples {
  const out = new Float64Array(sec(t60 * 1.2));
  let turn = 0;
  for (let i = 0; i < out.length; i++) {
    turn += (to + (from - to) * Math.exp(-i / RATE / time)) / RATE;
    out[i] = Math.sin(TAU * turn);
  }
  return decay(out, t60, 0.0015);
}

/** A short noise between two frequencies, for slaps, cracks and dust. */
export const burst = (r: Chance, low: number, high: number, t60: number, attack = 0.0006) =>
  toPeak(decay(band(white(t60 * 1.6 + attack, r), low, high), t60, attack));

/**
 * A blast of compressed air: a push and a pull, which together last as long as sound takes for `size` metres. A balloon
 * of 0.22 m pops at about 1 kHz. The blast of a gun is larger.
 */
export function blast(size: number): Samples {
  const n = sec(size / 343);
  const edge = 2;
  const out = new Float64Array(n + 2 * edge);
  for (let i = 0; i < n; i++) for (let k = 0; k < edge; k++) out[i + k] += (1 - (2 * i) / (n - 1)) / edge;
  return toPeak(out);
}

/** The click of the air that a ball pushes when it suddenly stops. */
export function ballAir(seconds: number, radius: number, force: Samples): Samples {
  const x = new Float64Array(sec(seconds));
  x.set(force.subarray(0, x.length));
  const f = (343 / radius / TAU) * Math.SQRT2;
  return toPeak(run(f > 15000 ? x : filter(x, 'band', f), [1, -1, 0, 0, 0]));
}

/** Resonances in Hz of the air inside a ball, by its radius in metres. They make the "ping" of a bouncing ball. */
export const airInside = (radius: number) => [2.0816, 3.3421, 4.4934, 5.6467].map((z) => (z * 343) / (TAU * radius));
