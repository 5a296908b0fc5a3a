// Music as in early computer games: C major at 140 beats per minute, with two square waves, a synthetic bass and noise
// drums.
import { arpeggio, bars, bass, drums, line, transposed } from '../score.ts';
import type { Song } from '../song.ts';
import { progression } from '../theory.ts';

const bar = 4;
const A = 'C | G/B | Am | F | C | G | F | G';
const A2 = 'C | G/B | Am | F | C | G | F G | C';
const B = 'Am | F | C | G | Am | F | Dm | G';
const A3 = 'C | G/B | Am | F | F | G | C | G';
const chords = progression([A, A2, B, A3].join('|'), bar);

const one = `c5:.5 e5 g5 e5 c6:1 g5 | b4:.5 d5 g5 d5 b5:1 g5 | a4:.5 c5 e5 c5 a5:1 e5 | f5:.5 a5 c6 a5 f5:1 r
  | e5:.75 e5:.25 g5:.5 c6 b5 a5 g5:1 | d5:.75 d5:.25 g5:.5 b5 a5 g5 d5:1 | a5:.5 g5 f5 e5 f5:1 a5 | g5:1 b5:.5 d6 g5:1 r`;
const two = `e6:.5 c6 g5 c6 e6:1 c6 | d6:.5 b5 g5 b5 d6:1 b5 | c6:.5 a5 e5 a5 c6:1 a5 | a5:.5 c6 f6 c6 a5:1 r
  | g5:.75 g5:.25 c6:.5 e6 d6 c6 g5:1 | b5:.75 b5:.25 d6:.5 g6 d6 b5 g5:1 | a5:.5 c6 f5 a5 b5 d6 g5 b5 | c6:1 g5:.5 e5 c5:1 r`;
const wide = `a5:2 e5:1 a5 | c6:2 a5:1 f5 | g5:2 e5:1 g5 | b5:3 r:1 | c6:2 a5:1 e6 | f6:2 c6:1 a5 | d6:1 f6 a5 d6 | g5:1 b5 d6 g6`;
const last = `c5:.5 e5 g5 e5 c6:1 g5 | b4:.5 d5 g5 d5 b5:1 g5 | a4:.5 c5 e5 c5 a5:1 e5 | f5:.5 a5 c6 a5 f5:1 r
  | a5:.5 c6 f6 c6 a5:1 f5 | b5:.5 d6 g6 d6 b5:1 g5 | c6:.75 g5:.25 e5:.5 g5 c6:1 e6 | d6:1 b5:.5 d6 g5:1 r`;
const tune = [...line(one), ...line(two, { at: 32 }), ...line(wide, { at: 64 }), ...line(last, { at: 96 })];

const run = { kick: '9...5...9.5.5...', snare: '....8.......8...', hat: '4.2.4.2.4.2.4.2.' };
const jump = { kick: '9...9...9...9...', snare: '....8.......8..5', hat: '..5...5...5...5.', tamb: '3.3.3.3.3.3.3.3.' };
const hang = { kick: '9.......6.......', snare: '........8.......', hat: '4...4...4...4...' };
const fill = { kick: '9...5...9.......', snare: '....8...6.6.7788' };

const song: Song = {
  name: 'pixel',
  seconds: 54.84,
  bars: 32,
  beats: bar,
  room: 'room',
  arc: [
    [0, -1],
    [31, -0.6],
    [32, 0],
    [63, 0.3],
    [64, -1.4],
    [92, 0],
    [96, 0.6],
    [127.9, -0.8],
  ],
  tracks: [
    {
      name: 'square',
      tune: true,
      synth: 'chip',
      level: -19.5,
      room: 0.06,
      echo: [0.75, 0.2],
      notes: tune,
    },
    {
      name: 'second square',
      synth: 'chip',
      level: -26,
      pan: 0.35,
      room: 0.06,
      notes: transposed(
        tune.filter(({ t }) => t >= 32),
        -12,
        0.8,
      ),
    },
    {
      name: 'broken chords',
      synth: 'chip',
      level: -27,
      pan: -0.35,
      room: 0.05,
      notes: arpeggio(chords, ['1 2 3 2 1 2 3 2 1 2 3 2 1 2 3 2'], {
        bar,
        step: 0.25,
        ring: 0.7,
        v: 0.5,
        hand: { around: 62, count: 3 },
      }),
    },
    {
      name: 'bass',
      synth: 'chipBass',
      level: -21,
      overtones: 0.8,
      room: 0,
      width: 0.1,
      eq: [['high', 40]],
      notes: bass(chords, ['1.8.1.8.1.8.5.8.', '1.8.1.8.1.8.5.>.'], { bar, step: 0.25, from: 33, short: 0.8 }),
    },
    {
      name: 'drums',
      kit: 'electronic',
      level: -20.5,
      room: 0.04,
      feel: { loose: 0.0005 },
      notes: drums(bars('rrrr rrrf jjjj jjjf hhhh hhhf jjjj jjjf', { r: run, j: jump, h: hang, f: fill }), { bar }),
    },
  ],
};
export default song;
