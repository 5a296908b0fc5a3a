// Reverb: each room has an impulse response with early reflections and a tail of fading noise.
import { chance } from '../../base/chance.ts';
import { clamp } from '../../base/maths.ts';
import { convolve } from './fft.ts';
import { type FilterKind, filter } from './filter.ts';
import { add, RATE, type Samples, sec } from './time.ts';

interface RoomSize {
  /** Seconds until the reverb has faded by 60 dB, at low, middle and high frequencies. */
  t60: [number, number, number];
  /** Times of the early reflections, in milliseconds. */
  echoes: number[];
  /** Seconds until the tail starts. */
  tail: number;
}
const ROOMS = {
  room: { t60: [0.35, 0.3, 0.2], echoes: [3, 5, 7.5, 11, 14], tail: 0.006 },
  gym: { t60: [1.6, 1.5, 0.8], echoes: [9, 14, 21, 27, 38, 52], tail: 0.02 },
  hall: { t60: [1.3, 1.1, 0.7], echoes: [7, 12, 18, 24, 31, 43], tail: 0.015 },
  stadium: { t60: [2.4, 1.9, 0.7], echoes: [45, 83, 118, 165, 210], tail: 0.06 },
  open: { t60: [0.9, 0.7, 0.35], echoes: [5, 12, 24, 43, 71, 140, 233], tail: 0.012 },
  studio: { t60: [1.5, 1.35, 0.9], echoes: [6, 11, 17, 23, 29], tail: 0.012 },
} satisfies Record<string, RoomSize>;
export type Room = keyof typeof ROOMS;

const BANDS: [kind: FilterKind, frequency: number, quality: number, level: number][] = [
  ['low', 400, Math.SQRT1_2, 0.8],
  ['band', 1400, 0.5, 1.3],
  ['high', 4000, Math.SQRT1_2, 0.8],
];

const made = new Map<string, Samples>();
/** The impulse response of a room. The left and the right ear (`side` 0 and 1) have different tails. */
export function impulse(name: Room, side = 0): Samples {
  const key = name + side;
  const known = made.get(key);
  if (known) return known;
  const { t60, echoes, tail } = ROOMS[name];
  const r = chance(`room ${key}`);
  const n = sec(Math.max(...t60) * 0.95);
  const out = new Float64Array(n);
  const start = Math.round(tail * RATE);
  BANDS.forEach(([kind, frequency, quality, level], b) => {
    const x = new Float64Array(n);
    for (let i = start; i < n; i++) {
      x[i] = r.gauss() * Math.exp((-6.9078 * i) / RATE / t60[b]) * clamp((i - start) / sec(tail * 1.5));
    }
    add(out, filter(x, kind, frequency, quality), 0, level);
  });
  const energy = Math.sqrt(out.reduce((sum, v) => sum + v * v, 0)) || 1;
  for (let i = 0; i < n; i++) out[i] /= energy;
  echoes.forEach((ms, k) => {
    const at = Math.round((ms * r.range(0.93, 1.07) * RATE) / 1000);
    const gain = 0.34 * 0.8 ** k * (r() < 0.5 ? -1 : 1);
    for (let i = 0; i < 24; i++) if (at + i < n) out[at + i] += gain * Math.exp(-i / 5) * 0.4; // walls absorb treble
  });
  made.set(key, out);
  return out;
}

/**
 * Adds reverb to a sound, which makes it longer. `wet` is the level of the reverb: 0 is none, 0.3 normal, 1 far away.
 */
export function inRoom(x: Samples, name: Room, wet = 0.25, side = 0): Samples {
  const echo = convolve(x, impulse(name, side));
  for (let i = 0; i < echo.length; i++) echo[i] *= wet;
  for (let i = 0; i < x.length; i++) echo[i] += x[i];
  return echo;
}

/** Adds reverb to a loop. Reverb past the end continues at the start. */
export function inRoomLoop(x: Samples, name: Room, wet = 0.25, side = 0): Samples {
  return add(Float64Array.from(x), convolve(x, impulse(name, side)), 0, wet, true);
}
