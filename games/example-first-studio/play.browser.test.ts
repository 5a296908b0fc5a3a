import { basename } from 'node:path';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type Collection, openCollection } from '../../tools/bed/collection.ts';
import way from './way.ts';

const folder = basename(import.meta.dirname);
let games: Collection;
beforeAll(async () => {
  games = await openCollection((game) => game.folder === folder);
});
afterAll(() => games?.close());

test('a press on the button gives a coin, and the number of coins is stored', async () => {
  const game = await games.open(folder);
  await game.until(way.ready);
  await way.toPlay(game);
  await game.until('coins === 1');
  expect(await game.read('Object.values(localStorage).join()')).toContain('oy5:coinsi1g');
  expect(game.faults).toEqual([]);
  await game.close();
});
