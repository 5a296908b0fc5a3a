// Synthesizer voices in analogue style. They return stereo sounds, as the real instruments in `band.ts` do.
import { type Chance, chance } from '../../base/chance.ts';
import { clamp, TAU } from '../../base/maths.ts';
import { MovingFilter } from '../synth/filter.ts';
import { type Channels, RATE, sec, silence } from '../synth/time.ts';
import { hz, saw } from '../synth/tone.ts';
import type { Note } from './score.ts';

interface PatchSound {
  wave: 'saw' | 'pulse';
  /** Share of each cycle during which a pulse wave is high. */
  duty?: number;
  /** Number of oscillators, their largest detuning in cents, and their stereo width. */
  voices: number;
  cents: number;
  width: number;
  /** Level of an additional sine wave at the pitch of the note. */
  sub?: number;
  /**
   * The low-pass filter starts at about `cut + open` Hz and falls to `cut` within about `fall` seconds. `q` is its
   * resonance.
   */
  cut: number;
  open: number;
  fall: number;
  q: number;
  attack: number;
  decay: number;
  sustain: number;
  release: number;
  /** In cents. */
  vibrato?: number;
  /** Seconds for the slide from the previous note. */
  glide?: number;
}
const PATCHES = {
  bass: {
    wave: 'saw',
    voices: 2,
    cents: 7,
    sub: 0.6,
    cut: 220,
    open: 1500,
    fall: 0.16,
    q: 1.1,
    attack: 0.003,
    decay: 0.5,
    sustain: 0.7,
    release: 0.05,
    width: 0.05,
  },
  /** The sound of early computer games: a pulse wave with little filtering. */
  chip: {
    wave: 'pulse',
    duty: 0.25,
    voices: 1,
    cents: 0,
    cut: 7000,
    open: 1000,
    fall: 1,
    q: 0.7,
    attack: 0.002,
    decay: 0.4,
    sustain: 0.6,
    release: 0.02,
    width: 0,
    vibrato: 10,
  },
  chipBass: {
    wave: 'pulse',
    duty: 0.5,
    voices: 1,
    cents: 0,
    sub: 0.5,
    cut: 1400,
    open: 600,
    fall: 0.2,
    q: 0.7,
    attack: 0.002,
    decay: 0.4,
    sustain: 0.8,
    release: 0.02,
    width: 0,
  },
  pluck: {
    wave: 'pulse',
    duty: 0.3,
    voices: 2,
    cents: 9,
    cut: 500,
    open: 4200,
    fall: 0.11,
    q: 1,
    attack: 0.002,
    decay: 0.24,
    sustain: 0.06,
    release: 0.12,
    width: 0.7,
  },
  pad: {
    wave: 'saw',
    voices: 5,
    cents: 16,
    cut: 700,
    open: 900,
    fall: 1.2,
    q: 0.7,
    attack: 0.25,
    decay: 2,
    sustain: 0.8,
    release: 0.5,
    width: 1,
  },
  lead: {
    wave: 'pulse',
    duty: 0.42,
    voices: 3,
    cents: 8,
    cut: 1300,
    open: 2600,
    fall: 0.35,
    q: 0.9,
    attack: 0.012,
    decay: 0.5,
    sustain: 0.72,
    release: 0.12,
    width: 0.5,
    vibrato: 14,
    glide: 0.03,
  },
  stab: {
    wave: 'saw',
    voices: 5,
    cents: 18,
    cut: 900,
    open: 4200,
    fall: 0.16,
    q: 0.8,
    attack: 0.003,
    decay: 0.32,
    sustain: 0.25,
    release: 0.1,
    width: 1,
  },
} satisfies Record<string, PatchSound>;
export type Patch = keyof typeof PATCHES;

const pulse = (turn: number, step: number, duty: number) => (saw(turn, step) - saw((turn + duty) % 1, step)) * 0.7;

/** Additional seconds for notes that ring past the end. */
const TAIL = 3;

/** Plays performed notes (in seconds, with velocities from 1 to 127). */
export function synth(patch: Patch, notes: Note[], seconds: number, name: string): Channels {
  const r = chance(`synth ${name}`);
  const out = [silence(seconds + TAIL), silence(seconds + TAIL)];
  let last: Note | null = null;
  for (const note of notes) {
    const slides = last && note.t - (last.t + last.d) < 0.06;
    addNote(out, PATCHES[patch], note, slides ? last!.n - note.n : 0, r);
    last = note;
  }
  return out;
}

/** `from` is the distance in semitones from which a gliding voice slides to the note. */
function addNote([left, right]: Channels, p: PatchSound, { t, d, n, v }: Note, from: number, r: Chance): void {
  const start = Math.round(t * RATE);
  const count = Math.min(sec(d + p.release * 1.6), left.length - start);
  const loud = (v / 127) ** 1.6;
  const gain = (loud * 0.35) / Math.sqrt(p.voices);
  const pitch = hz(n);
  const turns = Float64Array.from({ length: p.voices }, () => r());
  let subTurn = r();
  const spread = Array.from({ length: p.voices }, (_, k) => (p.voices > 1 ? (k / (p.voices - 1)) * 2 - 1 : 0));
  const detune = spread.map((x) => 2 ** ((x * p.cents) / 1200));
  const side = spread.map((x, k) => (x * p.width * (k % 2 ? 1 : -1)) / 2);
  const ears = [new MovingFilter('low', p.q), new MovingFilter('low', p.q)];
  const first = Math.max(0, -start);
  for (let i = first; i < count; i++) {
    const s = i / RATE;
    if (i % 16 === 0 || i === first) {
      const open = p.cut + p.open * (0.35 + 0.65 * loud) * Math.exp(-s / p.fall);
      for (const ear of ears) ear.tune(clamp(open * (n / 60) ** 0.6, 60, 16000));
    }
    const f = pitch * 2 ** bendAt(p, s, from);
    let l = 0;
    let rr = 0;
    for (let k = 0; k < p.voices; k++) {
      const step = (f * detune[k]) / RATE;
      turns[k] = (turns[k] + step) % 1;
      const x = p.wave === 'saw' ? saw(turns[k], step) : pulse(turns[k], step, p.duty ?? 0.5);
      l += x * (1 - side[k]);
      rr += x * (1 + side[k]);
    }
    if (p.sub) {
      subTurn += f / RATE;
      const x = Math.sin(TAU * subTurn) * p.sub * p.voices;
      l += x;
      rr += x;
    }
    const now = gain * envelope(p, s, d);
    left[start + i] += ears[0].next(l) * now;
    right[start + i] += ears[1].next(rr) * now;
  }
}

/** Deviation of the pitch in octaves, caused by glide and vibrato. */
function bendAt(p: PatchSound, s: number, from: number): number {
  const slide = p.glide ? (from * Math.exp(-s / p.glide)) / 12 : 0;
  if (!p.vibrato || s < 0.18) return slide;
  return slide + (p.vibrato / 1200) * Math.sin(TAU * 5.4 * s) * Math.min(1, (s - 0.18) * 4);
}

function envelope(p: PatchSound, s: number, hold: number): number {
  const held = s < p.attack ? s / p.attack : p.sustain + (1 - p.sustain) * Math.exp((-(s - p.attack) * 4) / p.decay);
  return s > hold ? held * Math.exp((-(s - hold) * 5) / p.release) : held;
}
