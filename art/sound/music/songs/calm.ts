// Quiet music for board games: a waltz in F major for vibraphone, clarinet, nylon guitar, upright bass and brushes.

import { arpeggio, bars, bass, comp, drums, line, transposed } from '../score.ts';
import type { Song } from '../song.ts';
import { progression } from '../theory.ts';

const bar = 3;
const A = 'Fmaj7 | Dm7 | Gm7 | C7 | Am7 | Dm7 | Gm7 | C7';
const A2 = 'Fmaj7 | Dm7 | Gm7 | C7 | Am7 | Bbmaj7 | C7 | F6';
const B = 'Bbmaj7 | Bbm6 | Am7 | D7 | Gm7 | Bbm6 | Fmaj7/C | C7';
const A3 = 'Fmaj7 | Dm7 | Gm7 | C7 | Am7 | D7 | Gm7 | C9sus4';
const chords = progression([A, A2, B, A3].join('|'), bar);

const one = `a4:1 c5:.5 e5:1.5 | d5:2 a4:1 | bb4:1 d5:.5 f5:1.5 | e5:2 g4:1 | g4:1 c5:.5 e5:1.5 | f5:1.5 e5:.5 d5:1 | d5:1 bb4:.5 a4 g4:1 | bb4:1.5 g4:.5 r:1`;
const two = `a4:1 c5:.5 e5:1.5 | d5:1 f5:.5 e5 d5:1 | bb4:1 d5:.5 f5:1.5 | g5:1.5 e5:.5 c5:1 | e5:1 g5:.5 e5 c5:1 | d5:1.5 f5:.5 a5:1 | g5:1 e5:.5 d5 bb4:1 | a4:2 r:1`;
const wide = `f5:2 a5:1 | g5:1.5 f5:.5 db5:1 | e5:2 g5:1 | f#5:1.5 a5:.5 f#5:1 | g5:1 f5:.5 d5 bb4:1 | db5:1.5 f5:.5 bb4:1 | a4:1 c5 e5 | e5:1 d5:.5 c5 r:1`;
const last = `a4:1 c5:.5 e5:1.5 | d5:2 a4:1 | bb4:1 d5:.5 f5:1.5 | e5:2 g5:1 | a5:1 g5:.5 e5 c5:1 | f#5:1 a5:.5 f#5 d5:1 | f5:1 d5:.5 bb4 g4:1 | c5:2 r:1`;

const waltz = { ride: '5 . 3 . 4 .', pedal: '. . 4 . . .', brush: '. . . . 3 .' };
const walk = { ride: '5 . 4 2 4 .', pedal: '. . 4 . . .', brush: '. . 3 . 3 .', kick: '3 . . . . .' };
const still = { shaker: '3 1 2 1 2 1', triangle: '2 . . . . .' };
const turn = { ride: '5 . 3 . . .', brush: '. . 3 3 4 3' };

const song: Song = {
  name: 'calm',
  seconds: 56,
  bars: 32,
  beats: bar,
  swing: 0.22,
  swingStep: 0.5,
  room: 'studio',
  arc: [
    [0, -1.5],
    [22, 0],
    [24, -0.5],
    [47, 0.5],
    [54, 1.2],
    [66, 0.8],
    [72, -0.3],
    [90, -1.2],
    [95.9, -1.6],
  ],
  tracks: [
    {
      name: 'vibes',
      tune: true,
      voice: 'vibes',
      level: -21,
      pan: -0.1,
      room: 0.3,
      feel: { loose: 0.009, top: 96 },
      notes: [...line(one), ...line(last, { at: 72 })],
    },
    {
      name: 'clarinet',
      tune: true,
      voice: 'clarinet',
      level: -22,
      pan: 0.12,
      room: 0.35,
      feel: { loose: 0.008, top: 92 },
      eq: [['highshelf', 4000, 0.7, -3]],
      notes: line(two, { at: 24 }),
    },
    {
      name: 'flute',
      tune: true,
      voice: 'flute',
      level: -22.5,
      pan: 0.05,
      room: 0.35,
      feel: { loose: 0.008, top: 92 },
      notes: [...line(wide, { at: 48 }), ...transposed(line(last, { at: 72 }), 0, 0.7)],
    },
    {
      name: 'guitar',
      voice: 'nylon',
      level: -24,
      pan: -0.3,
      room: 0.2,
      feel: { loose: 0.01, top: 88 },
      eq: [['high', 120]],
      notes: arpeggio(chords, ['1 3 2 4 3 2', '1 2 3 4 3 2', '1 3 4 3 2 3', '1 2 4 3 2 3'], {
        bar,
        step: 0.5,
        ring: 2.2,
        v: 0.62,
        hand: { around: 59, count: 4, low: 50 },
      }),
    },
    {
      name: 'piano',
      voice: 'piano',
      level: -29,
      pan: 0.35,
      room: 0.3,
      feel: { loose: 0.012, top: 70 },
      eq: [
        ['high', 200],
        ['low', 5000],
      ],
      notes: comp(chords, ['. . 5 - 4 -', '. . 5 - - .', '. . 5 - 4 -', '. 4 - . 4 -'], {
        bar,
        step: 0.5,
        short: 0.9,
        strum: 0.012,
        hand: { around: 62, count: 3 },
      }),
    },
    {
      name: 'strings',
      voice: 'strings',
      level: -31,
      room: 0.45,
      width: 1.2,
      feel: { top: 70 },
      eq: [
        ['high', 260],
        ['low', 4500],
      ],
      notes: comp(chords, ['5 - - - - -'], { bar, step: 0.5, hand: { around: 64, count: 3, high: 79 } }).filter(
        (x) => x.t >= 48,
      ),
    },
    {
      name: 'bass',
      voice: 'upright',
      level: -23,
      overtones: 1.6,
      room: 0.06,
      width: 0.3,
      feel: { loose: 0.008, top: 96 },
      eq: [['bell', 700, 0.8, 3]],
      notes: bass(chords, ['1 - - - 5 -', '1 - - - - >', '1 - - - 5 -', '1 - 5 - > -'], { bar, step: 0.5, from: 28 }),
    },
    {
      name: 'brushes',
      kit: 'brush',
      level: -29,
      room: 0.2,
      feel: { loose: 0.007, top: 90 },
      notes: drums(bars('ssss wwwt wwww kkkt kkkk kkkt wwww wwss', { s: still, w: waltz, k: walk, t: turn }), { bar }),
    },
  ],
};
export default song;
