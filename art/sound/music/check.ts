import type { Note } from './score.ts';
import type { Song, Track } from './song.ts';

const NAMES = ['C', 'C#', 'D', 'D#', 'E', 'F', 'F#', 'G', 'G#', 'A', 'Bb', 'B'];
const noteName = (n: number) => NAMES[n % 12] + (Math.floor(n / 12) - 1);

/**
 * Finds audible mistakes: notes after the end, and long notes of the tune that are a semitone from a note of the
 * backing.
 */
export function faults(song: Song): string[] {
  const end = song.bars * song.beats;
  const out = new Set<string>();
  for (const track of song.tracks) {
    for (const note of track.notes) if (note.t >= end + 1e-6) out.add(`${track.name}: note after the end at ${note.t}`);
  }
  const backing = song.tracks.filter((track) => !track.tune && !('kit' in track));
  for (const tune of song.tracks.filter((track) => track.tune)) {
    for (const note of tune.notes) {
      if (note.d < 0.4) continue;
      for (const other of backing) {
        const rub = other.notes.find((b) => rubs(note, b));
        if (rub) out.add(`${place(song, note)}: ${says(tune, note)} against ${says(other, rub)}`);
      }
    }
  }
  return [...out];
}

function rubs(a: Note, b: Note): boolean {
  const together = Math.min(a.t + a.d, b.t + b.d) - Math.max(a.t, b.t);
  return together > 0.35 && Math.abs(a.n - b.n) % 12 === 1; // a major seventh is fine
}

const place = (song: Song, { t }: Note) =>
  `bar ${Math.floor(t / song.beats) + 1} beat ${((t % song.beats) + 1).toFixed(2)}`;
const says = (track: Track, note: Note) => `${track.name} ${noteName(note.n)}`;
