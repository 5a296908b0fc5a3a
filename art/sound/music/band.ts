// Real instruments: plays notes with a SoundFont and returns them in stereo, without reverb.
import { SpessaSynthProcessor } from 'spessasynth_core';
import { soundBank } from '../synth/recorded.ts';
import { type Channels, RATE, sec } from '../synth/time.ts';
import type { Note } from './score.ts';

// Program numbers of the SoundFont, or [bank, program] if the bank isn't 0.
type Program = number | [bank: number, program: number];
const VOICES = {
  piano: [8, 0],
  brightPiano: 0,
  epiano: 4,
  fmpiano: 5,
  clav: 7,
  celesta: 8,
  glock: 9,
  musicbox: 10,
  vibes: 11,
  marimba: 12,
  xylo: 13,
  organ: 17,
  accordion: 21,
  nylon: 24,
  steel: 25,
  jazzGuitar: 26,
  cleanGuitar: 27,
  mutedGuitar: 28,
  funkGuitar: [8, 28],
  overdrive: 29,
  distortion: 30,
  ukulele: [8, 24],
  upright: 32,
  bass: 33,
  pickBass: 34,
  fretless: 35,
  slapBass: 36,
  synthBass: 38,
  synthBass2: 39,
  violin: 40,
  cello: 42,
  pizzicato: 45,
  harp: 46,
  timpani: 47,
  strings: 49,
  fastStrings: 48,
  synthStrings: 50,
  choir: 52,
  trumpet: 56,
  trombone: 57,
  tuba: 58,
  horns: 60,
  brass: 61,
  synthBrass: 62,
  altoSax: 65,
  tenorSax: 66,
  oboe: 68,
  clarinet: 71,
  piccolo: 72,
  flute: 73,
  panflute: 75,
  whistle: 78,
  ocarina: 79,
  squareLead: 80,
  sawLead: 81,
  fifths: 86,
  warmPad: 89,
  polysynth: 90,
  halo: 94,
  sweepPad: 95,
  crystal: 98,
  atmosphere: 99,
  kalimba: 108,
  steelDrums: 114,
  taiko: 116,
  crash: 119,
} satisfies Record<string, Program>;
const KITS = { standard: 0, room: 8, power: 16, electronic: 24, tr: 25, jazz: 32, brush: 40, orchestra: 48 };

export type Voice = keyof typeof VOICES;
export type Kit = keyof typeof KITS;
export type Instrument = { voice: Voice } | { kit: Kit };

const BLOCK = 128;
const DRUM_CHANNEL = 9;

/**
 * Plays performed notes (in seconds, with velocities from 1 to 127). The result is `tail` seconds longer than
 * `seconds`.
 */
export async function play(instrument: Instrument, notes: Note[], seconds: number, tail = 3): Promise<Channels> {
  const synth = new SpessaSynthProcessor(RATE, { eventsEnabled: false, effectsEnabled: false });
  synth.soundBankManager.addSoundBank(soundBank(), 'main');
  await synth.processorInitialized;
  synth.setSystemParameter('autoAllocateVoices', true);
  const channel = 'kit' in instrument ? DRUM_CHANNEL : 0;
  const program = 'kit' in instrument ? KITS[instrument.kit] : VOICES[instrument.voice];
  if (typeof program !== 'number') synth.controllerChange(channel, 0, program[0]);
  synth.programChange(channel, typeof program === 'number' ? program : program[1]);

  const left = new Float32Array(sec(seconds + tail));
  const right = new Float32Array(left.length);
  let at = 0;
  const playUpTo = (end: number) => {
    while (at < end) {
      const count = Math.min(BLOCK, end - at);
      synth.process(left, right, at, count);
      at += count;
    }
  };
  for (const { t, n, v } of eventsOf(notes)) {
    playUpTo(Math.min(left.length, Math.max(0, Math.round(t * RATE)))); // so that notes start on the exact sample
    if (v > 0) synth.noteOn(channel, n, v);
    else synth.noteOff(channel, n);
  }
  playUpTo(left.length);
  return [Float64Array.from(left), Float64Array.from(right)];
}

/** Note-on and note-off events (`v` is 0) in order of time. At the same time, note-offs come first. */
const eventsOf = (notes: Note[]) =>
  notes
    .flatMap(({ t, d, n, v }) => [
      { t, n, v },
      { t: t + Math.max(0.02, d), n, v: 0 },
    ])
    .sort((a, b) => a.t - b.t || a.v - b.v);

const known = new Map<Voice, Promise<number>>();
/**
 * Attack time of a voice in seconds: 0.1 for strings, less for a plucked bass. Its notes must start this much earlier.
 * Otherwise they sound late.
 */
export function slowness(voice: Voice): Promise<number> {
  let found = known.get(voice);
  if (!found) known.set(voice, (found = measureSlowness(voice)));
  return found;
}

async function measureSlowness(voice: Voice): Promise<number> {
  const n = /bass|upright/i.test(voice) ? 36 : 64;
  const [left, right] = await play({ voice }, [{ t: 0, d: 0.6, n, v: 95 }], 0.6, 0.05);
  const power: number[] = [];
  for (let i = 0; i + 240 < left.length; i += 48) {
    let sum = 0;
    for (let k = i; k < i + 240; k++) sum += left[k] ** 2 + right[k] ** 2;
    power.push(sum);
  }
  const top = Math.max(...power.slice(0, 400));
  return Math.min(0.09, power.findIndex((v) => v > top * 0.1) / 1000);
}
