import { afterAll, beforeAll, expect, test } from 'vitest';
import { tapArea } from '../../kits/canvas-studio/areas.fixture.ts';
import { type Collection, openCollection } from '../../tools/bed/collection.ts';
import { missingHostNames } from '../../tools/bed/host-names.ts';
import { startRider } from './way.ts';

let collection: Collection;
beforeAll(async () => {
  collection = await openCollection((game) => game.folder === 'game117');
});
afterAll(() => collection?.close());

test('a new player wins the first level on the map, and the next level is still open after a reload', async () => {
  const game = await collection.open('game117', { width: 844, height: 390, query: 'ads=none', frame: 0.1 });
  await tapArea(game, 'playFromStart');
  await game.until('gameState === "map"');
  await game.wait(1);
  const [x, y] = await game.read<[number, number]>(`(() => {
    const { x, y } = aLevelData[0];
    const { mapPosRealX, mapPosRealY, mapScale } = panel;
    return [((x - mapPosRealX) * mapScale) / canvasScale, ((y - 60 - mapPosRealY) * mapScale) / canvasScale];
  })()`);
  await game.tap(x, y);
  await tapArea(game, 'playFromTut');
  await game.until('gameState === "game"');
  expect(await missingHostNames(game, 'game117')).toEqual([]);
  await startRider(game);
  await game.until('gameState === "levelComplete"', 90);
  const { score, coins } = await game.read<Record<string, number>>('({ score: totalScore, coins: totalCoins })');
  expect(score).toBeGreaterThan(0);
  await tapArea(game, 'playFromLevelComplete');
  await game.until('gameState === "map"');

  await game.page.reload();
  await game.until('window.gameState === "start"', 30);
  expect(await game.read('[firstRun, totalScore, totalCoins, saveDataHandler.getLastUnlockedLevel()]')).toEqual([
    false,
    score,
    coins,
    1,
  ]);
  expect(game.faults).toEqual([]);
  await game.close();
});
