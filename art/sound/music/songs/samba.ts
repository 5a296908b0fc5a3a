// Music for a football ground: a samba in A minor for brass, flute, ukulele, agogo and many drums.
import { bars, bass, comp, drums, line, transposed } from '../score.ts';
import type { Song } from '../song.ts';
import { progression } from '../theory.ts';

const bar = 4;
const A = 'Am7 | Dm7 | G7 | C6 | F6 | Bm7b5 | E7 | Am';
const B = 'C | G/B | Am7 | Em7 | F6 | C/E | Dm7 | E7';
const chords = progression([A, A, B].join('|'), bar);

const one = `r:.5 e5:.25 e5 a5:.75 c6:.25 b5:.5 a5 e5:1 | r:.5 d5:.25 d5 f5:.75 a5:.25 g5:.5 f5 d5:1 | r:.5 d5:.25 d5 g5:.75 b5:.25 a5:.5 g5 d5:1
  | e5:.75 g5:.25 e5:.5 c5 e5:1 r | r:.5 c5:.25 c5 f5:.75 a5:.25 g5:.5 f5 c5:1 | r:.5 d5:.25 d5 f5:.75 a5:.25 f5:.5 d5 b4:1
  | e5:.75 g#5:.25 b5:.5 d6 b5:1 g#5 | a5:1 e5:.5 c5 a4:1 r`;
const two = `r:.5 a5:.25 a5 c6:.75 e6:.25 d6:.5 c6 a5:1 | r:.5 a5:.25 a5 d6:.75 f6:.25 e6:.5 d6 a5:1 | r:.5 g5:.25 g5 b5:.75 d6:.25 c6:.5 b5 g5:1
  | c6:.75 e6:.25 c6:.5 g5 c6:1 r | r:.5 a5:.25 a5 c6:.75 f6:.25 e6:.5 c6 a5:1 | d6:.75 b5:.25 f5:.5 a5 d6:1 b5
  | e6:.75 d6:.25 b5:.5 g#5 b5:1 d6 | c6:1 b5:.5 a5:1 r:1.5`;
const wide = `g5:2 e5:1 g5 | d5:2 g5:1 b5 | c6:2 a5:1 e5 | g5:3 r:1 | a5:2 f5:1 a5 | g5:2 e5:1 g5 | f5:1 a5 d6 f6 | e6:2 d6:1 b5`;

// Three short notes answer the tune, like calls from the spectators.
const calls = [3, 11, 15, 19].flatMap((at) => line(">e5':.5 >e5' >g5':.5", { at: at * bar + 2.5 }));

const street = {
  kick: '7..57..57..57..5',
  floor: '....9.......9...',
  snare: '3223322332233223',
  shaker: '5243524352435243',
  agogo: '..5.5..5.5..5.5.',
};
const parade = {
  ...street,
  snare: '5224522452245224',
  clap: '....7.......7...',
  tamb: '4.3.4.3.4.3.4.3.',
};
const far = {
  floor: '8.......9.......',
  rim: '4..4..4...4..4..',
  shaker: '4232423242324232',
  conga: '..5..45...5..45.',
};
const roll = { kick: '7...7...7...7...', snare: '4455556666778899', floor: '....9.......9...' };

const song: Song = {
  name: 'samba',
  seconds: 57.6,
  bars: 24,
  beats: bar,
  swing: 0.12,
  swingStep: 0.25,
  room: 'studio',
  arc: [
    [0, -1.2],
    [31, -0.6],
    [32, 0],
    [62, 0.4],
    [64, -1.4],
    [84, 0],
    [94, 0.8],
    [95.9, -0.6],
  ],
  tracks: [
    {
      name: 'flute',
      tune: true,
      voice: 'flute',
      level: -20.5,
      pan: -0.1,
      room: 0.28,
      notes: [...line(one), ...transposed(line(two, { at: 32 }), 0, 0.8)],
    },
    {
      name: 'brass',
      tune: true,
      voice: 'brass',
      level: -19.5,
      pan: 0.08,
      room: 0.28,
      eq: [
        ['high', 220],
        ['highshelf', 5000, 0.7, -3],
      ],
      notes: [...transposed(line(one), -12, 0.75), ...line(two, { at: 32 }), ...line(wide, { at: 64 })],
    },
    {
      name: 'trombone',
      voice: 'trombone',
      level: -26,
      pan: 0.3,
      room: 0.3,
      notes: transposed(line(wide, { at: 64 }), -12, 0.8),
    },
    {
      name: 'calls',
      voice: 'trumpet',
      level: -25,
      pan: 0.3,
      room: 0.35,
      eq: [['high', 260]],
      notes: calls,
    },
    {
      name: 'ukulele',
      voice: 'ukulele',
      level: -25,
      pan: -0.45,
      room: 0.12,
      eq: [['high', 300]],
      notes: comp(chords, ['5.35.53.5.35.53.', '5.35.53..35.53.5'], {
        bar,
        short: 0.7,
        strum: 0.01,
        hand: { around: 66, count: 4, low: 57, high: 79 },
      }),
    },
    {
      name: 'nylon',
      voice: 'nylon',
      level: -28,
      pan: 0.4,
      room: 0.15,
      eq: [['high', 180]],
      notes: comp(chords, ['5..4..5...4..5..', '5..4..5...4..4.4'], {
        bar,
        short: 1.6,
        hand: { around: 59, count: 3, low: 50, high: 70 },
      }),
    },
    {
      name: 'bass',
      voice: 'bass',
      level: -21.5,
      overtones: 0.9,
      room: 0.02,
      width: 0.3,
      eq: [
        ['bell', 800, 0.8, 4],
        ['high', 42],
      ],
      notes: bass(chords, ['1--15--51--15-->', '1--18--51--15-->'], { bar, step: 0.25, from: 28 }),
    },
    {
      name: 'drums',
      kit: 'standard',
      level: -20,
      room: 0.12,
      feel: { loose: 0.004 },
      notes: drums(bars('Ssss sssr Pppp pppr Ffff fffr', { s: street, p: parade, f: far, r: roll }, 7), { bar }),
    },
  ],
};
export default song;
