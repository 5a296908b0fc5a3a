import { afterAll, beforeAll, expect, test } from 'vitest';
import { tapArea } from '../../kits/canvas-studio/areas.fixture.ts';
import { type Collection, openCollection } from '../../tools/bed/collection.ts';
import { missingHostNames } from '../../tools/bed/host-names.ts';
import { closeTutorial, startDriver } from './way.ts';

let collection: Collection;
beforeAll(async () => {
  collection = await openCollection((game) => game.folder === 'game112');
});
afterAll(() => collection?.close());

test('a new player learns to steer and drives a whole race, and the prize is still there after a reload', async () => {
  const game = await collection.open('game112', { query: 'ads=none', frame: 1 / 30 });
  await tapArea(game, 'playFromStart');
  await game.until('gameState === "game"');
  await closeTutorial(game);
  await startDriver(game);
  await game.until('raceStartState === 2');
  expect(await missingHostNames(game, 'game112')).toEqual([]);
  await game.until('gameState === "raceComplete"', 120);
  const [place, prize] = await game.read<[number, number]>('[raceEndPosition, curWinnings]');
  expect(prize).toBe(Math.round(1000 / (place + 1)));
  await tapArea(game, 'backFromRaceComplete');
  await game.until('gameState === "start"');

  await game.page.reload();
  await game.until('window.gameState === "start"', 30);
  expect(await game.read('[curCash, aLevelResultData[0][0], firstRun]')).toEqual([prize, place + 1, false]);
  expect(game.faults).toEqual([]);
  await game.close();
});
