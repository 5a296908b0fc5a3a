// Variants of songs with other instruments, keys and tempos, so that games with the same song don't sound alike.

import type { Voice } from '../band.ts';
import { transposed } from '../score.ts';
import type { Song } from '../song.ts';
import samba from './samba.ts';
import sunny from './sunny.ts';

interface Clothes {
  name: string;
  /**
   * Transposition in semitones. The result must be in C, F, G or a relative minor key, because button sounds are tuned
   * to these.
   */
  up: number;
  seconds: number;
  /** Instruments that replace others. */
  voices: Partial<Record<Voice, Voice>>;
}

const dressed = (song: Song, { name, up, seconds, voices }: Clothes): Song => ({
  ...song,
  name,
  seconds,
  tracks: song.tracks.map((track) => {
    if ('kit' in track) return track;
    const notes = transposed(track.notes, up);
    return 'voice' in track ? { ...track, notes, voice: voices[track.voice] ?? track.voice } : { ...track, notes };
  }),
});

/** `sunny`, slower and with flute and ukulele. */
export const breeze = dressed(sunny, {
  name: 'breeze',
  up: 5,
  seconds: 63,
  voices: { marimba: 'flute', cleanGuitar: 'ukulele', funkGuitar: 'nylon', tenorSax: 'clarinet' },
});

/** `sunny` as a march: faster, with a xylophone. */
export const parade = dressed(sunny, {
  name: 'parade',
  up: -2,
  seconds: 53.4,
  voices: { marimba: 'xylo', cleanGuitar: 'brightPiano', vibes: 'glock', tenorSax: 'trumpet' },
});

/** `samba` with steel drums instead of the flute. */
export const beach = dressed(samba, {
  name: 'beach',
  up: 5,
  seconds: 61.2,
  voices: { flute: 'steelDrums', trumpet: 'whistle', ukulele: 'steel' },
});
