import { afterAll, beforeAll, expect, test } from 'vitest';
import { tapCanvas } from '../../kits/class-per-file-studio/canvas-taps.fixture.ts';
import { type Collection, openCollection } from '../../tools/bed/collection.ts';
import { missingHostNames } from '../../tools/bed/host-names.ts';
import type { OpenGame, OpenOptions } from '../../tools/bed/open-game.ts';
import way from './way.ts';

let games: Collection;
beforeAll(async () => {
  games = await openCollection(({ folder }) => folder === 'game282');
});
afterAll(() => games?.close());

async function openMenu(options: OpenOptions = {}): Promise<OpenGame> {
  const game = await games.open('game282', { width: 844, height: 390, frame: 0.1, ...options });
  await game.until(way.ready);
  await game.read(`heard = [], ['start_session', 'start_level', 'end_level', 'save_score', 'show_interlevel_ad',
    'end_session', 'share_event'].forEach((name) => s_oMain.on(name, (...values) => heard.push([name, ...values].join(' '))))`);
  return game;
}

/** Kicks off as soon as possible, and puts the ball behind a goal line. */
async function score(game: OpenGame, x: number): Promise<void> {
  await game.until('s_oGame._bBallSpin');
  await game.key('Space');
  await game.read(`s_oGame._oBall.vPos().set(${x}, 500)`);
  await game.wait(0.2);
}

test('a win in the first level of the tournament opens the second level and stores the progress', async () => {
  const game = await openMenu({ stored: { level_wendlecroft: 'rubbish', score_wendlecroft_3: '200' } });
  await game.read('JSInterface = { changeActivity: () => heard.push("host told") }');
  await tapCanvas(game, 1185, 800);
  await game.until('s_oLevelMenu');
  // The second level is still locked.
  await tapCanvas(game, 680, 380);
  await game.wait(0.3);
  expect(await game.read('[!s_oLevelMenu, s_iLastLevel]')).toEqual([false, 1]);
  await tapCanvas(game, 400, 380);
  await game.until('s_oGame');
  expect(await game.read('[s_oGame._bPaused, POINTS_TO_WIN, CPU_SPEED_STICKS]')).toEqual([true, 3, 4]);
  await game.wait(0.6);
  await tapCanvas(game, 960, 780);
  await game.until('!s_oGame._bPaused');
  expect(await missingHostNames(game, 'game282')).toEqual([]);

  for (const x of [1640, 290, 1640, 1640]) await score(game, x);
  expect(await game.read('localStorage.level_wendlecroft')).toBe('2');
  await game.until('heard.includes("host told")');
  expect(await game.read('heard.splice(0)')).toEqual([
    ...[
      'start_session',
      'start_level 0',
      'end_level 0',
      'save_score 450',
      'show_interlevel_ad',
      'end_session',
      'host told',
    ],
  ]);
  await game.wait(0.6);
  await tapCanvas(game, 1160, 690);
  await game.until('s_oGame && s_oGame._iPlayer1Points === 0');
  expect(await game.read('[s_oLevelSettings.getCurrentLevel(), heard[0].slice(0, 60)]')).toEqual([
    1,
    'share_event 250 200x200.jpg Congratulations! You collected <',
  ]);
  expect(game.faults).toEqual([]);
  await game.close();
});

test('two players steer with two thumbs each, and an exit asks first and removes the whole match', async () => {
  const game = await openMenu({ touch: true });
  await tapCanvas(game, 735, 800);
  await game.until('s_oSelectPlayers');
  await tapCanvas(game, 1185, 540);
  await game.until('s_oGame');
  await game.wait(0.6);
  await tapCanvas(game, 960, 780);
  await game.until('!s_oGame._bPaused');
  await tapCanvas(game, 960, 840);
  await game.until('s_oGame._bInputUpdate');

  const session = await game.page.context().newCDPSession(game.page);
  const [scale, left, top] = await game.read<number[]>(
    '[1 / s_fInverseScaling, s_iCanvasOffsetWidth, s_iCanvasOffsetHeight]',
  );
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...points: [id: number, x: number, y: number][]) =>
    session.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: points.map(([id, x, y]) => ({ id, x: x * scale! + left!, y: y * scale! + top! })),
    });
  const held = () => game.read('["UP1", "DOWN1", "UP2", "DOWN2"].filter((key) => s_oGame["_b" + key])');
  await touch('touchStart', [1, 140, 700], [2, 1780, 900]);
  await game.wait(0.1);
  expect(await held()).toEqual(['UP1', 'DOWN2']);
  // The left thumb slides from the upper button to the lower one.
  await touch('touchMove', [1, 140, 900], [2, 1780, 900]);
  await game.wait(0.1);
  expect(await held()).toEqual(['DOWN1', 'DOWN2']);
  await touch('touchEnd');
  await game.wait(0.1);
  expect(await held()).toEqual([]);

  await game.read('s_oGame._oBall.vPos().set(1640, 500)');
  await game.wait(1);
  // A thumb comes down while the message about the goal is still visible.
  await touch('touchStart', [1, 140, 700]);
  await game.wait(1.7);
  expect(await held()).toEqual(['UP1']);
  await touch('touchEnd');
  await tapCanvas(game, 1890, 140);
  await game.wait(1.2);
  expect(await game.read('s_oGame._bPaused')).toBe(true);
  await tapCanvas(game, 1110, 650);
  await game.until('s_oMenu');
  await game.wait(3);
  expect(await game.read('[s_oGame, s_oInterface, s_oStage.children.length, heard.join()]')).toEqual([
    ...[null, null, 1, 'start_session,end_session'],
  ]);
  expect(game.faults).toEqual([]);
  await game.close();
});
