import type { FilterSetting } from '../synth/filter.ts';
import type { Room } from '../synth/room.ts';
import type { Kit, Voice } from './band.ts';
import type { Feel, Note, Time } from './score.ts';
import type { Patch } from './synths.ts';

type Player = { voice: Voice } | { kit: Kit } | { synth: Patch };

export type Track = Player & {
  name: string;
  notes: Note[];
  /** Loudness before the whole is balanced, in LUFS. */
  level: number;
  /** Part of the tune: it must lead on a phone, and nothing may rub against it. */
  tune?: boolean;
  /** −1 left to 1 right. */
  pan?: number;
  width?: number;
  /** Share that goes into the room. */
  room?: number;
  eq?: FilterSetting[];
  feel?: Feel;
  /** Guitar amplifier, by its gain. */
  amp?: number;
  /** Overtones for speakers that can't play the bass. */
  overtones?: number;
  /** Repeats: beats apart, and how strong. */
  echo?: [beats: number, amount: number];
  /** Ducks under kicks at these beats. */
  pump?: { at: number[]; depth: number };
  /** Beats during which the part rests. */
  silent?: [from: number, to: number][];
};

export interface Song extends Omit<Time, 'bpm'> {
  name: string;
  /** Multiples of 1/300 s are whole at 44.1 and at 48 kHz; the tempo follows from it. */
  seconds: number;
  bars: number;
  /** Beats in a bar. */
  beats: number;
  room: Room;
  /** The hand on the fader: [beat, dB], straight between the points, round the loop. */
  arc: [beat: number, gain: number][];
  tracks: Track[];
}
