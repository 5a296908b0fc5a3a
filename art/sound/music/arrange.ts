// Plays the parts of a song, balances them by measured loudness and makes a seamless loop.
import { clamp } from '../../base/maths.ts';
import { convolve } from '../synth/fft.ts';
import { around } from '../synth/filter.ts';
import { limit } from '../synth/limit.ts';
import { loudness } from '../synth/loudness.ts';
import { impulse } from '../synth/room.ts';
import { add, type Channels, db, gainBy, peak, RATE, type Samples } from '../synth/time.ts';
import { play, slowness } from './band.ts';
import { perform } from './score.ts';
import type { Song, Track } from './song.ts';
import { addOvertones, amplify, echo, glue, pump, swell } from './studio.ts';
import { synth } from './synths.ts';

const LEAD_IN = 0.12; // seconds before the first beat, because instruments with a slow attack start early
const CEILING = -2.4;
/** Decibels by which peaks may be reduced to make a song louder. With a higher value, drums would lose their attack. */
const SQUASH = 5;

/** A song in stereo, as a seamless loop. `wanted` is its loudness in LUFS, but a song with high peaks is softer. */
export async function arrange(song: Song, wanted: number): Promise<Channels> {
  const n = Math.round(song.seconds * RATE);
  const dry = [new Float64Array(n), new Float64Array(n)];
  const toRoom = [new Float64Array(n), new Float64Array(n)];
  for (const track of song.tracks) {
    const part = await record(song, track, n);
    part.forEach((c, ear) => {
      add(dry[ear], c);
      add(toRoom[ear], c, 0, track.room ?? 0.2);
    });
  }
  const wet = dry.map((c, ear) => {
    const sent = around(around(toRoom[ear], 'high', 260), 'low', 7000);
    return around(add(c, convolve(sent, impulse(song.room, ear)), 0, 1, true), 'high', 38);
  });
  const even = glue(turnTo(wet, -18), -15, 1.6).map((c) => swell(c, song.arc, song.bars * song.beats));
  const top = 20 * Math.log10(Math.max(...even.map(peak)));
  const target = Math.min(wanted, loudness(even) + CEILING + SQUASH - top);
  return [1, 2].reduce((out) => limit(turnTo(out, target), CEILING, true, 0.12), even);
}

function turnTo(channels: Channels, target: number): Channels {
  const gain = db(target - loudness(channels));
  return channels.map((c) => gainBy(c, gain));
}

/** Plays one part and gives it its level and stereo position. */
async function record(song: Song, track: Track, n: number): Promise<Channels> {
  const beat = song.seconds / (song.bars * song.beats);
  let part = (await performed(song, track, 60 / beat)).map((c) => fold(c, n));
  if (track.amp) part = part.map((c) => amplify(c, track.amp!));
  if (track.overtones) part = part.map((c) => addOvertones(c, track.overtones!));
  for (const setting of track.eq ?? []) part = part.map((c) => around(c, ...setting));
  if (track.echo) part = echo(part, track.echo[0] * beat, track.echo[1]);
  if (track.pump) {
    const { at, depth } = track.pump;
    const moments = at.map((b) => b * beat);
    part = part.map((c) => pump(c, moments, beat, depth));
  }
  return spread(turnTo(part, track.level), track.pan ?? 0, track.width ?? 1);
}

async function performed(song: Song, track: Track, bpm: number): Promise<Channels> {
  const sounding = track.notes.filter(({ t }) => !track.silent?.some(([from, to]) => t >= from && t < to));
  const early = 'voice' in track ? await slowness(track.voice) : 0;
  const notes = perform(sounding, { ...song, bpm }, song.name + track.name, track.feel).map((note) => ({
    ...note,
    t: Math.max(0, note.t + LEAD_IN - early),
  }));
  return 'synth' in track ? synth(track.synth, notes, song.seconds, track.name) : play(track, notes, song.seconds);
}

/** Notes that ring past the end continue at the start, so that the loop has no seam. */
const fold = (x: Samples, n: number) => add(new Float64Array(n), x, -LEAD_IN, 1, true);

function spread([left, right]: Channels, pan: number, width: number): Channels {
  const middle = left.map((v, i) => (v + right[i]) / 2);
  const side = left.map((v, i) => ((v - right[i]) / 2) * width);
  return [middle.map((v, i) => (v + side[i]) * clamp(1 - pan)), middle.map((v, i) => (v - side[i]) * clamp(1 + pan))];
}
