// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { openStudioGame } from '../../kits/canvas-studio/flow.fixture.ts';
import { config } from './config.ts';
import { start } from './start.ts';

const KEY = 'velkarisqorvela';

beforeEach(() => void vi.spyOn(console, 'warn').mockImplementation(() => undefined));
afterEach(() => vi.restoreAllMocks());

/** A stored record with this much cash, and the best places of car 0 on the first levels. */
function record(cash: number, ...places: number[]): string {
  const fields = Array<number>(115).fill(0);
  fields[0] = cash;
  for (const [level, place] of places.entries()) fields[31 + 6 * level] = place;
  return fields.join();
}

async function openGame(options: Parameters<typeof openStudioGame>[1] = {}) {
  const it = await openStudioGame({ config, start }, options);
  const { game, studio } = it;
  return {
    ...it,
    page: it.host.page as Record<string, never>,
    /** Waits until the start lights are over, then lets the player finish the race in this place. */
    finish(place: number) {
      it.frames.play(3.2);
      game.race!.userCar.positionNum = place;
      game.race!.world.crossedFinishLine();
      game.race!.world.raceComplete();
      it.frames.play(0.6);
    },
    cash: () => Number(studio.store.read(KEY)!.split(',')[0]),
  };
}

test('a new player learns to steer, races, pauses and leaves, and the host is told about every step', async () => {
  const it = await openGame();
  const { go, game, host } = it;
  expect(it.areas()).toEqual([
    'playFromStart',
    'levelSelectFromStart',
    'carSelectFromStart',
    'moreGames',
    'credits',
    'mute',
  ]);
  expect(go('playFromStart')).toBe('game');
  expect([game.race!.raceStartState, it.areas()]).toEqual([0, ['tickFromTut', 'mute']]);
  it.frames.play(5);
  expect(game.race!.raceStartState).toBe(0);
  go('tickFromTut');
  expect([game.firstRun, game.race!.raceStartState, it.areas()]).toEqual([false, 1, ['mute']]);
  it.frames.play(3);
  expect([game.race!.raceStartState, it.areas()]).toEqual([2, ['mute', 'pause', 'steerLeft', 'steerRight']]);
  it.frames.play(1);
  const { trackX } = game.race!.userCar;
  expect(go('pause')).toBe('pause');
  it.frames.play(30);
  expect(game.race!.userCar.trackX).toBeCloseTo(trackX, 0);
  expect(go('resumeGameFromPause', 'pause', 'restartGameFromPause')).toBe('game');
  it.frames.play(3);
  expect(go('mute', 'mute', 'pause', 'quitGameFromPause')).toBe('start');
  const volume = (level: number) => ['trackEvent', 'EVENT_VOLUMECHANGE', { bgmVolume: level, sfxVolume: level }];
  expect(host.calls).toEqual([
    ['trackScreen', 'SCREEN_HOME'],
    ['trackEvent', 'EVENT_LEVELSTART', { levelName: '0' }],
    ['trackScreen', 'SCREEN_LEVEL'],
    ['trackScreen', 'SCREEN_PAUSE'],
    ['trackScreen', 'SCREEN_PAUSE'],
    ['trackEvent', 'EVENT_LEVELRESTART', { levelName: '0' }],
    ['trackScreen', 'SCREEN_LEVEL'],
    volume(0),
    volume(1),
    ['trackScreen', 'SCREEN_PAUSE'],
    ['trackScreen', 'SCREEN_HOME'],
  ]);
});

test("a double tap on PLAY doesn't skip the tutorial", async () => {
  const { go, frames, game, down, up, studio } = await openGame({ touch: true });
  const { width, height } = studio.canvas;
  for (const press of [down, up, down, up]) press(width / 2, height / 2 + 190);
  expect([studio.gameState, game.firstRun]).toEqual(['game', true]);
  frames.play(0.6);
  go('tickFromTut');
  expect([game.firstRun, game.race!.raceStartState]).toEqual([false, 1]);
});

test('every finish pays a prize that is stored, but only the first three places open the next level', async () => {
  const it = await openGame({ stored: { [KEY]: record(50) } });
  it.go('playFromStart');
  it.finish(4);
  expect(it.areas()).toEqual(['restartFromRaceComplete', 'upgradeFromRaceComplete', 'backFromRaceComplete', 'mute']);
  expect(it.cash()).toBe(250);
  it.go('restartFromRaceComplete');
  it.finish(5);
  // This place isn't better than the last one, but the prize is paid and stored.
  expect(it.cash()).toBe(417);
  expect(it.host.calls.slice(-3)).toEqual([
    ['trackScreen', 'SCREEN_LEVELRESULT'],
    ['trackEvent', 'EVENT_LEVELSUCCESS', { levelName: '0' }],
    ['trackEvent', 'EVENT_LEVELSCORE', { levelName: '0', levelScore: 167 }],
  ]);
  it.go('restartFromRaceComplete');
  it.finish(2);
  expect(it.go('playFromRaceComplete')).toBe('game');
  expect(it.host.calls.slice(-2)).toEqual([
    ['trackEvent', 'EVENT_LEVELSTART', { levelName: '1' }],
    ['trackScreen', 'SCREEN_LEVEL'],
  ]);
});

test('the second won level wins a car, which the player can take at once', async () => {
  const it = await openGame({ stored: { [KEY]: record(0, 1) } });
  expect([it.game.curLevelAll, it.game.curCar]).toEqual([1, 0]);
  it.go('playFromStart');
  it.finish(0);
  expect(it.go('newCarFromRaceComplete')).toBe('carSelect');
  expect([it.game.curCar, it.game.curLevelAll]).toEqual([1, 2]);
  // The player can look at a car that isn't won yet, but can't drive, upgrade or choose it.
  it.go('carSelectRight');
  expect(it.game.curCar).toBe(2);
  expect(it.go('playFromCarSelect', 'upgradeFromCarSelect')).toBe('carSelect');
  expect(it.go('levelSelectFromCarSelect')).toBe('levelSelect');
  expect(it.game.curCar).toBe(1);
  it.go('levelSelectRight');
  expect(it.go('playFromLevelSelect')).toBe('levelSelect');
  expect(it.go('backFromLevelSelect')).toBe('start');
  expect(it.game.curLevelAll).toBe(2);
});

test('after the last level the game begins again with the first one, and a reset deletes all progress', async () => {
  const it = await openGame({ stored: { [KEY]: record(900, ...Array<number>(14).fill(3)) } });
  expect(it.game.curLevelAll).toBe(13);
  it.go('playFromStart');
  it.finish(1);
  expect(it.go('playFromRaceComplete')).toBe('start');
  expect(it.game.curLevelAll).toBe(0);
  expect(it.go('carSelectFromStart', 'upgradeFromCarSelect')).toBe('upgrade');
  it.go('upgrade', 'upgrade', 'upgrade', 'upgrade');
  // 1400 is enough for the steps that cost 300, 450 and 600, but not for the next one.
  expect([it.cash(), it.game.garage.aUserCarData[0]]).toEqual([50, [3, 0, 0, 0, 0]]);
  it.go('backFromUpgrade', 'backFromCarSelect', 'credits', 'resetData');
  expect(it.studio.store.read(KEY)).toBe(record(0));
  expect([it.game.firstRun, it.game.curLevelAll, it.page.curCash]).toEqual([true, 0, 0]);
});

test("the latest press steers, and steering doesn't continue after a pause", async () => {
  const it = await openGame({ touch: true, stored: { [KEY]: record(1) } });
  const { width, height } = it.studio.canvas;
  it.go('playFromStart');
  it.frames.play(3);
  const steering = () => [it.page.leftSteer, it.page.rightSteer];
  it.down(width * 0.2, height / 2, 1);
  expect(steering()).toEqual([1, 0]);
  it.down(width * 0.8, height / 2, 2);
  expect(steering()).toEqual([0, -1]);
  it.up(width * 0.8, height / 2, 2);
  expect(steering()).toEqual([0, 0]);
  it.up(width * 0.2, height / 2, 1);
  it.down(width * 0.2, height / 2, 1);
  it.go('pause', 'resumeGameFromPause');
  expect(steering()).toEqual([0, 0]);
});

test('a race on a phone is paused while the page is hidden', async () => {
  const it = await openGame({ touch: true, stored: { [KEY]: record(1) } });
  it.go('playFromStart');
  window.dispatchEvent(new Event('pagehide'));
  expect(it.studio.gameState).toBe('game');
  window.dispatchEvent(new Event('pageshow'));
  it.frames.play(3.2);
  window.dispatchEvent(new Event('pagehide'));
  expect(it.studio.gameState).toBe('pause');
  window.dispatchEvent(new Event('pageshow'));
  await vi.waitFor(() => expect(it.studio.gameState).toBe('game'));
  // A script of the page can also report that the page is hidden.
  const page = it.host.page as Record<'visiblePause' | 'visibleResume', () => void>;
  page.visiblePause();
  expect(it.studio.gameState).toBe('pause');
  page.visibleResume();
  expect(it.studio.gameState).toBe('game');
});

test('scripts of the page can read a car with and without its upgrades, and check whether two cars touch', async () => {
  const steps = record(0).replace('0,0', '0,5');
  const { page, go } = await openGame({ stored: { [KEY]: steps } });
  const call = page as unknown as Record<string, (...values: unknown[]) => unknown>;
  const speed = () => (page.aCarData as { maxSpeed: number }[])[0]!.maxSpeed;
  expect(speed()).toBeCloseTo(1.7);
  call.setCarData!();
  expect(speed()).toBe(1.5);
  call.getUserCarData!();
  expect(speed()).toBeCloseTo(1.7);
  go('playFromStart');
  const at = (trackX: number) => ({ trackX, trackY: 5, carHitRadius: 20 });
  expect(call.checkSpriteCollision!(at(19), at(0))).toEqual({ hasHit: true, hyp: 19, a: 19, b: 0 });
  expect(call.checkSpriteCollision!(at(0), at(20))).toMatchObject({ hasHit: false, a: -20 });
});

test('scripts of the page can create cars, and let circles roll between their own walls', async () => {
  const { page, game } = await openGame();
  type Maker = new (...values: unknown[]) => Record<string, unknown> & { update(seconds: number): void };
  const { Utils, Elements } = page as unknown as Record<string, Record<string, Maker>>;
  const ball = { p0: { x: 50, y: 0 }, p1: { x: 50, y: 0 }, vx: 0, vy: 1, radius: 10, f: 0.5, b: 1, hitWall: vi.fn() };
  const world = new Utils!.Physics2D!([{ p0: { x: 0, y: 30 }, p1: { x: 100, y: 30 } }], [ball]);
  for (let i = 0; i < 30; i++) world.update(1 / 60);
  expect([ball.hitWall.mock.calls.length, ball.vy]).toEqual([1, -1]);
  const start = { carTypeId: 1, carVariation: 0, id: 0, trackX: 100, trackY: 200, rot: 0 };
  expect(new Elements!.EnemyCar!(start).aElasticStrength).toEqual([expect.closeTo(0.8), 1, 1.1]);
  expect([game.studio.panel instanceof Elements!.Panel!, game.race]).toEqual([true, null]);
});
