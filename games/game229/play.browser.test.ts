import { afterAll, beforeAll, expect, test } from 'vitest';
import { tapArea } from '../../kits/canvas-studio/areas.fixture.ts';
import { type Collection, openCollection } from '../../tools/bed/collection.ts';
import { missingHostNames } from '../../tools/bed/host-names.ts';

let collection: Collection;
beforeAll(async () => {
  collection = await openCollection((game) => game.folder === 'game229');
});
afterAll(() => collection?.close());

test('on an upright phone a new player wins the first level, and it is still won after a reload', async () => {
  const game = await collection.open('game229', { width: 390, height: 844, frame: 1 / 20 });
  await game.until('window.gameState === "start"');
  await tapArea(game, 'playFromStart0');
  await game.until('gameState === "map"');
  // Position of the first level on the map.
  const [x, y] = await game.read<[number, number]>(
    '[(aLevelData[0].mapX - mapPosX) / canvasScale, (aLevelData[0].mapY - mapPosY) / canvasScale]',
  );
  await game.tap(x, y);
  for (const area of ['nextFromPreview', 'tutDone']) await tapArea(game, area);
  expect(await missingHostNames(game, 'game229')).toEqual([]);

  // A player who only presses and releases hits the target near its middle.
  for (let arrow = 0; arrow < 5 && (await game.read('gameState === "game"')); arrow++) {
    await game.page.mouse.move(195, 500);
    await game.page.mouse.down();
    await game.wait(1.2);
    await game.page.mouse.up();
    await game.until('gameState !== "arrowFire" && !(gameState === "game" && !bow.isAiming)');
  }
  expect(await game.read('[gameState, levelScore >= 6]')).toEqual(['levelSuccess', true]);
  await tapArea(game, 'nextFromLevelSuccess');
  await game.until('gameState === "levelPreview" && levelNum === 1');

  await game.page.reload();
  await game.until('window.gameState === "start"');
  expect(await game.read('[firstRun, saveDataHandler.getLastUnlockedLevel()]')).toEqual([false, 1]);
  expect(game.faults).toEqual([]);
  await game.close();
});
