import { expect, test } from 'vitest';
import { theirFlight } from './opponent.ts';

test.each([
  [0, 40, 0.8],
  [0, 70, 0.71],
  [4, 40, 0.58],
  [6, 60, 0.41],
  [9, 60, 0.3],
])('in match %i a shot of power %i flies for %f s', (match, power, seconds) => {
  expect(theirFlight(match, power)).toBeCloseTo(seconds, 5);
});
