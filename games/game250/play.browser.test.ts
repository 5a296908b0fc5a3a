import { afterAll, beforeAll, expect, test } from 'vitest';
import { type Collection, openCollection } from '../../tools/bed/collection.ts';
import { missingHostNames } from '../../tools/bed/host-names.ts';
import way, { endRound, flick } from './way.ts';

let games: Collection;
beforeAll(async () => {
  games = await openCollection(({ folder }) => folder === 'game250');
});
afterAll(() => games?.close());

test.each([
  ['upright, with adverts', 390, 844, 'ads=show'],
  ['wide, without adverts', 844, 390, 'ads=none'],
])('%s: a player plays a round to its result and begins the next one', async (_, width, height, query) => {
  const stored = { 'zelvanto.highscore': '5' };
  const game = await games.open('game250', { width, height, frame: 1 / 20, stored, query });
  await game.until(way.ready);
  const canvas = await game.read<number[]>('[canvas.width, canvas.height, canvas.clientWidth, canvas.clientHeight]');
  expect(canvas[1]).toBe(960);
  expect(canvas[0]! / canvas[1]!).toBeCloseTo(canvas[2]! / canvas[3]!, 2);

  await way.toPlay(game);
  expect(await missingHostNames(game, 'game250')).toEqual([]);
  for (let i = 0; i < 10 && !(await game.read('punkteZiel')); i++) await flick(game, i % 2 ? 0.4 : -0.35);
  const [points, shots] = await game.read<number[]>('[punkteZiel, schuesseSpielrunde]');
  expect(points).toBeGreaterThanOrEqual(10);
  expect(await game.read('localStorage["zelvanto.highscore"]')).toBe(String(points));

  // Turning the phone doesn't stop the round, and a better score from another window is kept.
  await game.read('localStorage["zelvanto.highscore"] = "5000"');
  await game.page.setViewportSize({ width: height, height: width });
  await flick(game, 0.1);
  expect(await game.read('schuesseSpielrunde')).toBe(shots! + 1);
  expect(await game.read('localStorage["zelvanto.highscore"]')).toBe('5000');
  await game.page.setViewportSize({ width, height });

  // A finger that is down when time is up can't shoot any more.
  const { mouse } = game.page;
  await game.until('!ballGestartet && input_erlaubt');
  await mouse.move(width / 2, height * 0.86);
  await mouse.down();
  await endRound(game);
  await game.until('!spielAktiv');
  await mouse.move(width / 2, height * 0.5);
  await mouse.up();
  await game.until('!spielAktiv && input_erlaubt');
  expect(await game.read('schuesseSpielrunde')).toBe(shots! + 1);
  await game.tap(width / 2, height / 2);
  await game.until('spielAktiv');
  expect(await game.read('[schuesseSpielrunde, punkteZiel, level]')).toEqual([0, 0, 1]);
  // A slow device may report a quick flick as a single move.
  await mouse.move(width / 2, height * 0.86);
  await mouse.down();
  await mouse.move(width / 2 + 20, height * 0.5);
  await mouse.up();
  await game.until('schuesseSpielrunde === 1');

  // Values that the page sets take effect at once.
  await game.read('void (level = 4)');
  await flick(game, 0.1);
  expect(await game.read('[level_lesen(), zielscheibe_aktiv, Dom.get("canvas") === canvas]')).toEqual([4, true, true]);
  expect(game.faults).toEqual([]);
  await game.close();
});
