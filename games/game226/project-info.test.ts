import { expect, test } from 'vitest';
import { testStore } from '../../tools/bed/fakes.ts';
import { catchUp, newProjectInfo } from './project-info.ts';

test.each([
  { own: [300, 4000, 5], other: [500, 3000, 7], kept: [500, 3000, 7] },
  { own: [300, 4000, 5], other: [200, 0, 4], kept: [300, 4000, 5] },
  { own: [0, 0, 0], other: [200, 3000, 1], kept: [200, 3000, 1] },
])('records $own here and $other in another window: the better ones are kept', ({ own, other, kept }) => {
  const named = ([bestScore, bestTime, numGames]: number[]) => ({ bestScore, bestTime, numGames });
  const info = Object.assign(newProjectInfo(), named(own));
  const texts = Object.entries(named(other)).map(([name, value]) => [name, String(value)]);
  catchUp(info, testStore(Object.fromEntries(texts)));
  expect(info).toMatchObject(named(kept));
});
