// Fast music for races: E minor at 150 beats per minute, with distorted guitars, strings and a bass without pauses.

import { bars, bass, comp, drums, line, transposed } from '../score.ts';
import type { Song } from '../song.ts';
import { progression } from '../theory.ts';

const bar = 4;
const A = 'Em | G | C | D | Em | G | Am | B7';
const A2 = 'Em | G | C | D | Em | G | C D | Em';
const B = 'C | D | Em | G | C | D | B7sus4 | B7';
const A3 = 'Em | G | C | D | Am | C | D | B7';
const text = [A, A2, B, A3].join('|');
const chords = progression(text, bar);
const power = progression(text.replace(/([A-G])(m|7sus4|7)?(?= |$|\|)/g, '$15'), bar);

const one = `e5:1.5 g5 b5:1 | d6:1.5 b5 g5:1 | e5:1.5 g5 c6:1 | a5:2.5 r:.5 f#5 a5 | b5:1.5 g5 e5:1 | d6:1.5 b5 d6:1 | e6:1 c6 a5 c6 | b5:1.5 a5:.5 f#5:1 r`;
const two = `e5:.5 e5 g5 e5 b5:1 g5 | d6:.5 b5 g5 b5 d6:2 | c6:.5 g5 e5 g5 c6:1 e6 | d6:1.5 a5 f#5:1 | e5:.5 e5 g5 e5 b5:1 e6 | d6:1 b5:.5 a5 g5:2 | g5:1 c6 a5 d6 | b5:2.5 r:1.5`;
const wide = `e5:2 g5 | f#5:2 a5 | g5:3 b5:1 | d6:2 b5 | c6:2 g5:1 c6 | d6:2 a5:1 d6 | e6:3 b5:1 | f#5:1 a5 b5 d#6`;
const last = `e6:1.5 b5 g5:1 | d6:1.5 b5 g5:1 | c6:1.5 g5 e5:1 | d5:.5 f#5 a5 d6 a5:2 | c6:1.5 a5 e5:1 | g5:1.5 e5 c6:1 | a5:1 f#5 a5 d6 | b5:2 r`;

const rock = { kick: '9..5..9...9.....', snare: '....9.......9...', hat: '6.4.6.4.6.4.6.4.' };
const rush = {
  kick: '9..5..9...9..5..',
  snare: '....9..2.2..9..2',
  ride: '6.4.6.4.6.4.6.4.',
  tamb: '..5...5...5...5.',
};
const wideBeat = {
  kick: '9.......5.9.....',
  snare: '........9.......',
  ride: '7...5...7...5...',
  tamb: '..3...3...3...3.',
};
const build = { kick: '9...9...9...9...', snare: '4.4.5.5.66778899', floor: '7...7...7...7...' };
const fill = {
  kick: '9..5..9.....9...',
  snare: '....9...88......',
  hightom: '..........88....',
  tom: '............88..',
  floor: '..............99',
};

const song: Song = {
  name: 'race',
  seconds: 51.2,
  bars: 32,
  beats: bar,
  room: 'studio',
  arc: [
    [0, -1.2],
    [31, -0.8],
    [32, 0],
    [63, 0.4],
    [64, -1.6],
    [88, -0.5],
    [95, 0.6],
    [96, 0.9],
    [124, 0.6],
    [127.9, -0.8],
  ],
  tracks: [
    {
      name: 'lead',
      tune: true,
      synth: 'lead',
      level: -20.5,
      room: 0.2,
      echo: [0.75, 0.22],
      eq: [
        ['high', 260],
        ['highshelf', 5000, 0.7, -3],
      ],
      notes: [...line(one), ...line(two, { at: 32 }), ...line(last, { at: 96 })],
    },
    {
      name: 'violins',
      tune: true,
      voice: 'fastStrings',
      level: -21.5,
      pan: 0.1,
      room: 0.35,
      eq: [['high', 260]],
      notes: [...line(two, { at: 32 }), ...line(wide, { at: 64 }), ...line(last, { at: 96 })],
    },
    {
      name: 'horns',
      voice: 'horns',
      level: -25,
      pan: -0.15,
      room: 0.35,
      eq: [['high', 180]],
      notes: transposed(line(wide, { at: 64 }), -12),
    },
    {
      name: 'chug left',
      voice: 'mutedGuitar',
      amp: 5,
      level: -26,
      pan: -0.7,
      room: 0.05,
      eq: [['high', 110]],
      notes: comp(power, ['9.65 9.65 9.65 9.66', '9.65 9.65 9.69 .656'], {
        bar,
        short: 0.7,
        hand: { around: 46, low: 40, high: 60 },
      }),
    },
    {
      name: 'chug right',
      silent: [[64, 80]],
      voice: 'mutedGuitar',
      amp: 4,
      level: -26,
      pan: 0.7,
      room: 0.05,
      eq: [['high', 110]],
      feel: { loose: 0.008 },
      notes: comp(power, ['9.65 9.65 9.65 9.66', '9.65 9.65 9.69 .656'], {
        bar,
        short: 0.65,
        hand: { around: 47, low: 40, high: 60 },
      }),
    },
    {
      name: 'open chords',
      voice: 'cleanGuitar',
      amp: 7,
      level: -27,
      room: 0.15,
      width: 1.4,
      eq: [['high', 150]],
      notes: comp(power, ['9--- ---- ---- ----'], { bar, hand: { around: 52, low: 40, high: 64 } }).filter(
        (x) => x.t >= 64,
      ),
    },
    {
      name: 'pulse',
      silent: [[0, 16]],
      synth: 'pluck',
      level: -30,
      room: 0.15,
      eq: [['high', 400]],
      notes: comp(chords, ['7.5.7.5.7.5.7.5.', '7.5.7.57.5.7.5.7'], {
        bar,
        short: 0.8,
        hand: { around: 66, count: 3, high: 80 },
      }).filter((x) => x.t < 64 || x.t >= 96),
    },
    {
      name: 'bass',
      voice: 'pickBass',
      level: -21.5,
      overtones: 0.7,
      room: 0,
      width: 0.2,
      eq: [
        ['bell', 800, 0.8, 5],
        ['high', 42],
      ],
      notes: bass(chords, ['1.1. 1.1. 1.1. 1.8.', '1.1. 1.1. 1.1. 5.>.'], { bar, step: 0.25, from: 28 }),
    },
    {
      name: 'drums',
      kit: 'power',
      level: -19,
      room: 0.1,
      feel: { loose: 0.002 },
      notes: drums(
        bars('Rrrr rrrf Uuuu uuuf Wwww wwbb Uuuu uuuf', { r: rock, u: rush, w: wideBeat, b: build, f: fill }),
        { bar },
      ),
    },
  ],
};
export default song;
