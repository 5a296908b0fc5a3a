import { afterAll, beforeAll, expect, test } from 'vitest';
import { go } from '../../kits/event-sheet/cups/way.fixture.ts';
import { type Collection, openCollection } from '../../tools/bed/collection.ts';
import { missingHostNames } from '../../tools/bed/host-names.ts';
import way from './way.ts';

let games: Collection;
beforeAll(async () => {
  games = await openCollection(({ folder }) => folder === 'game272');
});
afterAll(() => games?.close());

test('a shoot-out can be played from the choice of the league to the group table', async () => {
  const game = await games.open('game272', { frame: 0.05 });
  await game.until(way.ready);
  await way.toPlay(game);
  expect(await missingHostNames(game, 'game272')).toEqual([]);
  await way.play(game);
  await way.play(game);
  expect(await game.read('shotResultsArray.at(0) && shotResultsArray.at(1)')).toBeGreaterThan(0);
  // If one team can't catch up any more, the next kick ends the match.
  await game.read('void (tempResultPlayer = 9)');
  await way.play(game);
  await game.until('LayoutName === "interAd"', 60);
  const mine = await game.read<number>('tempResultPlayer');
  await go(game, [1, 'beforeMatchGroups']);
  expect(await game.read('[COMPETITION_ROUND, ourGoals, localStorage.history.split(",")[0]]')).toEqual([1, mine, '1']);
  expect(game.faults).toEqual([]);
  await game.close();
}, 120_000);
