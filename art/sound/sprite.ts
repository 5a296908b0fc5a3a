// Several sounds in one file.
import { TAU } from '../base/maths.ts';
import { add, type Channels, db, gainBy, mono, RATE, type Samples, sec } from './synth/time.ts';

/** Start and length in seconds. */
export type Place = [start: number, length: number];

/** Middle of the mark, where the player looks for it. */
const MARK_AT = 0.05;
const MARK_LENGTH = 0.002;
const FIRST = 0.15;
const GAP = 0.06;
const STEP = RATE / 100; // clips start on whole hundredths

/**
 * Packs named clips one after the other, in mono unless one of them needs both ears. A short mark at the start tells
 * the player how far a decoder shifted the file.
 */
export function markedSprite(clips: Record<string, Channels>): { channels: Channels; places: Record<string, Place> } {
  const onStep = (samples: number) => Math.ceil(samples / STEP) * STEP;
  const places: Record<string, Place> = {};
  let end = onStep(sec(FIRST));
  for (const [name, [first]] of Object.entries(clips)) {
    places[name] = [end / RATE, Math.round((first.length / RATE) * 1000) / 1000];
    end = onStep(end + first.length + sec(GAP));
  }
  // Lengths are rounded to a thousandth of a second: with one more, no clip counts as cut.
  const channels = spriteOf(
    Object.entries(clips).map(([name, clip]) => ({ at: places[name][0], length: places[name][1] + 0.001, clip })),
    end / RATE,
  );
  for (const c of channels) add(c, mark(), MARK_AT - MARK_LENGTH / 2);
  return { channels, places };
}

function mark(): Samples {
  const n = sec(MARK_LENGTH);
  return Float64Array.from(
    { length: n },
    (_, i) => 0.5 * Math.sin((TAU * i * 3000) / RATE) * Math.sin((Math.PI * i) / n),
  );
}

export interface PlacedClip {
  /** Seconds. */
  at: number;
  /** Room for it; a longer clip is faded out in time. */
  length: number;
  clip: Channels;
}

/** One channel set of `seconds` in which each clip starts exactly at its place. */
export function spriteOf(clips: PlacedClip[], seconds: number): Channels {
  const ears = Math.max(...clips.map(({ clip }) => clip.length));
  return Array.from({ length: ears }, (_, ear) => {
    const out = new Float64Array(sec(seconds));
    for (const { at, length, clip } of clips) add(out, fitTo(clip[Math.min(ear, clip.length - 1)], length), at);
    return out;
  });
}

/** Cut to so many seconds, with a fade over the last fifth where something was cut. */
function fitTo(x: Samples, seconds: number): Samples {
  const n = sec(seconds);
  if (x.length <= n) return x;
  const fade = Math.round(n / 5);
  return x.subarray(0, n).map((v, i) => v * Math.min(1, (n - 1 - i) / fade) ** 2);
}

/** Seconds before and after a loop. */
export const MARGIN = 0.3;
/**
 * A loop with its own end before it and its own start after it: however many samples a decoder adds or drops, playing
 * `place` over and over closes without a seam.
 */
export function loopWithMargin(channels: Channels): { channels: Channels; place: Place } {
  const n = channels[0].length;
  const margin = sec(MARGIN);
  const longer = channels.map((c) =>
    Float64Array.from({ length: n + 2 * margin }, (_, i) => c[(((i - margin) % n) + n) % n]),
  );
  return { channels: longer, place: [MARGIN, n / RATE] };
}

/** Softer or louder by so many dB, where a game wants a sound off its class. */
export const turned = (channels: Channels, decibels: number): Channels => channels.map((c) => gainBy(c, db(decibels)));

/** Single sounds, made one after the other, as one marked sprite in mono. */
export async function effectSprite(makers: Record<string, () => Promise<Channels>>) {
  const clips: Record<string, Channels> = {};
  for (const [name, make] of Object.entries(makers)) clips[name] = mono(await make());
  return markedSprite(clips);
}
