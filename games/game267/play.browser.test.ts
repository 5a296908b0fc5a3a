import { afterAll, beforeAll, expect, test } from 'vitest';
import { type Collection, openCollection } from '../../tools/bed/collection.ts';
import { missingHostNames } from '../../tools/bed/host-names.ts';
import way, { shoot, tapButton } from './way.ts';

let games: Collection;
beforeAll(async () => {
  games = await openCollection(({ folder }) => folder === 'game267');
});
afterAll(() => games?.close());

/** Where the next shot should go: at a monster that is near, otherwise at the goal. */
const TARGET = `(() => {
  const near = enemies.filter(({ health, y }) => health > 0 && y > 300).sort((a, b) => b.y - a.y)[0];
  return near ? { x: near.x + 1.3 * near.vx, y: near.y + 1.3 * near.vy } : { x: 226, y: 160 };
})()`;

test('a win on the first level stores its stars and leads to the second level', async () => {
  const game = await games.open('game267', { width: 390, height: 844, frame: 1 / 30 });
  await game.until(way.ready);
  expect(await game.read('button.filter((one) => one.buttonAction === "level").length')).toBe(20);
  await tapButton(game, 'level');
  await tapButton(game, 'close_tutorial');
  await game.until('timeLeft < 90');
  expect(await missingHostNames(game, 'game267')).toEqual([]);
  for (let i = 0; i < 70 && !(await game.read('button.some((one) => one.buttonAction === "forward")')); i++) {
    const { x, y } = await game.read<{ x: number; y: number }>(TARGET);
    await shoot(game, x, y);
  }
  expect(await game.read('points >= pointsNeededToWin')).toBe(true);
  const stars = await game.read<number>('starsWonOnThisLevel');
  const { size, data } = JSON.parse(await game.read('localStorage.arrDataSaved'));
  expect([size, data.slice(0, 2)]).toEqual([
    [20, 1, 1],
    [[[stars]], [[0]]],
  ]);
  await game.wait(1);
  await tapButton(game, 'forward');
  await game.until('levelToPlay === 1 && timeLeft < 90');
  expect(game.faults).toEqual([]);
  await game.close();
}, 120_000);
