import { afterAll, beforeAll, expect, test } from 'vitest';
import { tapCanvas } from '../../kits/class-per-file-studio/canvas-taps.fixture.ts';
import { type Collection, openCollection } from '../../tools/bed/collection.ts';
import { missingHostNames } from '../../tools/bed/host-names.ts';
import type { OpenGame } from '../../tools/bed/open-game.ts';
import way from './way.ts';

let games: Collection;
beforeAll(async () => {
  games = await openCollection(({ folder }) => folder === 'game275');
});
afterAll(() => games?.close());

const EVENTS = [
  'start_session',
  'start_level',
  'share_event',
  'save_score',
  'end_level',
  'show_interlevel_ad',
  'end_session',
];

async function openMenu(): Promise<OpenGame> {
  const game = await games.open('game275', { width: 390, height: 844, frame: 0.1 });
  await game.until(way.ready);
  await game.read(`heard = [], ${JSON.stringify(EVENTS)}.forEach((name) =>
    s_oMain.on(name, (...values) => heard.push([name, ...values].join(' '))))`);
  return game;
}

test('a game with a home run and a strike shows the result, and a tap leads back to the menu', async () => {
  const game = await openMenu();
  await way.toPlay(game);
  expect(await missingHostNames(game, 'game275')).toEqual([]);
  // Every pitch has the same curve, and every ball lands in the same place.
  await game.read('Math.random = () => 0.4, BALL_TO_THROW = 2, OFFSET_FOR_PERFECT_HIT = 90');
  await game.until('s_oGame._bBallThrowed && s_oBall._iCntFrames > 23');
  await tapCanvas(game, 395, 800);
  await game.until('s_oGame._iScore');
  const score = await game.read('s_oGame._iScore');
  expect(score).toBeGreaterThanOrEqual(510);
  await game.wait(0.7);
  await tapCanvas(game, 395, 480);
  // The player keeps tapping, which must not swing the bat.
  await game.wait(0.3);
  await tapCanvas(game, 395, 480);
  expect(await game.read('s_oGame._bWaiting')).toBe(false);
  await game.until('s_oGame._oEndPanel');
  expect(await game.read('[s_oGame._iBallThrowed, s_oGame._iScore]')).toEqual([2, score]);
  await game.wait(0.7);
  await tapCanvas(game, 395, 735);
  await game.until('s_oMenu');
  expect(await game.read('heard')).toEqual([
    'start_session',
    'start_level 1',
    `share_event ${score}`,
    `save_score ${score}`,
    'end_level 1',
    'show_interlevel_ad',
    'end_session',
  ]);
  expect([await game.read('s_oGame'), game.faults]).toEqual([null, []]);
  await game.close();
});

test('leaving the game stops the countdown, and the next game starts from zero', async () => {
  const game = await openMenu();
  await tapCanvas(game, 395, 735);
  await game.until('s_oGame');
  await game.wait(1);
  await game.read('s_oGame.onExit(), 0');
  await game.wait(4);
  expect(await game.read('[s_oGame, !!s_oMenu]')).toEqual([null, true]);
  await way.toPlay(game);
  expect(await game.read('[s_oGame._iBallThrowed, s_bBounce]')).toEqual([0, true]);
  expect(game.faults).toEqual([]);
  await game.close();
});
