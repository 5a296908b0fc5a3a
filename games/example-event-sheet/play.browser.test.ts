import { basename } from 'node:path';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type Collection, openCollection } from '../../tools/bed/collection.ts';
import way, { tapAt } from './way.ts';

const folder = basename(import.meta.dirname);
let games: Collection;
beforeAll(async () => {
  games = await openCollection((game) => game.folder === folder);
});
afterAll(() => games?.close());

test('a kick is counted and stored, and the restart button resets the number', async () => {
  const game = await games.open(folder, { stored: { exampleKicks: '6' } });
  await game.until(way.ready);
  await way.toPlay(game);
  await game.until('kicks === 7');
  expect(await game.read('localStorage.exampleKicks')).toBe('7');
  await tapAt(game, 720, 380);
  await game.until('kicks === 0');
  expect(game.faults).toEqual([]);
  await game.close();
});
