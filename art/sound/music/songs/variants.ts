// Songs in other clothes: games that share one don't sound alike.

import type { Voice } from '../band.ts';
import { transposed } from '../score.ts';
import type { Song } from '../song.ts';
import samba from './samba.ts';
import sunny from './sunny.ts';

interface Clothes {
  name: string;
  /** Semitones. Keep to C, F, G and their minors: the sounds of buttons are tuned to them. */
  up: number;
  seconds: number;
  /** Who plays instead of whom. */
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

/** A slower morning, with flute and ukulele. */
export const breeze = dressed(sunny, {
  name: 'breeze',
  up: 5,
  seconds: 63,
  voices: { marimba: 'flute', cleanGuitar: 'ukulele', funkGuitar: 'nylon', tenorSax: 'clarinet' },
});

/** A march to the stadium, quick and with a xylophone. */
export const parade = dressed(sunny, {
  name: 'parade',
  up: -2,
  seconds: 53.4,
  voices: { marimba: 'xylo', cleanGuitar: 'brightPiano', vibes: 'glock', tenorSax: 'trumpet' },
});

/** The samba from the beach: steel drums instead of the flute. */
export const beach = dressed(samba, {
  name: 'beach',
  up: 5,
  seconds: 61.2,
  voices: { flute: 'steelDrums', trumpet: 'whistle', ukulele: 'steel' },
});
