import { afterAll, beforeAll, expect, test } from 'vitest';
import { go } from '../../kits/event-sheet/cups/way.fixture.ts';
import { type Collection, openCollection } from '../../tools/bed/collection.ts';
import way from './way.ts';

let games: Collection;
beforeAll(async () => {
  games = await openCollection(({ folder }) => folder === 'game272');
});
afterAll(() => games?.close());

test('from the league through a shoot-out to the group table', async () => {
  const game = await games.open('game272', { frame: 0.05 });
  await game.until(way.ready);
  await way.toPlay(game);
  while (await game.read('LayoutName === "ballFlight3"')) await way.play(game);
  const [mine, theirs] = await game.read<[number, number]>('[tempResultPlayer, tempResultCPU]');
  expect(mine).not.toBe(theirs);
  await go(game, [1, 'beforeMatchGroups']);
  expect(await game.read('[COMPETITION_ROUND, ourGoals, localStorage.history.split(",")[0]]')).toEqual([1, mine, '1']);
  expect(game.faults).toEqual([]);
  await game.close();
}, 120_000);
