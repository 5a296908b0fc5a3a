import type { FilterSetting } from '../synth/filter.ts';
import type { Room } from '../synth/room.ts';
import type { Kit, Voice } from './band.ts';
import type { Feel, Note, Time } from './score.ts';
import type { Patch } from './synths.ts';

type Player = { voice: Voice } | { kit: Kit } | { synth: Patch };

export type Track = Player & {
  name: string;
  notes: Note[];
  /** Loudness of the part in LUFS, before the whole song is levelled. */
  level: number;
  /** Part of the tune. It must stand out on a phone, and `faults` reports notes that clash with it. */
  tune?: boolean;
  /** Stereo position from −1 (left) to 1 (right). */
  pan?: number;
  width?: number;
  /** Level of the part's reverb. */
  room?: number;
  eq?: FilterSetting[];
  feel?: Feel;
  /** Gain of a guitar amplifier. */
  amp?: number;
  /** Level of added overtones, for speakers that can't play the bass. */
  overtones?: number;
  /** Echoes: the time between them in beats, and their level. */
  echo?: [beats: number, amount: number];
  /** Lowers the volume for a moment at each of these beats, usually those of the kick drum. */
  pump?: { at: number[]; depth: number };
  /** Beats during which the part rests. */
  silent?: [from: number, to: number][];
};

export interface Song extends Omit<Time, 'bpm'> {
  name: string;
  /**
   * Length of the loop, which also sets the tempo. Multiples of 1/300 s are whole numbers of samples at 44.1 and 48
   * kHz.
   */
  seconds: number;
  bars: number;
  /** Beats in a bar. */
  beats: number;
  room: Room;
  /**
   * Volume over time: [beat, dB] points with straight lines between them. After the last point, it returns to the first
   * value.
   */
  arc: [beat: number, gain: number][];
  tracks: Track[];
}
