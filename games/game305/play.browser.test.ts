import { afterAll, beforeAll, expect, test } from 'vitest';
import { type Collection, openCollection } from '../../tools/bed/collection.ts';
import way, { swipeTo, tapAt } from './way.ts';

let games: Collection;
beforeAll(async () => {
  games = await openCollection(({ folder }) => folder === 'game305');
});
afterAll(() => games?.close());

test('a visit from the page to a new best score, a second game and back to the menu', async () => {
  const game = await games.open('game305', { width: 390, height: 844, stored: { quilvane_total_score: '40' } });
  await game.until(way.ready);
  await game.read(`heard = [], ['start_session', 'end_session', 'restart_level', 'save_score', 'share_event',
    'show_interlevel_ad'].forEach((name) => s_oMain.on(name, (...values) => heard.push([name, ...values].join(' '))))`);

  await way.toPlay(game);
  await swipeTo(game, 384, 700);
  await game.until('s_iBestScore === 2');
  expect(await game.read('localStorage.quilvane_best_score')).toBe('2');

  for (let lives = 2; lives >= 0; lives--) {
    await game.wait(1);
    await swipeTo(game, 684, 700);
    await game.until(`s_oGame.getLives() === ${lives}`);
  }
  await game.until('heard.length === 3');
  expect(await game.read('heard.splice(0)')).toEqual(['share_event 42', 'save_score 42', 'show_interlevel_ad']);
  expect(await game.read('localStorage.quilvane_total_score')).toBe('42');

  await tapAt(game, 574, 830);
  await game.until('s_oGame.getLives() === 3');
  expect(await game.read('s_bFirstTimePlaying')).toBe(false);
  await game.wait(0.6);
  await tapAt(game, 700, 60);
  await game.wait(1.2);
  await tapAt(game, 574, 780);
  await game.until('s_oMenu');
  expect(await game.read('[s_oGame, s_oInterface]')).toEqual([null, null]);
  expect(await game.read('heard')).toEqual(['restart_level', 'end_session', 'show_interlevel_ad']);
  expect(game.faults).toEqual([]);
  await game.close();
});

test('the host stops a throw in the air and lets it go on, whatever the page’s visibility does meanwhile', async () => {
  const game = await games.open('game305', { width: 768, height: 1400 });
  await game.until(way.ready);
  await way.toPlay(game);
  await swipeTo(game, 384, 700);
  await game.read('vantrelPause()');
  await game.read(`Object.defineProperty(document, 'hidden', { value: true, configurable: true }),
    document.dispatchEvent(new Event('visibilitychange')), delete document.hidden,
    document.dispatchEvent(new Event('visibilitychange'))`);
  await game.wait(1.5);
  expect(await game.read('[s_iBestScore, getComputedStyle(block_game).display]')).toEqual([0, 'block']);
  await game.read('vantrelResume()');
  await game.until('s_iBestScore === 2');
  expect(await game.read('s_iTimeElaps')).toBeLessThan(40);
  await game.close();
});
