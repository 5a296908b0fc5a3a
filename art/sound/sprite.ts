// Several sounds in one file, and loops that close in any file.
import type { Clip } from '../../platform/sound.ts';
import { add, type Channels, db, gainBy, RATE, type Samples, sec } from './synth/time.ts';

export interface PlacedClip {
  /** Seconds. */
  at: number;
  /** Room for it; a longer clip is faded out in time. */
  length: number;
  clip: Channels;
}

/** One channel set of `seconds` in which each clip starts exactly at its place. */
export function spriteOf(clips: PlacedClip[], seconds: number): Channels {
  const ears = Math.max(1, ...clips.map(({ clip }) => clip.length));
  return Array.from({ length: ears }, (_, ear) => {
    const out = new Float64Array(sec(seconds));
    for (const { at, length, clip } of clips) add(out, fitTo(clip[Math.min(ear, clip.length - 1)], length), at);
    return out;
  });
}

/** Cut to this many seconds, with a fade over the last fifth where something was cut. */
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
export function loopWithMargin(channels: Channels): { channels: Channels; place: Clip } {
  const n = channels[0].length;
  const margin = sec(MARGIN);
  const longer = channels.map((c) =>
    Float64Array.from({ length: n + 2 * margin }, (_, i) => c[(((i - margin) % n) + n) % n]),
  );
  return { channels: longer, place: [MARGIN, n / RATE] };
}

/** Softer or louder by this many dB, in a mix of several sounds. */
export const turned = (channels: Channels, decibels: number): Channels => channels.map((c) => gainBy(c, db(decibels)));
