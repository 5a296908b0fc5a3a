// Music for a neon-lit arcade: A minor, with synthesizers and electronic drums only.

import { arpeggio, bars, bass, comp, drums, line, transposed } from '../score.ts';
import type { Song } from '../song.ts';
import { progression } from '../theory.ts';

const bar = 4;
const A = 'Am7 | Fmaj7 | C | G | Am7 | Fmaj7 | Dm7 | Em7';
const A2 = 'Am7 | Fmaj7 | C/E | G | F | G | Am7 | Am7';
const B = 'Fmaj7 | G | Em7 | Am7 | Fmaj7 | G | C | E7';
const A3 = 'Am7 | Fmaj7 | C | G | Dm7 | Em7 | Fmaj7 | E7sus4 E7';
const chords = progression([A, A2, B, A3].join('|'), bar);

const one = `e5:.75 a5:.75 c6:.5 b5:1 a5 | g5:.75 a5:.75 e5:2.5 | e5:.75 g5:.75 c6:.5 d6:1 c6 | b5:.75 d6:.75 b5:.5 g5:1.5 r:.5
  | e5:.75 a5:.75 c6:.5 e6:1 d6 | c6:.75 a5:.75 g5:.5 a5:2 | f5:.75 a5:.75 d6:.5 c6:1 a5 | b5:1.5 g5:.5 e5:1 r`;
const two = `e5:.75 a5:.75 c6:.5 b5 c6 a5:1 | g5:.75 a5:.75 e5:1.5 r:.5 e5 | g5:.75 c6:.75 e6:.5 d6 e6 c6:1 | d6:.75 b5:.75 g5:.5 d6:1.5 r:.5
  | c6:.75 c6:.75 a5:.5 f5:1 a5 | b5:.75 b5:.75 g5:.5 d5:1 g5 | a5:1.5 c6:.5 e6:2 | e6:.5 d6 c6 a5:1.5 r:1`;
const wide = `a5:3 c6:1 | b5:3 d6:1 | b5:2 g5 | a5:2 r:1 e5:.5 g5 | a5:2 c6:1 e6 | d6:3 b5:1 | c6:2 g5:1 e5 | e5:1 g#5 b5 d6`;
const last = `e5:.75 a5:.75 c6:.5 b5:1 a5 | g5:.75 a5:.75 e5:2.5 | e5:.75 g5:.75 c6:.5 d6:1 c6 | b5:.75 d6:.75 b5:.5 g5:1.5 r:.5
  | f5:.75 a5:.75 d6:.5 f6:1 d6 | e6:.75 b5:.75 g5:.5 b5:2 | c6:1 a5 g5 a5 | b5:1.5 a5:.5 g#5:1 r`;

const four = { kick: '9...9...9...9...', clap: '....8.......8...', hat: '3.323.323.323.32', open: '..5...5...5...5.' };
const soft = { kick: '9...9...9...9...', clap: '....7.......7...', hat: '3.3.3.3.3.3.3.3.' };
const half = {
  kick: '9.....6.........',
  snare: '........9.......',
  hat: '4.2.4.2.4.2.4.2.',
  shaker: '2323232323232323',
};
const push = { kick: '9...9...9...9...', snare: '4.4.4.4.55667789', hat: '4.4.4.4.4.4.4.4.' };
const turn = { ...four, snare: '............6.88', tom: '........8.8.....', floor: '..........8.8...' };
const kicks = Array.from({ length: 128 }, (_, i) => i).filter((b) => b < 64 || b >= 96 || b % 4 === 0);
const duck = (depth: number) => ({ at: kicks, depth });
const tune = [...line(one), ...line(two, { at: 32 }), ...line(last, { at: 96 })];

const song: Song = {
  name: 'neon',
  seconds: 60,
  bars: 32,
  beats: bar,
  room: 'studio',
  arc: [
    [0, -1.5],
    [31, -1],
    [32, 0],
    [63, 0.5],
    [64, -2],
    [88, -1],
    [95, 0.5],
    [96, 0.8],
    [124, 0.5],
    [127.9, -1],
  ],
  tracks: [
    {
      name: 'lead',
      tune: true,
      synth: 'lead',
      level: -20,
      room: 0.22,
      echo: [0.75, 0.28],
      eq: [
        ['high', 250],
        ['highshelf', 5000, 0.7, -3],
      ],
      notes: tune,
    },
    {
      name: 'lead low',
      synth: 'pluck',
      level: -26,
      pan: 0.2,
      room: 0.2,
      notes: transposed(
        tune.filter((x) => x.t >= 32),
        -12,
      ),
    },
    {
      name: 'wide tune',
      tune: true,
      synth: 'stab',
      level: -21.5,
      room: 0.35,
      echo: [0.75, 0.3],
      eq: [
        ['high', 250],
        ['low', 5500],
      ],
      notes: line(wide, { at: 64 }),
    },
    {
      name: 'arpeggio',
      silent: [[64, 80]],
      synth: 'pluck',
      level: -26,
      pan: -0.25,
      room: 0.2,
      echo: [0.75, 0.3],
      pump: duck(0.35),
      eq: [['high', 350]],
      notes: arpeggio(chords, ['1 3 2 4 3 5 4 3 1 3 2 4 3 5 6 4', '1 3 2 4 3 5 4 3 5 3 4 2 3 1 2 3'], {
        bar,
        step: 0.25,
        ring: 0.8,
        v: 0.55,
        hand: { around: 62, count: 3 },
      }),
    },
    {
      name: 'pad',
      silent: [[0, 16]],
      synth: 'pad',
      level: -28,
      room: 0.4,
      pump: duck(0.55),
      eq: [
        ['high', 240],
        ['low', 5000],
      ],
      notes: comp(chords, ['6--- ---- ---- ----'], { bar, hand: { around: 60, count: 4 } }),
    },
    {
      name: 'bass',
      synth: 'bass',
      level: -21,
      overtones: 0.8,
      room: 0,
      width: 0.2,
      pump: duck(0.5),
      eq: [
        ['bell', 700, 0.8, 4],
        ['high', 40],
      ],
      notes: bass(
        chords,
        ['..1. 1.1. ..1. 1.8.', '..1. 1.1. ..1. 5.8.', '..1. 1.1. ..1. 1.8.', '..1. 1.8. ..5. 1.>.'],
        {
          bar,
          step: 0.25,
          from: 33,
          short: 0.85,
        },
      ),
    },
    {
      name: 'drums',
      kit: 'electronic',
      level: -19.5,
      room: 0.12,
      feel: { loose: 0.001 },
      notes: drums(
        bars('Ssss ssst Ffff ffft Hhhh hhhp Ffff ffft', { s: soft, f: four, h: half, p: push, t: turn }, 7),
        { bar },
      ),
    },
  ],
};
export default song;
