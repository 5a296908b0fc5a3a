import { expect, test } from 'vitest';
import { Steps } from './steps.ts';

test.each([
  ['a 60 Hz display takes one step in each frame', [1 / 60, 1 / 60], [1, 1], 0],
  ['a 240 Hz display takes no step in most frames', [1 / 240, 1 / 240, 1 / 240], [0, 0, 0], 0.75],
  ['a 40 Hz display takes two steps in some frames', [1 / 40, 1 / 40], [1, 2], 0],
  ['after a delay of 3 seconds, only 0.25 seconds are caught up', [3], [15], 0],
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
