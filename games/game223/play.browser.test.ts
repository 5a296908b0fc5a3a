import { afterAll, beforeAll, expect, test } from 'vitest';
import { tapArea } from '../../kits/canvas-studio/areas.fixture.ts';
import { startDriver } from '../../kits/canvas-studio/race/page-driver.fixture.ts';
import { type Collection, openCollection } from '../../tools/bed/collection.ts';
import way from './way.ts';

let collection: Collection;
beforeAll(async () => {
  collection = await openCollection((game) => game.folder === 'game223');
});
afterAll(() => collection?.close());

test('a new player wins the first race by clean shifting, buys a part, and finds it there tomorrow', async () => {
  const game = await collection.open('game223', { width: 844, height: 390, query: 'ads=none', frame: 0.05 });
  await way.toPlay(game);
  await startDriver(game);
  await game.until('gameState === "raceComplete"', 120);
  const { userFinishTime, enemyFinishTime } = await game.read<Record<string, number>>('oRaceProgress');
  expect(userFinishTime).toBeLessThan(enemyFinishTime!);
  for (const area of ['gotoMapFromComplete', 'gotoUpgradeFromRaceSelect', 'upgradeBuy']) await tapArea(game, area);
  await game.until('aUserGarageData[0].engineUpgrade === 1');

  await game.page.reload();
  await game.until('window.gameState === "start"');
  expect(await game.read('[oUserCareerData.careerRace, aUserGarageData[0].engineUpgrade]')).toEqual([2, 1]);
  expect(game.faults).toEqual([]);
  await game.close();
});
