import { afterAll, beforeAll, expect, test } from 'vitest';
import { type Collection, openCollection } from '../../tools/bed/collection.ts';
import { missingHostNames } from '../../tools/bed/host-names.ts';
import way from './way.ts';

let games: Collection;
beforeAll(async () => {
  games = await openCollection(({ folder }) => folder === 'game264');
});
afterAll(() => games?.close());

test('a match can be played with keys, from the menu to the group table', async () => {
  const game = await games.open('game264', { frame: 1 / 20 });
  await game.until(way.ready);
  await game.read('pointsToWin = 4');
  await way.toPlay(game);
  expect(await missingHostNames(game, 'game264')).toEqual([]);
  const ahead = (await game.read('wePlayHome === "yes"')) ? 'ArrowRight' : 'ArrowLeft';
  const { keyboard } = game.page;
  // Keep running, and throw in each jump. Sooner or later the balls fall in.
  await keyboard.down(ahead);
  while ((await game.read('COMPETITION_ROUND')) === 0) {
    await keyboard.down('ArrowUp');
    await game.wait(0.35);
    await keyboard.press('Space');
    await keyboard.up('ArrowUp');
    await game.wait(1.2);
  }
  await keyboard.up(ahead);
  const [mine, theirs] = await game.read<[number, number]>('[tempResultPlayer, tempResultCPU]');
  expect(Math.max(mine, theirs)).toBe(4);
  expect(await game.read('localStorage.history.split(",")[0]')).toBe('1');
  await game.until('menubutton.some((one) => one.buttonId === 2)', 60);
  await game.read('menubutton.find((one) => one.buttonId === 2).tapped()');
  await game.until('LayoutName === "beforeMatchGroups"', 60);
  expect(game.faults).toEqual([]);
  await game.close();
}, 120_000);
