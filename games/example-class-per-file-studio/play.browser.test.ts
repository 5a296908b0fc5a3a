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

test('a hit is counted and stored, and the button in the corner resets the number', async () => {
  const game = await games.open(folder, { stored: { example_hits: '6' } });
  await game.until(way.ready);
  await way.toPlay(game);
  expect(await game.read('getItem("example_hits")')).toBe('7');
  await game.tap(810, 35);
  expect(await game.read('getItem("example_hits")')).toBe('0');
  expect(game.faults).toEqual([]);
  await game.close();
});
