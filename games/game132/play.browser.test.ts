import { afterAll, beforeAll, expect, test } from 'vitest';
import { tapArea } from '../../kits/canvas-studio/areas.fixture.ts';
import { type Collection, openCollection } from '../../tools/bed/collection.ts';
import { missingHostNames } from '../../tools/bed/host-names.ts';
import { startHand } from './way.ts';

let collection: Collection;
beforeAll(async () => {
  collection = await openCollection((game) => game.folder === 'game132');
});
afterAll(() => collection?.close());

test('on an upright phone a new player plays a match, and its result survives a reload', async () => {
  const game = await collection.open('game132', { width: 390, height: 844, query: 'ads=none' });
  for (const area of ['playFromStart', 'countryChoice', 'playFromMap', 'playFromGameIntro', 'tickFromTut'])
    await tapArea(game, area);
  await game.until('gameState === "game" && !firstRun');
  expect(await missingHostNames(game, 'game132')).toEqual([]);

  // A match ends at 99 points, so the next point decides it.
  await game.read('Object.assign(oGameData, { userScore: 98, enemyScore: 98 })');
  await startHand(game);
  await game.until('gameState === "gameComplete"', 60);
  const { userScore, enemyScore, gameId } = await game.read<Record<string, number>>('oGameData');
  expect([userScore, enemyScore].sort()).toEqual([98, 99]);
  expect(gameId).toBe(userScore! > enemyScore! ? 1 : 0);
  await tapArea(game, 'backFromGameComplete');
  await game.until('gameState === "start"');

  await game.page.reload();
  await game.until('gameState === "start"');
  expect(await game.read('[firstRun, oGameData.userId, oGameData.gameId]')).toEqual([false, 53, gameId]);
  expect(game.faults).toEqual([]);
  await game.close();
});
