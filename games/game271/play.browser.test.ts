import { afterAll, beforeAll, expect, test } from 'vitest';
import { kick } from '../../kits/event-sheet/cups/way.fixture.ts';
import { type Collection, openCollection } from '../../tools/bed/collection.ts';
import { missingHostNames } from '../../tools/bed/host-names.ts';
import way from './way.ts';

let games: Collection;
beforeAll(async () => {
  games = await openCollection(({ folder }) => folder === 'game271');
});
afterAll(() => games?.close());

test('a shoot-out can be played from the choice of the league to the group table', async () => {
  const game = await games.open('game271', { frame: 1 / 20 });
  await game.until(way.ready);
  await way.toPlay(game);
  expect(await missingHostNames(game, 'game271')).toEqual([]);
  while ((await game.read('LayoutName === "ballFlight3" && COMPETITION_ROUND')) === 0) await kick(game);
  await game.until('LayoutName === "beforeMatchGroups"');
  const [mine, theirs] = await game.read<[number, number]>('[tempResultPlayer, tempResultCPU]');
  expect(mine).not.toBe(theirs);
  expect(await game.read('[COMPETITION_ROUND, localStorage.history.split(",")[0]]')).toEqual([1, '1']);
  expect(game.faults).toEqual([]);
  await game.close();
}, 120_000);
