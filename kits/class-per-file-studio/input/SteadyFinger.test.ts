import { expect, test } from 'vitest';
import { SteadyFinger } from './SteadyFinger.ts';

test.each([
  [
    'a finger that rests and then rolls a little is released where it rested',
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
    'a finger that swipes is released at its last place',
    [
      [0, 0],
      [16, 60],
      [32, 120],
      [48, 180],
    ],
    180,
  ],
  [
    'a finger that has only just reached its place is released there',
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
