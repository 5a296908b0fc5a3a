import { expect, test } from 'vitest';
import { SteadyFinger } from './SteadyFinger.ts';

test.each([
  [
    'a finger that stood still lets go where it stood',
    [
      [0, 0],
      [10, 300],
      [150, 300],
      [290, 300],
      [296, 306],
    ],
    300,
  ],
  [
    'one that swipes lets go where it is',
    [
      [0, 0],
      [16, 60],
      [32, 120],
      [48, 180],
    ],
    180,
  ],
  [
    'one that came late to its place keeps the place',
    [
      [0, 0],
      [250, 290],
      [260, 300],
    ],
    300,
  ],
])('%s', (_, moves, expected) => {
  const finger = new SteadyFinger();
  for (const [time, y] of moves) finger.moveTo({ x: 0, y: y! }, time!);
  expect(finger.lift(moves.at(-1)![0]! + 4)?.y).toBe(expected);
});
