// Music for a street court in the evening: a slow swing in D minor for saxophone, clavinet, slap bass and heavy drums.
import { type Beat, bars, bass, comp, drums, line, type Note, transposed } from '../score.ts';
import type { Song } from '../song.ts';
import { progression } from '../theory.ts';

const bar = 4;
const A = 'Dm7 | Dm7 | Gm7 | Gm7 | Dm7 | Dm7 | Bbmaj7 | A7sus4 A7';
const A2 = 'Dm7 | Dm7 | Gm7 | Gm7 | Bbmaj7 | C | Dm7 | Dm7';
const B = 'Bbmaj7 | C | Am7 | Dm7 | Bbmaj7 | C | Gm7 | A7';
const chords = progression([A, A2, B].join('|'), bar);

const one = `a4:.5 d5 f5:.75 g5:.25 f5:.5 d5:1 r:.5 | r:.5 c5 d5:1 r:2 | d5:.5 f5 g5:.75 a5:.25 g5:.5 f5:1 r:.5 | r:.5 d5 f5:1 r:2
  | a4:.5 d5 f5:.75 g5:.25 a5:.5 c6:1 r:.5 | a5:.5 g5 f5:1 d5:.5 r:1.5 | f5:.75 d5:.25 f5:.5 a5:1 g5:.5 f5:1 | e5:1.5 d5:.5 c#5:1 r`;
const two = `d5:.5 f5 a5:.75 c6:.25 a5:.5 f5:1 r:.5 | r:.5 g5 a5:1 r:2 | g5:.5 bb5 d6:.75 c6:.25 bb5:.5 g5:1 r:.5 | r:.5 f5 g5:1 r:2
  | f5:.75 d5:.25 f5:.5 a5:1 f5:.5 d5:1 | g5:.75 e5:.25 g5:.5 c6:1 g5:.5 e5:1 | a5:.5 f5 d5:1 f5:.5 g5 a5:1 | d5:2 r`;
const wide = `d5:2 f5:1 a5 | g5:3 e5:1 | e5:2 g5:1 c6 | a5:3 r:1 | f5:2 a5:1 d6 | c6:3 g5:1 | bb5:2 g5:1 d5 | e5:1 g5 c#6 e6`;

// The brass answers in the pauses of the tune.
const answer = (at: number, text: string): Note[] => line(text, { at: at * bar + 2.5 });
const stabs = [
  ...answer(1, ">a4':.5 >c5' >d5':.5"),
  ...answer(3, ">bb4':.5 >d5' >f5':.5"),
  ...answer(9, ">a4':.5 >c5' >d5':.5"),
  ...answer(11, ">bb4':.5 >d5' >g5':.5"),
  ...answer(15, ">d5':.5 >c5' >d5':.5"),
];

const walk: Beat = { kick: '9..3 ..9. ..8. ....', snare: '.... 9..1 ..1. 9...', hat: '6.4. 6.42 6.4. 6.4.' };
const push: Beat = { ...walk, kick: '9..3 ..9. 8..5 ..6.', open: '.... .... .... ..5.', shaker: '3242 3242 3242 3242' };
const crowd: Beat = {
  kick: '9... 9... ..9. ....',
  clap: '.... 9... .... 9...',
  snare: '.... 7... .... 7..2',
  ride: '5.3. 5.3. 5.3. 5.3.',
};
const fill: Beat = { kick: '9..3 ..9. .... ....', snare: '.... 9..1 .4.6 7.89', hat: '6.4. 6.4. .... ....' };
const toms: Beat = {
  kick: '9... .... 9... ....',
  snare: '.... 9... ....  ....',
  hightom: '.... ..7. 7... ....',
  tom: '.... .... ..8. 8...',
  floor: '.... .... .... ..99',
};

const song: Song = {
  name: 'street',
  seconds: 60,
  bars: 24,
  beats: bar,
  swing: 0.2,
  swingStep: 0.25,
  room: 'studio',
  arc: [
    [0, -1.5],
    [30, -1],
    [32, 0],
    [62, 0.4],
    [64, -0.8],
    [80, 0.3],
    [92, 0.8],
    [95.9, -0.8],
  ],
  tracks: [
    {
      name: 'sax',
      tune: true,
      voice: 'tenorSax',
      level: -19,
      pan: -0.08,
      room: 0.25,
      eq: [['high', 180]],
      notes: [...line(one), ...line(two, { at: 32 })],
    },
    {
      name: 'vibes',
      tune: true,
      voice: 'vibes',
      level: -24,
      pan: 0.2,
      room: 0.3,
      notes: [...line(two, { at: 32 }), ...line(wide, { at: 64 })],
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
      name: 'stabs',
      voice: 'brass',
      level: -23,
      pan: 0.3,
      room: 0.25,
      eq: [['high', 240]],
      notes: [...stabs, ...transposed(stabs, -12, 0.85)],
    },
    {
      name: 'clavinet',
      voice: 'clav',
      level: -26,
      pan: -0.45,
      room: 0.1,
      eq: [['high', 260]],
      notes: comp(chords, ['..5. .3.5 ..5. 3.5.', '..5. .3.5 .25. 3.52'], {
        bar,
        short: 0.5,
        hand: { around: 62, count: 3, low: 53, high: 74 },
      }),
    },
    {
      name: 'keys',
      voice: 'epiano',
      level: -27,
      pan: 0.4,
      room: 0.25,
      eq: [['high', 200]],
      notes: comp(chords, ['6--- ---- ..4- ----'], { bar, short: 0.95, hand: { around: 59, count: 4 } }),
    },
    {
      name: 'bass',
      voice: 'slapBass',
      level: -20.5,
      overtones: 0.7,
      room: 0.02,
      width: 0.3,
      eq: [
        ['bell', 800, 0.8, 4],
        ['high', 42],
      ],
      notes: bass(chords, ['1--. ..1. ..8. 5.7.', '1--. ..1. 8..5 ..>.'], { bar, step: 0.25, from: 33 }),
    },
    {
      name: 'drums',
      kit: 'electronic',
      level: -18.5,
      room: 0.12,
      feel: { loose: 0.003, late: 0.004 },
      notes: drums(bars('Wwww wwwf Pppp pppt Cccc cccf', { w: walk, p: push, c: crowd, f: fill, t: toms }, 7), { bar }),
    },
  ],
};
export default song;
