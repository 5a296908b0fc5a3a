// Music for a billiard hall late at night: a relaxed swing in C for jazz guitar, vibraphone, organ, walking bass and
// brushes.
import { bars, bass, comp, drums, line, transposed } from '../score.ts';
import type { Song } from '../song.ts';
import { progression } from '../theory.ts';

const bar = 4;
const A = 'C6 | Am7 | Dm7 | G7 | Em7 | A7 | Dm7 | G7';
const A2 = 'C6 | Am7 | Dm7 | G7 | Em7 A7 | Dm7 G7 | C6 | C6';
const B = 'F6 | Fm6 | Em7 | A7 | Dm7 | D7 | G9sus4 | G7';
const chords = progression([A, A2, B].join('|'), bar);

const one = `e5:1 g5:.5 e5:1 d5:.5 c5:1 | a4:.5 c5 e5:1.5 r | f5:1 a5:.5 f5:1 e5:.5 d5:1 | b4:.5 d5 f5:1.5 r
  | g5:1 b5:.5 g5:1 e5:.5 d5:1 | c#5:.5 e5 g5:1.5 r | f5:.5 e5 d5 a4 c5:1 d5 | b4:1 d5:.5 g4:1.5 r:1`;
const two = `e5:1 g5:.5 c6:1 a5:.5 g5:1 | a5:.5 g5 e5:1.5 r | f5:1 a5:.5 d6:1 c6:.5 a5:1 | b5:.5 a5 f5:1.5 r
  | g5:.5 e5 b4 d5 c#5 e5 g5:1 | f5:.5 d5 a4 c5 b4 d5 f5:1 | e5:1 c5:.5 a4:1 g4:.5 c5:1 | c5:2 r`;
const wide = `a5:2 c6:1 a5 | ab5:2 f5:1 d5 | g5:2 b5:1 g5 | e5:1.5 g5:.5 c#6:1 r | d6:1.5 c6:.5 a5:1 f5 | f#5:1.5 a5:.5 c6:1 a5
  | c6:1 a5 f5 d5 | f5:.5 d5 b4 g4 b4:1 r`;

const brushes = { ride: '6..4.36..4.3', pedal: '...5.....5..', brush: '3..4..3..4..' };
const rides = { ride: '7..5.37..5.3', pedal: '...6.....6..', kick: '4.....3.....', rim: '.........4..' };
const turn = { ride: '6..4.36.....', pedal: '...5........', brush: '3..4..4.45.6' };

const song: Song = {
  name: 'lounge',
  seconds: 56,
  bars: 24,
  beats: bar,
  swing: 0.3,
  swingStep: 0.5,
  room: 'studio',
  arc: [
    [0, -1.5],
    [31, -0.8],
    [32, 0],
    [62, 0.4],
    [64, -0.5],
    [88, 0.8],
    [95.9, -1.2],
  ],
  tracks: [
    {
      name: 'guitar',
      tune: true,
      voice: 'jazzGuitar',
      level: -21,
      pan: -0.1,
      room: 0.22,
      feel: { loose: 0.009, late: 0.008, top: 100 },
      eq: [
        ['high', 160],
        ['bell', 2200, 0.9, 3],
      ],
      notes: [...line(one), ...line(two, { at: 32 })],
    },
    {
      name: 'vibes',
      tune: true,
      voice: 'vibes',
      level: -21.5,
      pan: 0.15,
      room: 0.32,
      feel: { loose: 0.008, top: 98 },
      notes: [...transposed(line(two, { at: 32 }), 0, 0.55), ...line(wide, { at: 64 })],
    },
    {
      name: 'sax',
      voice: 'tenorSax',
      level: -26,
      pan: 0.25,
      room: 0.3,
      feel: { loose: 0.01, late: 0.01, top: 84 },
      notes: transposed(line(wide, { at: 64 }), -12, 0.8),
    },
    {
      name: 'organ',
      voice: 'organ',
      level: -27.5,
      pan: 0.35,
      room: 0.25,
      eq: [
        ['high', 260],
        ['low', 4200],
      ],
      feel: { loose: 0.006, top: 80 },
      notes: comp(chords, ['...5 -... .4-. ....', '.5-- .... ...4 -...'], {
        bar,
        step: 0.25,
        short: 0.85,
        hand: { around: 62, count: 3, low: 53, high: 74 },
      }),
    },
    {
      name: 'bass',
      voice: 'upright',
      level: -21.5,
      overtones: 2.2,
      room: 0.05,
      width: 0.3,
      feel: { loose: 0.006, top: 100 },
      eq: [['bell', 700, 0.8, 3]],
      notes: bass(chords, ['1 3 5 >', '1 5 8 >', '1 5 3 >', '8 5 3 >'], { bar, step: 1, from: 28 }),
    },
    {
      name: 'brushes',
      kit: 'brush',
      level: -25,
      room: 0.18,
      feel: { loose: 0.006, top: 92 },
      notes: drums(bars('bbbb bbbt rrrr rrrt rrrr rrrt', { b: brushes, r: rides, t: turn }), { bar }),
    },
  ],
};
export default song;
