import { expect, test } from 'vitest';
import { testStore } from '../../../tools/bed/fakes.ts';
import { BikeRecord } from './record.ts';

test.each([
  ['no bike bought', [], 0],
  ['one bike bought', [3], 3],
  ['two bikes bought', [2, 8], 8],
])('the game starts with the best bike that the player owns: %s', (_, bought, latest) => {
  const record = new BikeRecord('record', testStore({}));
  for (const bike of bought) record.addBike(bike);
  expect(record.getLatestBike()).toBe(latest);
});
