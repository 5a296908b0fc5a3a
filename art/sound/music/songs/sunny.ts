// Music for a sunny stadium: a groove in G major for clean guitar, marimba and a lively bass.

import { bars, bass, comp, drums, line, transposed } from '../score.ts';
import type { Song } from '../song.ts';
import { progression } from '../theory.ts';

const bar = 4;
const A = 'G | D/F# | Em7 | Cadd9 | G | Bm7 | Am7 | D7sus4 D7';
const A2 = 'G | D/F# | Em7 | Cadd9 | G/B | Cmaj7 | Am7 D7 | G';
const B = 'Cmaj7 | D | Bm7 | Em7 | Cmaj7 | D | Am7 | D7sus4 D7';
const A3 = 'G | D/F# | Em7 Cadd9 | D7sus4 D7';
const chords = progression([A, A2, B, A3].join('|'), bar);

const one = `r:.5 d5 g5:.75 g5:.25 a5:.5 b5:1 a5:.5 | a5:.5 f#5 d5:1.5 r:.5 d5 e5 | g5:.75 g5:.25 a5:.5 b5:1 d6:.5 b5:1 | a5:.5 g5 e5:1 r:2
  | r:.5 d5 g5:.75 g5:.25 a5:.5 b5:1 a5:.5 | b5:.5 a5 f#5:1.5 r:.5 f#5 a5 | g5:.75 g5:.25 e5:.5 c5:1 e5:.5 g5:1 | a5:1.5 g5:.5 f#5:1 r:1`;
const two = `r:.5 d5 g5:.75 b5:.25 a5:.5 g5 b5 a5 | a5:.5 f#5 d5:1.5 r:.5 d5 e5 | g5:.75 g5:.25 a5:.5 b5:1 d6:.5 e6:1 | d6:.5 c6 g5:1 r:2
  | r:.5 d6 b5:.75 a5:.25 g5:.5 d5:1 g5:.5 | e5:1 g5:.5 b5:1 g5:.5 e5:1 | c6:.75 b5:.25 a5:.5 e5 f#5 a5 c6 a5 | g5:1.5 d5:.5 g5:1 r:1`;
const wide = `e5:1.5 g5:.5 b5:2 | a5:1.5 f#5:.5 d5:2 | d5:1.5 f#5:.5 a5:2 | g5:1.5 e5:.5 b4:1 r:1 | e5:1.5 g5:.5 b5:1 d6 | d6:1.5 a5:.5 f#5:2 | e5:1 g5 a5 c6 | d6:2 c6:1 a5`;
const last = `r:.5 d5 g5:.75 g5:.25 a5:.5 b5:1 a5:.5 | a5:.5 f#5 d5:1.5 r:.5 d5 e5 | g5:.75 g5:.25 b5:.5 e6 d6 c6 g5 e5 | a5:.5 g5 a5:1 f#5:.5 a5 r:1`;

// The brass answers in the pauses of the tune.
const brass = [
  ...line(`>e5':.5 g5' r:.5 >c6:.5`, { at: 3 * bar + 2 }),
  ...line(`r:.5 >a5':.5 >a5':.5`, { at: 7 * bar + 2.5 }),
  ...line(`>e5':.5 g5' >c6:1`, { at: 11 * bar + 2 }),
  ...line(`>d5':.5 >g5' r:.5`, { at: 15 * bar + 2.5 }),
  ...line(`>d5':.5 >f#5' >a5:.5`, { at: 27 * bar + 2.5 }),
];

const groove = {
  kick: '9..... 4. ..7. ....',
  snare: '.... 8..1 .1.. 8..2',
  hat: '5.3. 5.3. 5.3. 5.3.',
  shaker: '3242 3242 3242 3242',
};
const lift = { ...groove, kick: '9..... 4. ..7. ..3.', clap: '.... 7... .... 7...', tamb: '..4. ..4. ..4. ..4.' };
const open = {
  kick: '9... ..5. 8... ....',
  snare: '.... 8... .... 8..1',
  ride: '6.4. 6.4. 6.4. 6.4.',
  shaker: '3242 3242 3242 3242',
  conga: '..5. ..45 ..5. ..4.',
  lowconga: '.... .... .... 5..5',
};
const fill = {
  kick: '9..... 4. .... ....',
  snare: '.... 8..1 .3.5 6789',
  hat: '5.3. 5.3. 5... ....',
  shaker: '3242 3242 3242 3242',
};
const toms = {
  kick: '9... .... 9... ....',
  snare: '.... 8... 45.. ....',
  hightom: '.... .... ..78 ....',
  tom: '.... .... .... 78..',
  floor: '.... .... .... ..89',
};

const song: Song = {
  name: 'sunny',
  seconds: 58,
  bars: 28,
  beats: bar,
  swing: 0.1,
  swingStep: 0.25,
  room: 'studio',
  arc: [
    [0, -2],
    [15, -1.5],
    [16, -0.8],
    [31, -0.5],
    [32, 0],
    [63, 0.3],
    [64, -1],
    [88, 0],
    [96, 0.8],
    [108, 0.5],
    [111.9, -1],
  ],
  tracks: [
    {
      name: 'marimba',
      tune: true,
      voice: 'marimba',
      level: -19,
      pan: -0.12,
      room: 0.25,
      notes: [...line(one), ...line(two, { at: 32 }), ...line(last, { at: 96 })],
    },
    {
      name: 'guitar tune',
      voice: 'cleanGuitar',
      level: -21,
      pan: 0.12,
      room: 0.2,
      eq: [['high', 200]],
      notes: [...line(one), ...line(two, { at: 32 }), ...line(last, { at: 96 })],
    },
    {
      name: 'second voice',
      voice: 'vibes',
      level: -27,
      pan: 0.3,
      room: 0.35,
      notes: transposed([...line(two, { at: 32 }), ...line(last, { at: 96 })], -12, 0.8),
    },
    {
      name: 'horns tune',
      tune: true,
      voice: 'brass',
      level: -20,
      room: 0.3,
      eq: [
        ['high', 220],
        ['highshelf', 5000, 0.7, -3],
      ],
      notes: line(wide, { at: 64 }),
    },
    {
      name: 'sax',
      voice: 'tenorSax',
      level: -25,
      pan: 0.2,
      room: 0.25,
      notes: transposed(line(wide, { at: 64 }), -12, 0.8),
    },
    {
      name: 'answers',
      voice: 'brass',
      level: -23,
      pan: 0.25,
      room: 0.3,
      eq: [['high', 220]],
      notes: [...brass, ...transposed(brass, -12, 0.8)],
    },
    {
      name: 'chops',
      silent: [[0, 16]],
      voice: 'funkGuitar',
      level: -28,
      pan: -0.55,
      room: 0.12,
      eq: [
        ['high', 300],
        ['bell', 2400, 1, 2],
      ],
      notes: comp(chords, ['..5. 3.52 ..5. 3.5.', '..5. 3.5. .25. 3.5.'], {
        bar,
        short: 0.55,
        strum: 0.012,
        hand: { around: 64, count: 3, low: 55, high: 76 },
      }),
    },
    {
      name: 'keys',
      voice: 'epiano',
      level: -28,
      pan: 0.45,
      room: 0.2,
      eq: [['high', 220]],
      notes: comp(chords, ['...6 -... ..5- -...', '...6 -... ..5- ..4-'], {
        bar,
        short: 0.9,
        hand: { around: 60, count: 4 },
      }).filter((x) => x.t >= 16),
    },
    {
      name: 'bass',
      voice: 'bass',
      level: -22,
      overtones: 0.9,
      room: 0.02,
      width: 0.3,
      eq: [
        ['bell', 800, 0.8, 4],
        ['high', 42],
      ],
      notes: bass(
        chords,
        ['1--. ..1. 8.-. 5.>.', '1--. ..1. 5--. 8.5.', '1--. ..1. 8.-. 5.>.', '1--. .11. 5.8. 5.>.'],
        {
          bar,
          step: 0.25,
          from: 28,
        },
      ),
    },
    {
      name: 'drums',
      kit: 'standard',
      level: -20,
      room: 0.1,
      eq: [['highshelf', 7000, 0.7, 1]],
      feel: { loose: 0.003, late: 0.002 },
      notes: drums(
        bars('Gggv gggf Lllm lllt Ooon ooof Lllt', {
          g: groove,
          v: { ...groove, snare: '.... 8..1 .1.. 8.45' },
          l: lift,
          m: { ...lift, snare: '.... 8..1 .1.. 8.45' },
          o: open,
          n: { ...open, snare: '.... 8... .... 8.24' },
          f: fill,
          t: toms,
        }),
        { bar },
      ),
    },
  ],
};
export default song;
