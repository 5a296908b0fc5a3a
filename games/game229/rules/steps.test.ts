import { expect, test } from 'vitest';
import { Steps } from './steps.ts';

test.each([
  ['a display of the same rate takes one step a frame', [1 / 60, 1 / 60], [1, 1], 0],
  ['a faster one waits between two steps', [1 / 240, 1 / 240, 1 / 240], [0, 0, 0], 0.75],
  ['a slower one catches up', [1 / 40, 1 / 40], [1, 2], 0],
  ['a long gap is dropped', [3], [15], 0],
])('%s', (_, frames, taken, between) => {
  const steps = new Steps();
  const each = frames.map((seconds) => {
    let count = 0;
    steps.advance(seconds, () => count++);
    return count;
  });
  expect(each).toEqual(taken);
  expect(steps.between).toBeCloseTo(between, 5);
});
