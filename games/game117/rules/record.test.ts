import { expect, test } from 'vitest';
import { testStore } from '../../../tools/bed/fakes.ts';
import { BikeRecord } from './record.ts';

test.each([
  ['the first one', [], 0],
  ['the best, whatever lies between', [3], 3],
  ['the last of all', [2, 8], 8],
])('which bike is selected at the start: %s', (_, bought, latest) => {
  const record = new BikeRecord('record', testStore({}));
  for (const bike of bought) record.addBike(bike);
  expect(record.getLatestBike()).toBe(latest);
});
