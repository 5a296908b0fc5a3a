// Turns short texts into notes. Times are in beats until `perform` converts them to seconds.
import { chance } from '../../base/chance.ts';
import { above, type Chord, type ChordInTime, type Hand, midi, voicings } from './theory.ts';

export interface Note {
  /** Start and duration: in beats while a song is written, in seconds after `perform`. */
  t: number;
  d: number;
  /** MIDI number. */
  n: number;
  /** Strength: 0 to 1 while a song is written, 1 to 127 after `perform`. */
  v: number;
}

/**
 * Reads a melody such as "d5:.5 g5 r:1 >b5:2". Each word is a note and its length in beats. A length is valid until the
 * next one. `r` is a rest, `>` accents a note, `'` shortens it, and `|` is ignored.
 */
export function line(text: string, { at = 0 } = {}): Note[] {
  const out: Note[] = [];
  let t = at;
  let length = 1;
  for (const word of text.replaceAll('|', ' ').trim().split(/\s+/)) {
    const m = /^(>?)([a-gr][#b]?-?\d?)(')?(?::([\d.]+))?$/.exec(word);
    if (!m) throw new Error(`cannot read "${word}"`);
    const [, accent, name, short, beats] = m;
    if (beats) length = Number(beats);
    if (name !== 'r') {
      // Notes on the beat and long notes are a little louder than the others.
      const onBeat = Math.abs(t - Math.round(t)) < 1e-6;
      const v = accent ? 0.95 : 0.7 + (onBeat ? 0.07 : 0) + (length >= 1 ? 0.05 : 0);
      out.push({ t, d: length * (short ? 0.45 : 0.94), n: midi(name), v });
    }
    t += length;
  }
  return out;
}

/** The same notes, `by` semitones higher, with their strength multiplied by `strength`. */
export const transposed = (notes: Note[], by: number, strength = 1): Note[] =>
  notes.map((note) => ({ ...note, n: note.n + by, v: note.v * strength }));

/** One sign of a rhythm pattern that plays during a chord. */
interface Step {
  sign: string;
  /** Number of the step within the bar. */
  k: number;
  t: number;
  /** Duration in steps. */
  hold: number;
}
interface Rhythm {
  /** Length of a bar and of one step, in beats. */
  bar: number;
  step?: number;
}

/**
 * The signs that play during a chord. Each bar uses the next pattern. `.` is a rest, and `-` holds the sign before it.
 */
function stepsIn(chord: ChordInTime, patterns: string[], bar: number, step: number): Step[] {
  const out: Step[] = [];
  const end = chord.at + chord.beats - 1e-6;
  for (let t = chord.at; t < end; t += step) {
    const now = Math.floor(t / bar + 1e-6);
    const pattern = patterns[now % patterns.length].replaceAll(' ', '');
    const k = Math.round((t - now * bar) / step);
    const sign = pattern[k % pattern.length];
    if (sign === '.' || sign === '-') continue;
    let hold = 1;
    while (pattern[k + hold] === '-' && t + hold * step < end) hold++;
    out.push({ sign, k, t, hold });
  }
  return out;
}

/**
 * Plays chords in a rhythm. Digits are strengths. `strum` is the delay in beats from string to string. Up and down
 * strokes alternate.
 */
export function comp(
  chords: ChordInTime[],
  patterns: string[],
  { bar, step = 0.25, hand = {}, short = 1, strum = 0 }: Rhythm & { hand?: Hand; short?: number; strum?: number },
): Note[] {
  const hands = voicings(chords, hand);
  return chords.flatMap((chord, i) =>
    stepsIn(chord, patterns, bar, step).flatMap(({ sign, k, t, hold }) =>
      hands[i].map((n, string) => ({
        t: t + strum * (k % 2 ? hands[i].length - string : string),
        d: hold * step * short,
        n,
        v: Number(sign) / 10 - string * 0.01,
      })),
    ),
  );
}

/** Plays the notes of each chord one by one. A digit chooses the note: 1 is the lowest. */
export function arpeggio(
  chords: ChordInTime[],
  patterns: string[],
  { bar, step = 0.5, hand = {}, ring = 1, v = 0.6 }: Rhythm & { hand?: Hand; ring?: number; v?: number },
): Note[] {
  const hands = voicings(chords, hand);
  return chords.flatMap((chord, i) =>
    stepsIn(chord, patterns, bar, step).map(({ sign, k, t }) => {
      const notes = hands[i];
      const pick = Number(sign) - 1;
      return {
        t,
        d: Math.min(step * ring, chord.at + chord.beats + 0.1 - t), // strings are damped when the chord changes
        n: notes[pick % notes.length] + 12 * Math.floor(pick / notes.length),
        v: v * (k % 4 === 0 ? 1.12 : 1),
      };
    }),
  );
}

/**
 * Plays a bass line: 1 is the root, 3 the third, 5 the fifth, 7 the seventh, 8 the octave, and > leads to the next root
 * from a semitone away.
 */
export function bass(
  chords: ChordInTime[],
  patterns: string[],
  { bar, step = 0.5, from = 28, short = 0.9, v = 0.8 }: Rhythm & { from?: number; short?: number; v?: number },
): Note[] {
  return chords.flatMap((chord, i) => {
    const next = chords[(i + 1) % chords.length];
    return stepsIn(chord, patterns, bar, step).map(({ sign, k, t, hold }) => ({
      t,
      d: hold * step * short,
      n: bassNote(sign, chord, next, from),
      v: v * (k === 0 ? 1.08 : sign === '>' ? 0.85 : 1),
    }));
  });
}

function bassNote(sign: string, chord: Chord, next: Chord, from: number): number {
  const root = above(chord.bass, from);
  const tone = (k: number) => above(chord.tones[Math.min(k, chord.tones.length - 1)], root);
  switch (sign) {
    case '1':
      return root;
    case '3':
      return tone(1);
    case '5':
      return above((chord.root + (chord.tones.includes((chord.root + 6) % 12) ? 6 : 7)) % 12, root);
    case '7':
      return tone(3);
    case '8':
      return root + 12;
    case '>': {
      let goal = above(next.bass, from); // the octave of the next bass note that is nearest to `root`
      if (goal - root > 6) goal -= 12;
      else if (root - goal > 6) goal += 12;
      return goal + (goal > root ? -1 : 1);
    }
    default:
      throw new Error(`no bass sign "${sign}"`);
  }
}

const DRUMS = {
  kick: 36,
  rim: 37,
  snare: 38,
  brush: 38,
  clap: 39,
  floor: 41,
  hat: 42,
  pedal: 44,
  lowtom: 45,
  open: 46,
  tom: 47,
  crash: 49,
  hightom: 50,
  ride: 51,
  tamb: 54,
  splash: 55,
  cow: 56,
  bongo: 60,
  lowbongo: 61,
  mute: 62,
  conga: 63,
  lowconga: 64,
  agogo: 67,
  cabasa: 69,
  shaker: 70,
  clave: 75,
  block: 76,
  triangle: 81,
};
/** One bar of drums. For each drum, a text of digits (strengths) and dots (rests), spread evenly over the bar. */
export type Beat = Partial<Record<keyof typeof DRUMS, string>>;

/** The bars of a piece, as letters that name their beats: "Aaab Aaac". A capital letter adds a crash cymbal. */
export const bars = (order: string, beats: Record<string, Beat>, crash = 8): Beat[] =>
  [...order.replaceAll(' ', '')].map((letter) => {
    const beat = beats[letter.toLowerCase()];
    if (!beat) throw new Error(`no beat "${letter}"`);
    return letter in beats ? beat : { ...beat, crash: String(crash) };
  });

export function drums(beats: Beat[], { bar }: Rhythm): Note[] {
  return beats.flatMap((beat, i) =>
    Object.entries(beat).flatMap(([drum, text]) => {
      const signs = [...text.replaceAll(' ', '')];
      return signs.flatMap((sign, k) =>
        sign === '.'
          ? []
          : [{ t: (i + k / signs.length) * bar, d: 0.2, n: DRUMS[drum as keyof Beat], v: Number(sign) / 9 }],
      );
    }),
  );
}

/** How a musician deviates from the written notes. */
export interface Feel {
  /** Typical random deviation from the beat, in seconds. */
  loose?: number;
  /** Constant delay behind the beat, in seconds. */
  late?: number;
  /** Highest MIDI velocity. */
  top?: number;
}
export interface Time {
  /** Beats per minute. */
  bpm: number;
  /** Delay of every second step, as a share of a step. `swingStep`: length of a step in beats. */
  swing?: number;
  swingStep?: number;
}

/**
 * Converts beats to seconds, with swing and small human errors. `name` seeds the random numbers, so that no two parts
 * have the same errors.
 */
export function perform(
  notes: Note[],
  { bpm, swing = 0, swingStep = 0.5 }: Time,
  name: string,
  { loose = 0.005, late = 0, top = 118 }: Feel = {},
): Note[] {
  const r = chance(`hand ${name}`);
  const beat = 60 / bpm;
  const softest = 18;
  return notes.map(({ t, d, n, v }) => {
    const k = Math.round(t / swingStep);
    const off = Math.abs(t - k * swingStep) < 0.02 && k % 2 ? swing * swingStep : 0;
    return {
      t: (t + off) * beat + late + loose * r.gauss() * 0.6,
      d: d * beat,
      n,
      v: Math.round(Math.max(1, Math.min(127, softest + (top - softest) * v * (1 + 0.06 * r.gauss())))),
    };
  });
}
