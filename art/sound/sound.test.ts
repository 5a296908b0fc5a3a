import { mkdtemp, rm, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { MARKED } from '../../platform/decoder-shift.ts';
import { type SoundFormat, takesOf } from '../../platform/sound.ts';
import { chance } from '../base/chance.ts';
import { encode } from './encode.ts';
import { engineRun } from './engines/engine.ts';
import {
  airhockey,
  basketball,
  birdsAndWind,
  bowling,
  effect,
  effectsFile,
  football,
  loop,
  rollingBall,
  spriteOf,
  ui,
} from './index.ts';
import { mark } from './mark.ts';
import { level, tidy } from './mix.ts';
import { faults } from './music/check.ts';
import * as songs from './music/songs/index.ts';
import { loopWithMargin } from './sprite.ts';
import { coloured } from './synth/colour.ts';
import { filter } from './synth/filter.ts';
import { loudness, punch, truePeak } from './synth/loudness.ts';
import { recorded } from './synth/recorded.ts';
import { type Channels, mono, type Points, peak, rms } from './synth/time.ts';

test.each([
  [ui.click, -20],
  [basketball.swish, -14],
  [football.whistle, -15],
  [bowling.strike, -11],
])('$name has its intended loudness, starts at once and never clips', async (sound, loud) => {
  const channels = await effect(sound);
  expect(punch(channels)).toBeCloseTo(loud, 0);
  expect(Math.max(...channels.map(truePeak))).toBeLessThanOrEqual(-1.5);
  const start = channels[0].findIndex((v) => Math.abs(v) > peak(channels[0]) / 10);
  expect(start / 48000).toBeLessThan(0.015);
});

test('takes of one sound differ but are equally loud', async () => {
  const takes = await Promise.all([1, 2, 3, 4].map((take) => effect(basketball.bounce, take)));
  const punches = takes.map(punch);
  expect(Math.max(...punches) - Math.min(...punches)).toBeLessThan(0.5);
  expect(new Set(takes.map(([c]) => c.length + c[500])).size).toBe(4);
});

test.each(['ogg', 'm4a', 'mp3'] as const)(
  'generating and encoding a sound twice as %s gives the same bytes',
  async (format) => {
    const make = () => {
      const made = airhockey.wall.make(chance('again')) as Float64Array;
      return encode(level(tidy([made]), 'hit'), format);
    };
    const [first, second] = await Promise.all([make(), make()]);
    expect(first.length).toBeGreaterThan(1000);
    expect(first.equals(second)).toBe(true);
  },
);

test('a stereo sound has its intended loudness when one loudspeaker plays it', () => {
  const r = chance('ears');
  const noise = () => Float64Array.from({ length: 24000 }, () => r.sign());
  const both = level([noise(), noise()], -20);
  expect(punch(mono(both))).toBeCloseTo(-20, 0);
});

test("a low tone isn't made too loud just to be audible on a phone", () => {
  const low = Float64Array.from({ length: 24000 }, (_, i) => Math.sin((i * 2 * Math.PI * 150) / 48000));
  const high = low.map((_, i) => Math.sin((i * 2 * Math.PI * 1500) / 48000));
  const [a, b] = [low, high].map((x) => loudness(level([x], -20)));
  expect(a! - b!).toBeLessThan(2.5);
});

test('noise gets the requested level in each octave', () => {
  const r = chance('colour');
  const noise = Float64Array.from({ length: 96000 }, () => r.sign());
  const out = coloured(noise, [
    [500, 0],
    [1000, -10],
    [2000, 0],
  ]);
  const part = (f: number) => 20 * Math.log10(rms(filter(out, 'band', f, 4)));
  expect(part(500) - part(1000)).toBeGreaterThan(5);
  expect(part(2000) - part(1000)).toBeGreaterThan(5);
});

test('a recording is read without changes', async () => {
  const folder = await mkdtemp(join(tmpdir(), 'recorded-'));
  const tone = Float64Array.from({ length: 4800 }, (_, i) => 0.5 * Math.sin(i / 7));
  await writeFile(join(folder, 'tone.wav'), await encode([tone], 'wav'));
  const back = recorded(join(folder, 'tone.wav'));
  await rm(folder, { recursive: true });
  expect(back.length).toBe(tone.length);
  expect(Math.max(...back.map((v, i) => Math.abs(v - tone[i]!)))).toBeLessThan(0.001);
});

test('an engine sound repeats at the rate of its crank speed', () => {
  // Two cylinders at 900 turns per minute: 15 strokes a second. The sound repeats after every two strokes.
  const still = {
    length: 2,
    revs: [
      [0, 0],
      [2, 0],
    ] as Points,
    load: [
      [0, 0.5],
      [2, 0.5],
    ] as Points,
  };
  const x = engineRun(chance('run'), 'twin', still);
  const alike = (seconds: number) => {
    const shift = Math.round(seconds * 48000);
    let sum = 0;
    for (let i = 0; i + shift < x.length; i++) sum += x[i]! * x[i + shift]!;
    return sum;
  };
  expect(alike(120 / 900)).toBeGreaterThan(3 * Math.abs(alike(0.8 * (120 / 900))));
});

/** The strongest bend of the waveform within a range of samples. A seam would cause a high value. */
const sharpest = (x: Float64Array, from: number, to: number) => {
  let top = 0;
  for (let i = from; i < to; i++) top = Math.max(top, Math.abs(x[i - 1] - 2 * x[i] + x[i + 1]));
  return top;
};

test.each([rollingBall, birdsAndWind])('$name loops without a seam', (sound) => {
  const { channels, place } = loopWithMargin(loop(sound));
  const [start, length] = place.map((seconds) => Math.round(seconds * 48000));
  for (const x of channels) {
    expect(x.length).toBe(length + 2 * start);
    expect(sharpest(x, start - 3, start + 3)).toBeLessThanOrEqual(sharpest(x, start + 3, start + length - 3));
    expect(x[start + 100]).toBe(x[start + length + 100]);
  }
});

test('clips start exactly at their places, and clips that are too long fade out', () => {
  const tone = (seconds: number): Channels => [new Float64Array(seconds * 48000).fill(0.5)];
  const [x] = spriteOf(
    [
      { at: 1, length: 0.5, clip: tone(2) },
      { at: 2, length: 1, clip: tone(0.25) },
    ],
    4,
  );
  expect(x.length).toBe(4 * 48000);
  const heard = [...x.keys()].filter((i) => x[i] !== 0);
  expect(heard[0]).toBe(48000);
  expect(heard.filter((i) => i < 96000).at(-1)).toBeLessThan(72000);
  expect(heard.find((i) => i >= 72000)).toBe(96000);
});

test('in a file of effects, takes never overlap, and a sound with a given place stays there', async () => {
  const file = effectsFile({
    file: 'sounds/effects',
    formats: ['ogg'],
    sounds: { silence: [0, 100], hit: [500, 60, airhockey.wall], own: async () => [new Float64Array(4800).fill(0.5)] },
  });
  const clips = await file.clips();
  const [x] = await file.make();
  expect(clips.silence).toEqual([0, 0.1]);
  expect(clips.hit).toHaveLength(4);
  expect(clips.hit[0]).toEqual([0.5, 0.06]);
  const places = Object.values(clips)
    .flatMap(takesOf)
    .sort(([a], [b]) => a - b);
  for (const [i, [start, length]] of places.entries()) {
    expect(start + length).toBeLessThanOrEqual(places[i + 1]?.[0] ?? x.length / 48000);
    const heard = peak(x.subarray(start * 48000, (start + length) * 48000));
    if (i) expect(heard).toBeGreaterThan(0.1);
  }
});

test('`platform/decoder-shift.ts` contains the same marker tone that `mark` generates', async () => {
  for (const [format, file] of Object.entries(MARKED))
    expect((await encode(mark(), format as SoundFormat)).toString('base64')).toBe(file);
});

test.each(Object.values(songs))(
  '"$name" has no clashing notes, and its loop has no seam at 44.1 and 48 kHz',
  (song) => {
    expect(faults(song)).toEqual([]);
    expect(song.seconds * 300).toBeCloseTo(Math.round(song.seconds * 300), 9);
  },
);
