// Puts several sounds into one file, and prepares loops that stay seamless in every file format.
import type { Clip } from '../../platform/sound.ts';
import { add, type Channels, db, gainBy, RATE, type Samples, sec } from './synth/time.ts';

export interface PlacedClip {
  /** Start in seconds. */
  at: number;
  /** Length of the place in seconds. A longer clip is cut, with a fade-out. */
  length: number;
  clip: Channels;
}

/** A sound of the given length in seconds. Each clip starts exactly at its place. */
export function spriteOf(clips: PlacedClip[], seconds: number): Channels {
  const ears = Math.max(1, ...clips.map(({ clip }) => clip.length));
  return Array.from({ length: ears }, (_, ear) => {
    const out = new Float64Array(sec(seconds));
    for (const { at, length, clip } of clips) add(out, fitTo(clip[Math.min(ear, clip.length - 1)], length), at);
    return out;
  });
}

/** Cuts a sound to this many seconds. If it was longer, its last fifth fades out. */
function fitTo(x: Samples, seconds: number): Samples {
  const n = sec(seconds);
  if (x.length <= n) return x;
  const fade = Math.round(n / 5);
  return x.subarray(0, n).map((v, i) => v * Math.min(1, (n - 1 - i) / fade) ** 2);
}

/** Extra seconds before and after a loop. */
export const MARGIN = 0.3;
/**
 * Puts the end of a loop before it and its start after it. Decoders may add or drop samples, but a game that repeats
 * `place` still hears no seam.
 */
export function loopWithMargin(channels: Channels): { channels: Channels; place: Clip } {
  const n = channels[0].length;
  const margin = sec(MARGIN);
  const longer = channels.map((c) =>
    Float64Array.from({ length: n + 2 * margin }, (_, i) => c[(((i - margin) % n) + n) % n]),
  );
  return { channels: longer, place: [MARGIN, n / RATE] };
}

/** Makes a sound louder by this many dB (softer if negative), for a mix of several sounds. */
export const turned = (channels: Channels, decibels: number): Channels => channels.map((c) => gainBy(c, db(decibels)));
