import { afterAll, beforeAll, expect, test } from 'vitest';
import { go } from '../../kits/event-sheet/cups/way.fixture.ts';
import { type Collection, openCollection } from '../../tools/bed/collection.ts';
import { missingHostNames } from '../../tools/bed/host-names.ts';
import way, { keep } from './way.ts';

let games: Collection;
beforeAll(async () => {
  games = await openCollection(({ folder }) => folder === 'game266');
});
afterAll(() => games?.close());

test('a match can be played from the menu to the group table', async () => {
  const game = await games.open('game266', { frame: 1 / 20 });
  await game.until(way.ready);
  await way.toPlay(game);
  expect(await missingHostNames(game, 'game266')).toEqual([]);
  while ((await game.read('COMPETITION_ROUND')) === 0) await keep(game);
  const [mine, theirs, saves, points] = await game.read<number[]>(
    '[tempResultPlayer, tempResultCPU, savesMade, totalPointsInTheCup]',
  );
  expect(mine).toBeGreaterThan(theirs!);
  expect(points).toBe(mine! + saves!);
  await go(game, [2, 'beforeMatchGroups']);
  expect(await game.read('localStorage.history')).toBe('1,0,0,0,0,0,0,0,0,0,0,0,0,0');
  expect(game.faults).toEqual([]);
  await game.close();
}, 120_000);
