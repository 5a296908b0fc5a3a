import { afterAll, beforeAll, expect, test } from 'vitest';
import { type Collection, openCollection } from '../../tools/bed/collection.ts';
import manifest from './manifest.ts';
import way, { tapAt } from './way.ts';

let games: Collection;
beforeAll(async () => {
  games = await openCollection(({ folder }) => folder === manifest.folder);
});
afterAll(() => games?.close());

test('a kick is counted and stored, and the restart button resets the number', async () => {
  const game = await games.open(manifest.folder, { stored: { exampleKicks: '6' } });
  await game.until(way.ready);
  await way.toPlay(game);
  await game.until('kicks === 7');
  expect(await game.read('localStorage.exampleKicks')).toBe('7');
  await tapAt(game, 720, 380);
  await game.until('kicks === 0');
  expect(game.faults).toEqual([]);
  await game.close();
});
