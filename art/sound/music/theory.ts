// Notes, chords and voicings.
const STEPS: Record<string, number> = { c: 0, d: 2, e: 4, f: 5, g: 7, a: 9, b: 11 };
const SIGNS: Record<string, number> = { '#': 1, b: -1 };

/** The MIDI number of a note: 78 for "f#5". */
export function midi(name: string): number {
  const m = /^([a-g])(#|b)?(-?\d)$/.exec(name);
  if (!m) throw new Error(`no note "${name}"`);
  return 12 * (Number(m[3]) + 1) + STEPS[m[1]] + (SIGNS[m[2]] ?? 0);
}

/** Tones of each kind of chord, in semitones above the root. */
const KINDS: Record<string, number[]> = {
  '': [0, 4, 7],
  m: [0, 3, 7],
  5: [0, 7],
  6: [0, 4, 7, 9],
  m6: [0, 3, 7, 9],
  7: [0, 4, 7, 10],
  m7: [0, 3, 7, 10],
  maj7: [0, 4, 7, 11],
  9: [0, 4, 10, 14],
  m9: [0, 3, 10, 14],
  maj9: [0, 4, 11, 14],
  add9: [0, 4, 7, 14],
  sus4: [0, 5, 7],
  sus2: [0, 2, 7],
  '7sus4': [0, 5, 7, 10],
  '9sus4': [0, 5, 10, 14],
  dim: [0, 3, 6],
  m7b5: [0, 3, 6, 10],
  dim7: [0, 3, 6, 9],
  '7b9': [0, 4, 10, 13],
  69: [0, 4, 9, 14],
};

/** A chord. Its notes are pitch classes: 0 is every C, 11 every B. */
export interface Chord {
  name: string;
  root: number;
  bass: number;
  tones: number[];
}
export interface ChordInTime extends Chord {
  /** In beats. */
  at: number;
  beats: number;
}

/** Reads a chord such as "Am7/G". */
function chord(name: string): Chord {
  const m = /^([A-G])(#|b)?([^/]*)(?:\/([A-G])(#|b)?)?$/.exec(name);
  const kind = KINDS[m?.[3] ?? 'none'];
  if (!m || !kind) throw new Error(`no chord "${name}"`);
  const pitchClass = (letter: string, sign: string) => (STEPS[letter.toLowerCase()] + (SIGNS[sign] ?? 0) + 12) % 12;
  const root = pitchClass(m[1], m[2]);
  return { name, root, bass: m[4] ? pitchClass(m[4], m[5]) : root, tones: kind.map((k) => (root + k) % 12) };
}

/** Reads bars of chords such as "C | F G7". Several chords in a bar have equal lengths. */
export function progression(text: string, beatsPerBar: number): ChordInTime[] {
  const bars = text.split('|').map((bar) => bar.trim().split(/\s+/));
  return bars.flatMap((names, bar) => {
    const beats = beatsPerBar / names.length;
    return names.map((name, i) => ({ at: bar * beatsPerBar + i * beats, beats, ...chord(name) }));
  });
}

/** What one hand can play: its middle note, its number of fingers, and its lowest and highest note. */
export interface Hand {
  around?: number;
  count?: number;
  low?: number;
  high?: number;
}

/** Chooses the notes of each chord so that the fingers move as little as possible. */
export function voicings(chords: Chord[], { around = 60, count = 4, low = 48, high = 76 }: Hand = {}): number[][] {
  let last: number[] | null = null;
  return chords.map((c) => {
    // If a chord has more tones than fingers, the root is left out first, because the bass plays it.
    const tones = c.tones.length > count ? [...c.tones.filter((t) => t !== c.root), c.root].slice(0, count) : c.tones;
    let best: number[] = [];
    let least = Infinity;
    for (let turn = 0; turn < tones.length; turn++) {
      for (let lowest = above(tones[turn], low); lowest < low + 24; lowest += 12) {
        const notes = stack(tones, turn, lowest);
        if (notes.at(-1)! > high) continue;
        const price = effort(notes, last, around);
        if (price >= least) continue;
        least = price;
        best = notes;
      }
    }
    last = best;
    return best;
  });
}

/** The notes of a chord from `lowest` upwards. `lowest` is the chord's tone number `turn`. */
function stack(tones: number[], turn: number, lowest: number): number[] {
  const notes = [lowest];
  for (let k = 1; k < tones.length; k++) notes.push(above(tones[(turn + k) % tones.length], notes[k - 1] + 1));
  return notes;
}

function effort(notes: number[], last: number[] | null, around: number): number {
  const middle = notes.reduce((a, b) => a + b) / notes.length;
  const narrow = notes.some((n, i) => i > 0 && n - notes[i - 1] < 2) ? 4 : 0;
  const move = last ? notes.reduce((sum, n) => sum + Math.min(...last.map((m) => Math.abs(m - n))), 0) : 0;
  return move + Math.abs(middle - around) * 0.7 + narrow;
}

/** Lowest note of a pitch class at or above `from`. */
export const above = (pitchClass: number, from: number) => from + ((pitchClass - (from % 12) + 12) % 12);
