import { afterAll, beforeAll, expect, test } from 'vitest';
import { dragCanvas, tapCanvas } from '../../kits/class-per-file-studio/canvas-taps.fixture.ts';
import { type Collection, openCollection } from '../../tools/bed/collection.ts';
import { missingHostNames } from '../../tools/bed/host-names.ts';
import type { OpenGame } from '../../tools/bed/open-game.ts';
import way from './way.ts';

let games: Collection;
beforeAll(async () => {
  games = await openCollection(({ folder }) => folder === 'game305');
});
afterAll(() => games?.close());

async function openMenu(stored: Record<string, string> = {}): Promise<OpenGame> {
  const game = await games.open('game305', { width: 390, height: 844, frame: 0.1, stored });
  await game.until(way.ready);
  return game;
}

/** Swipes from the ball's first place. */
const swipe = (game: OpenGame, dx: number, dy: number) => dragCanvas(game, [384, 1050], [384 + dx, 1050 + dy]);

test('a player sets a new best score, loses the game, restarts it and goes back to the menu', async () => {
  const game = await openMenu({ quilvane_total_score: '40' });
  await game.read(`heard = [], ['start_session', 'end_session', 'restart_level', 'save_score', 'share_event',
    'show_interlevel_ad'].forEach((name) => s_oMain.on(name, (...values) => heard.push([name, ...values].join(' '))))`);

  await way.toPlay(game);
  expect(await missingHostNames(game, 'game305')).toEqual([]);
  // Another window has ended a game and stored its score.
  await game.read('localStorage.quilvane_total_score = "50"');
  await swipe(game, 0, -350);
  await game.until('s_iBestScore === 2');
  expect(await game.read('localStorage.quilvane_best_score')).toBe('2');

  await game.wait(2);
  for (let lives = 2; lives >= 0; lives--) {
    await swipe(game, 300, -350);
    await game.until(`s_oGame.getLives() === ${lives}`);
    await game.wait(0.6);
  }
  await game.until('heard.length === 3');
  expect(await game.read('heard.splice(0)')).toEqual(['share_event 52', 'save_score 52', 'show_interlevel_ad']);
  expect(await game.read('localStorage.quilvane_total_score')).toBe('52');

  await tapCanvas(game, 574, 830);
  await game.until('s_oGame.getLives() === 3');
  expect(await game.read('s_bFirstTimePlaying')).toBe(false);
  await game.wait(0.6);
  // The exit button in the window's corner.
  await game.tap(355, 28);
  await game.wait(1.2);
  await tapCanvas(game, 574, 780);
  await game.until('s_oMenu');
  expect(await game.read('[s_oGame, s_oInterface]')).toEqual([null, null]);
  expect(await game.read('heard')).toEqual(['restart_level', 'end_session', 'show_interlevel_ad']);
  expect(game.faults).toEqual([]);
  await game.close();
});

test('quick misses, a restart during the last one and an exit with a finger down cause no errors', async () => {
  const game = await openMenu();
  await way.toPlay(game);
  for (let lives = 2; lives >= 0; lives--) {
    await swipe(game, 900, -10);
    await game.until(`s_oGame.getLives() === ${lives}`);
  }
  await game.read('s_oEndPanel._onRestart()');
  await game.wait(1);
  expect(await game.read('s_oInterface._aPlayerLives.length')).toBe(3);

  const { mouse } = game.page;
  await mouse.move(200, 600);
  await mouse.down();
  await mouse.move(200, 300);
  await game.read('s_oGame.onExit()');
  await mouse.move(200, 200);
  await mouse.up();
  await game.wait(1);
  expect(game.faults).toEqual([]);
  await game.close();
});

test('while the host pauses the game, a throw stays in the air, even if the page is hidden and shown', async () => {
  const game = await openMenu();
  await way.toPlay(game);
  await swipe(game, 0, -350);
  await game.wait(0.5);
  await game.read('vantrelPause()');
  await game.read(`Object.defineProperty(document, 'hidden', { value: true, configurable: true }),
    document.dispatchEvent(new Event('visibilitychange')), delete document.hidden,
    document.dispatchEvent(new Event('visibilitychange'))`);
  await game.wait(5);
  expect(await game.read('[s_iBestScore, getComputedStyle(block_game).display]')).toEqual([0, 'block']);
  await game.read('vantrelResume()');
  await game.until('s_iBestScore === 2');
  expect(await game.read('s_iTimeElaps')).toBeLessThan(40);
  await game.close();
});

test('a page written by a host can use the names of the kit and the game, and an exit closes open panels', async () => {
  const game = await openMenu({ quilvane_best_score: '12' });
  expect(await game.read('[getItem("quilvane_best_score"), new CVector2(3, 4).length()]')).toEqual(['12', 5]);
  // This page lacks the usual styles, and an element in front of the canvas would catch all presses.
  await game.read(`document.querySelectorAll('style').forEach((style) => style.remove()),
    document.body.insertAdjacentHTML('afterbegin', '<p style="position: fixed; inset: 0"></p>')`);
  await tapCanvas(game, 384, 1091);
  await game.until('s_oGame && s_bFirstTimePlaying');
  expect(await game.read('s_oStage.children.length')).toBe(2);
  // Scripts can use the match through the game screen. With a score of 12 the board moves in the next turn.
  await game.read('s_oGame._iScore = 12, s_oGame._bBallFalling = true, s_oGame.setNextTurn()');
  expect(await game.read('[s_oGame._oBoard.isUpdate(), s_oGame._bBallFalling, s_oGame._bPressMove]')).toEqual([
    ...[true, false, false],
  ]);
  await game.read('s_oGame.onExit()');
  expect(await game.read('[s_oStage.children.length, !s_oMenu]')).toEqual([1, false]);
  expect(game.faults).toEqual([]);
  await game.close();
});
