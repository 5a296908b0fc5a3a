import { basename } from 'node:path';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { tapArea } from '../../kits/canvas-studio/areas.fixture.ts';
import { type Collection, openCollection } from '../../tools/bed/collection.ts';
import way from './way.ts';

const folder = basename(import.meta.dirname);
let games: Collection;
beforeAll(async () => {
  games = await openCollection((game) => game.folder === folder);
});
afterAll(() => games?.close());

test('a hit is counted and stored, and the restart button resets the number', async () => {
  const game = await games.open(folder, { stored: { exampleHits: '6' } });
  await game.until(way.ready);
  await way.toPlay(game);
  expect(await game.read('localStorage.exampleHits')).toBe('7');
  await tapArea(game, 'again');
  expect(await game.read('localStorage.exampleHits')).toBe('0');
  expect(game.faults).toEqual([]);
  await game.close();
});
