import { afterAll, beforeAll, expect, test } from 'vitest';
import { type Collection, openCollection } from '../../tools/bed/collection.ts';
import { missingHostNames } from '../../tools/bed/host-names.ts';
import type { OpenGame } from '../../tools/bed/open-game.ts';
import way, { closeLesson, goOn, shoot, tapAt } from './way.ts';

let games: Collection;
beforeAll(async () => {
  games = await openCollection(({ folder }) => folder === 'game114');
});
afterAll(() => games?.close());

/** Taps the aim of the other team's shot just after the kick. */
async function save(game: OpenGame): Promise<void> {
  await game.until('touch === 3');
  await game.until('state === 1');
  const [x, y] = await game.read<[number, number]>('[211 + 432 * horA / 152, 187 - 166 * verA / 80]');
  await tapAt(game, x, y);
}

test('a match in German leads from the menu to the group table, and the host is told its result', async () => {
  const game = await games.open('game114', { frame: 1 / 30, query: 'ads=none&language=de' });
  await game.until(way.ready);
  await way.toPlay(game);
  expect(await missingHostNames(game, 'game114')).toEqual([]);
  while ((await game.read('LayoutName')) === 'game') {
    const penalty = await game.read<number>('penalty');
    if (penalty % 2 === 0) await shoot(game);
    else {
      if (penalty === 1) await closeLesson(game);
      await save(game);
      expect(await game.read('save')).toBe(1);
    }
    await game.until(`penalty !== ${penalty} || LayoutName !== 'game'`);
  }
  expect(await game.read('[LayoutName, match, versus6x4.at(0, 2)]')).toEqual(['groups', 1, 0]);
  const told = (await game.calls()).filter(({ call }) => call === 'trackEvent').map(({ values }) => values);
  expect(told).toEqual([
    ['EVENT_LEVELSTART', { levelName: '1' }],
    ['EVENT_LEVELSUCCESS', { levelName: '1' }],
  ]);
  const files = await game.read<string[]>('performance.getEntriesByType("resource").map(({ name }) => name)');
  for (const file of ['teams.json', 'images/grups-sheet0.webp'])
    expect(files.some((name) => name.endsWith(`qg_i18n/de/${file}`))).toBe(true);
  await game.read('LayoutName = "gameOver"');
  await goOn(game, 'gameOver', 327, 434);
  expect((await game.calls()).some(({ values }) => values[0] === 'EVENT_TOTALSCORE')).toBe(true);
  expect(game.faults).toEqual([]);
  await game.close();
}, 120_000);
