// Levels. Each finished sound gets the loudness of its class, so games play all files at volume 1.
import { clamp } from '../base/maths.ts';
import { filter } from './synth/filter.ts';
import { limit } from './synth/limit.ts';
import { punch, truePeak } from './synth/loudness.ts';
import { type Channels, db, gainBy, peak, type Samples, sec } from './synth/time.ts';

// For each class: its loudness in dB, as `punch` measures it, and its highest peak in dB.
const CLASSES = {
  hero: [-11, -1.5],
  hit: [-14, -1.5],
  tap: [-18, -2],
  ui: [-20, -3],
  signal: [-15, -2],
  jingle: [-14, -2],
  crowd: [-15, -2],
  bed: [-26, -6],
  engine: [-21, -4],
} as const;
/** A class, or a loudness in dB, for example for several strengths of one sound. */
export type Loudness = keyof typeof CLASSES | number;

const FLOOR = -46;
const FADE = 0.02;

/** Cuts silence at both ends (the same for all channels), removes rumble and DC offset, and fades out the end. */
export function tidy(channels: Channels): Channels {
  const clean = channels.map((c) => filter(c, 'high', 45));
  const floor = Math.max(...clean.map(peak)) * db(FLOOR);
  const loud = (i: number) => clean.some((c) => Math.abs(c[i]) >= floor);
  let from = 0;
  let to = clean[0].length - 1;
  while (from < to && !loud(from)) from++;
  while (to > from && !loud(to)) to--;
  return clean.map((c) => fadeEnds(c.slice(Math.max(0, from - 24), to + sec(FADE))));
}

function fadeEnds(x: Samples): Samples {
  const end = Math.min(x.length, sec(FADE) + Math.round(x.length * 0.06));
  for (let i = 0; i < end; i++) x[x.length - 1 - i] *= 0.5 - 0.5 * Math.cos((Math.PI * i) / end);
  for (let i = 0; i < Math.min(24, x.length); i++) x[i] *= i / 24;
  return x;
}

/**
 * Rounds off the peaks of a hit, so that it can be up to `amount` dB louder. On short hits the distortion isn't
 * audible.
 */
function roundOff(x: Samples, ceiling: number, amount: number): Samples {
  const top = db(ceiling);
  const knee = top * db(-amount) * 0.9;
  const room = top - knee;
  return x.map((v) => {
    const a = Math.abs(v);
    return a <= knee ? v : Math.sign(v) * (knee + room * Math.tanh((a - knee) / room));
  });
}

/**
 * Gives a sound the loudness of its class. Peaks are reduced by only a few dB, so a click still sounds like a click.
 */
export function level(channels: Channels, loud: Loudness, { loop = false } = {}): Channels {
  const squash = loop ? 3 : 5;
  const [target, ceiling] = typeof loud === 'number' ? [loud, -1.5] : CLASSES[loud];
  for (const spare of [squash, 0.5]) {
    const top = 20 * Math.log10(Math.max(...channels.map(peak)) + 1e-9);
    const gain = db(Math.min(target - punch(channels), ceiling - top + spare));
    channels = channels.map((c) => gainBy(c, gain));
    if (!loop) channels = channels.map((c) => roundOff(c, ceiling, squash / 2));
    channels = limit(channels, ceiling - 0.3, loop);
  }
  const over = Math.max(...channels.map(truePeak)) - ceiling;
  return over > 0 ? channels.map((c) => gainBy(c, db(-over))) : channels;
}

/** Lowers all takes of a sound to the softest one, so that none stands out when they are played in turn. */
export function alike(takes: Channels[]): Channels[] {
  const punches = takes.map(punch);
  const least = Math.min(...punches);
  return takes.map((channels, k) => channels.map((c) => gainBy(c, db(clamp(least - punches[k], -6, 0)))));
}
