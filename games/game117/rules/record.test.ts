import { expect, test } from 'vitest';
import { testStore } from '../../../tools/bed/fakes.ts';
import { BikeRecord } from './record.ts';

test.each([
  ['the first one', [], 0],
  ['the best, whatever lies between', [3], 3],
  ['the last of all', [2, 8], 8],
])('a new game offers %s of the bikes that are owned', (_, bought, latest) => {
  const record = new BikeRecord('record', testStore({}));
  for (const bike of bought) record.addBike(bike);
  expect(record.getLatestBike()).toBe(latest);
});
