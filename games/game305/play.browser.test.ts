import { afterAll, beforeAll, expect, test } from 'vitest';
import { type Collection, openCollection } from '../../tools/bed/collection.ts';
import { openPlayed, type Played } from './played.fixture.ts';

let games: Collection;
beforeAll(async () => {
  games = await openCollection(({ folder }) => folder === 'game305');
});
afterAll(() => games?.close());

const UP = [0, -350] as const;
const ASIDE = [300, -350] as const;

/** From the menu into the first turn, past the help panel. */
async function startGame({ until, tap, play }: Played): Promise<void> {
  await tap(384, 1091);
  await until('s_oGame');
  await tap(384, 300);
  await play(0.6);
}

test('a visit from the page to a new best score, a second game and back to the menu', async () => {
  const visit = await openPlayed(games, { width: 390, height: 844, stored: { quilvane_total_score: '40' } });
  const { game, play, until, tap, swipe } = visit;
  await game.read(`heard = [], ['start_session', 'end_session', 'restart_level', 'save_score', 'share_event',
    'show_interlevel_ad'].forEach((name) => s_oMain.on(name, (...values) => heard.push([name, ...values].join(' '))))`);

  await startGame(visit);
  await swipe(...UP);
  await until('s_iBestScore === 2');
  expect(await game.read('localStorage.quilvane_best_score')).toBe('2');

  await play(2);
  for (let lives = 2; lives >= 0; lives--) {
    await swipe(...ASIDE);
    await until(`s_oGame.getLives() === ${lives}`);
    await play(0.6);
  }
  await until('heard.length === 3');
  expect(await game.read('heard.splice(0)')).toEqual(['share_event 42', 'save_score 42', 'show_interlevel_ad']);
  expect(await game.read('localStorage.quilvane_total_score')).toBe('42');

  await tap(574, 830);
  await until('s_oGame.getLives() === 3');
  expect(await game.read('s_bFirstTimePlaying')).toBe(false);
  await play(0.6);
  await tap(700, 60);
  await play(1.2);
  await tap(574, 780);
  await until('s_oMenu');
  expect(await game.read('[s_oGame, s_oInterface]')).toEqual([null, null]);
  expect(await game.read('heard')).toEqual(['restart_level', 'end_session', 'show_interlevel_ad']);
  expect(game.faults).toEqual([]);
  await game.close();
});

test('haste does no harm: lives lost at once, a restart while the last one falls, a finger still down on leaving', async () => {
  const visit = await openPlayed(games, { width: 390, height: 844 });
  const { game, play, until, swipe } = visit;
  await startGame(visit);
  for (let lives = 2; lives >= 0; lives--) {
    await swipe(900, -10);
    await until(`s_oGame.getLives() === ${lives}`);
  }
  await game.read('s_oEndPanel._onRestart()');
  await play(1);
  expect(await game.read('s_oInterface._aPlayerLives.length')).toBe(3);

  const { mouse } = game.page;
  await mouse.move(200, 600);
  await mouse.down();
  await mouse.move(200, 300);
  await game.read('s_oGame.onExit()');
  await mouse.move(200, 200);
  await mouse.up();
  await play(1);
  expect(game.faults).toEqual([]);
  await game.close();
});

test('the host stops a throw in the air and lets it go on, whatever the page’s visibility does meanwhile', async () => {
  const visit = await openPlayed(games, { width: 390, height: 844 });
  const { game, play, until, swipe } = visit;
  await startGame(visit);
  await swipe(...UP);
  await play(0.5);
  await game.read('vantrelPause()');
  await game.read(`Object.defineProperty(document, 'hidden', { value: true, configurable: true }),
    document.dispatchEvent(new Event('visibilitychange')), delete document.hidden,
    document.dispatchEvent(new Event('visibilitychange'))`);
  await play(5);
  expect(await game.read('[s_iBestScore, getComputedStyle(block_game).display]')).toEqual([0, 'block']);
  await game.read('vantrelResume()');
  await until('s_iBestScore === 2');
  expect(await game.read('s_iTimeElaps')).toBeLessThan(40);
  await game.close();
});

test('a page of the host’s own: the kit answers by name, and leaving clears the panels too', async () => {
  const visit = await openPlayed(games, { width: 390, height: 844, stored: { quilvane_best_score: '12' } });
  const { game, tap, until } = visit;
  expect(await game.read('[getItem("quilvane_best_score"), new CVector2(3, 4).length()]')).toEqual(['12', 5]);
  await tap(384, 1091);
  await until('s_oGame && s_bFirstTimePlaying');
  expect(await game.read('s_oStage.children.length')).toBe(2);
  await game.read('s_oGame.onExit()');
  expect(await game.read('[s_oStage.children.length, !s_oMenu]')).toEqual([1, false]);
  expect(game.faults).toEqual([]);
  await game.close();
});
