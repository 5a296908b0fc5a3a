import { afterAll, beforeAll, expect, test } from 'vitest';
import { type Collection, openCollection } from '../../../tools/bed/collection.ts';
import { missingHostNames } from '../../../tools/bed/host-names.ts';
import type { Way } from '../../../tools/bed/way.ts';
import { tapArea } from '../areas.fixture.ts';
import { startDriver } from './page-driver.fixture.ts';

/** Tests the first race of a game in a browser. `toUpgrade`: the areas to tap from the result to the first upgrade. */
export function testFirstRace(folder: string, way: Way, toUpgrade: readonly string[]): void {
  let collection: Collection;
  beforeAll(async () => {
    collection = await openCollection((game) => game.folder === folder);
  });
  afterAll(() => collection?.close());

  test('a new player wins with good gear changes, buys an upgrade, and still has it after a reload', async () => {
    const game = await collection.open(folder, { width: 844, height: 390, query: 'ads=none', frame: 0.05 });
    await way.toPlay(game);
    expect(await missingHostNames(game, folder)).toEqual([]);
    await startDriver(game);
    await game.until('gameState === "raceComplete"', 120);
    const { userFinishTime, enemyFinishTime } = await game.read<Record<string, number>>('oRaceProgress');
    expect(userFinishTime).toBeLessThan(enemyFinishTime!);
    for (const area of toUpgrade) await tapArea(game, area);
    await game.until('aUserGarageData[0].engineUpgrade === 1');

    await game.page.reload();
    await game.until('window.gameState === "start"');
    expect(await game.read('[oUserCareerData.careerRace, aUserGarageData[0].engineUpgrade]')).toEqual([2, 1]);
    expect(game.faults).toEqual([]);
    await game.close();
  });
}
