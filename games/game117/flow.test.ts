// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { openStudioGame } from '../../kits/canvas-studio/flow.fixture.ts';
import { config } from './config.ts';
import { tables } from './rules/tables.ts';
import { start } from './start.ts';

beforeEach(() => {
  vi.spyOn(console, 'warn').mockImplementation(() => undefined);
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2026, 4, 5, 12) });
});
afterEach(() => {
  vi.restoreAllMocks();
  vi.useRealTimers();
});

const KEY = 'qorvelaquenvarv4';
const bikes = (...owned: number[]) => tables.aBikeData.map((_, i) => `${i === 0 || owned.includes(i) ? 1 : 0},0,0,0,0`);
/**
 * A stored record. `first` is the score, the coins, the day of the last bonus, the next level and the way to steer.
 * `owned` lists further bikes.
 */
const record = (first: string, ...owned: number[]) => ({ [KEY]: [first, ...bikes(...owned)].join() });

async function openGame(options: Parameters<typeof openStudioGame>[1] = {}) {
  const it = await openStudioGame({ config, start }, options);
  const { game, studio } = it;
  return {
    ...it,
    /** Taps the marker of a level on the map. */
    async pick(level: number) {
      const { x, y } = tables.aLevelData[level]!;
      const at = game.map.toCanvas(x, y - 40);
      it.down(at.x, at.y);
      it.up(at.x, at.y);
      await it.host.answer();
      it.frames.play(0.2);
      return studio.gameState;
    },
    async finish(won: boolean) {
      const { race } = game;
      if (won) Object.assign(race!.oGameData, { dist: 0.9999, levelStage: 2 });
      else race!.curTime = 1;
      it.frames.play(4.6);
      const before = it.areas();
      await it.host.answer();
      return before;
    },
    text: () => game.saveDataHandler.aLevelStore.slice(0, 5).join(),
  };
}

const events = (calls: unknown[][]) => calls.filter(([name]) => name === 'trackEvent').map(([, ...rest]) => rest);

test('a new player learns to steer and wins the first level, and the host gets the events in order', async () => {
  const it = await openGame();
  const { game, go, studio } = it;
  expect(it.areas()).toEqual(['playFromStart', 'moreGames', 'credits', 'shopFromStart', 'bikeFromStart', 'mute']);
  expect(go('playFromStart')).toBe('map');
  expect(it.areas()).not.toContain('calendarFromMap');
  expect(await it.pick(1)).toBe('map');
  // A finger that rests on the map doesn't block a tap on a level.
  it.down(studio.canvas.width - 20, 200, 2);
  expect(await it.pick(0)).toBe('tut');
  it.up(studio.canvas.width - 20, 200, 2);
  go('playFromTut');
  await it.host.answer(false);
  expect(studio.gameState).toBe('game');
  expect(studio.userInput.aKeys.map(({ id }) => id)).toEqual(['steerRight', 'steerLeft']);

  const { race } = game;
  expect(go('pause')).toBe('pause');
  expect(studio.userInput.aKeys).toEqual([]);
  expect(go('resumeGameFromPause')).toBe('game');
  expect(game.race).toBe(race);
  expect(go('pause', 'restartGameFromPause')).toBe('game');
  expect(game.race).not.toBe(race);

  expect(await it.finish(true)).toEqual(['mute']);
  expect(studio.gameState).toBe('levelComplete');
  expect(it.areas()).toContain('playFromLevelComplete');
  expect(game.levelNum).toBe(1);
  const { totalLevelScore: levelScore } = game.race!.oGameData;
  expect(it.text()).toBe(`${levelScore},${game.totalCoins},0,1,3`);
  const levelName = '1';
  expect(events(it.host.calls)).toEqual([
    ['EVENT_LEVELSTART', { levelName }],
    ['EVENT_LEVELFAIL', { levelName, reason: 'draw' }],
    ['EVENT_LEVELRESTART', { levelName }],
    ['EVENT_LEVELSUCCESS', { levelName }],
    ['EVENT_LEVELSCORE', { levelName, levelScore }],
    ['EVENT_TOTALSCORE', { totalScore: levelScore }],
  ]);
  expect(go('playFromLevelComplete')).toBe('map');
  // The tutorial doesn't open a second time, and winning an old level opens no new one.
  expect(await it.pick(0)).toBe('game');
  await it.finish(true);
  expect(game.saveDataHandler.getLastUnlockedLevel()).toBe(1);
});

test('a lost race also pays coins, and the button on the result screen repeats the level', async () => {
  const it = await openGame({ stored: record('10,20,5,3,3') });
  it.go('playFromStart');
  expect(await it.pick(3)).toBe('game');
  it.game.race!.oGameData.coins = 150;
  await it.finish(false);
  expect(it.studio.gameState).toBe('levelFail');
  expect(it.game.totalCoins).toBeGreaterThanOrEqual(170);
  expect(events(it.host.calls).at(-3)).toEqual(['EVENT_LEVELFAIL', { levelName: '4', reason: 'timeout' }]);
  it.go('playFromLevelFail');
  await it.host.answer();
  expect([it.studio.gameState, it.game.levelNum]).toEqual(['game', 3]);
});

test('the daily bonus is available until the player wins it, and again on the next day', async () => {
  const it = await openGame({ stored: record('0,0,4,2,3') });
  it.go('playFromStart', 'calendarFromMap');
  await it.host.answer();
  expect(events(it.host.calls)).toEqual([['EVENT_LEVELSTART', { levelName: 'daily_bonus_level' }]]);
  await it.finish(false);
  it.go('playFromLevelFail');
  await it.host.answer();
  expect(it.game.race!.getRaceDist()).toBe(2);
  await it.finish(true);
  it.go('playFromLevelComplete');
  expect(it.areas()).not.toContain('calendarFromMap');
  expect(it.text()).toMatch(/,5,2,3$/);
  vi.setSystemTime(new Date(2026, 4, 6, 9));
  it.go('backFromMap', 'playFromStart');
  expect(it.areas()).toContain('calendarFromMap');
});

test('a double tap on PLAY opens the map but no level, and one on the bike button opens the bike shop', async () => {
  const it = await openGame({ stored: record('0,0,5,23,3'), touch: true });
  const { width, height } = it.studio.canvas;
  const tapTwice = async (x: number, y: number) => {
    for (const press of [it.down, it.up, it.down, it.up]) press(x, y);
    await it.host.answer();
    return it.studio.gameState;
  };
  expect(await tapTwice(width / 2, 0.7 * height)).toBe('map');
  expect(await tapTwice(width - 50, height - 40)).toBe('bikeShop');
});

test('the player can buy bikes and upgrades only with enough coins', async () => {
  const it = await openGame({ stored: record('0,1012,5,3,3', 2) });
  const { game, go } = it;
  expect(game.curBike).toBe(2);
  go('bikeFromStart', 'bikeShopLeft', 'bikeShopLeft');
  // The player doesn't own bike 1, so bike 2 stays selected.
  expect([game.curBikeShopId, game.curBike]).toEqual([1, 2]);
  expect(go('playFromBikeShop')).toBe('bikeShop');
  go('buyBike');
  expect([game.curBike, game.totalCoins]).toEqual([1, 113]);
  go('buyBike', 'bikeShopRight', 'bikeShopRight', 'buyBike');
  expect([game.curBikeShopId, game.totalCoins]).toEqual([3, 113]);
  go(
    'shopFromBikeShop',
    'upgradeRight',
    'upgradeLeft',
    'upgradeLeft',
    'upgradeLeft',
    'buyUpgrade',
    'buyUpgrade',
    'buyUpgrade',
  );
  expect([game.curBike, game.getBikeUpgrade(0), game.totalCoins]).toEqual([0, 2, 8]);
  expect(it.host.page).toHaveProperty('totalCoins', 8);
  expect(go('playFromUpgrade', 'backFromMap', 'credits', 'resetData')).toBe('credits');
  await it.host.answer(false);
  expect([it.studio.gameState, it.text(), game.firstRun]).toEqual(['start', '0,0,0,0,3', true]);
});

test('during a pause the player can select another way to steer, and all steering ends', async () => {
  const it = await openGame({ touch: true, stored: record('0,0,5,3,3') });
  const { game, go } = it;
  const { steering } = game;
  go('playFromStart');
  await it.pick(3);
  it.down(100, 300);
  expect(steering.pressed).toBe(1);
  it.down(900, 300, 2);
  expect(steering.pressed).toBe(0);
  it.up(900, 300, 2);
  it.down(100, 30, 3);
  expect(steering.pressed).toBe(1);
  game.heldOtherwise({ gamma: 60, beta: 6 } as DeviceOrientationEvent);
  go('pause');
  expect([steering.pressed, steering.manualSteering]).toEqual([0, 0]);
  go('controlBut2', 'resumeGameFromPause');
  it.down(500, 300, 4);
  it.move(400, 300, 4);
  expect(steering.manualSteering).toBeCloseTo(0.5);
  it.up(400, 300, 4);
  expect(steering.manualSteering).toBe(0);
  expect(it.text()).toBe('0,0,5,3,2');
});

test('a damaged record keeps its valid fields', async () => {
  const it = await openGame({ stored: { [KEY]: '-7,123456,x,31,9,0,9,1,-3,2' } });
  expect(it.game.saveDataHandler.aLevelStore.slice(0, 10)).toEqual([0, 123456, 0, 0, 3, 1, 0, 1, 0, 2]);
  expect(it.game.saveDataHandler.aLevelStore).toHaveLength(50);
});

test("scripts of the page can start and finish a level before the player's first race", async () => {
  const { host, game } = await openGame();
  const page = host.page as Record<string, never> as unknown as {
    levelNum: number;
    curTime: number;
    oGameData: { time: number; overtakes: number; totalLevelScore: number };
    resetGameData(): void;
    initLevelComplete(): void;
  };
  page.levelNum = 9;
  page.resetGameData();
  expect(page.oGameData.time).toBeCloseTo(2540);
  page.oGameData.overtakes = 7;
  page.curTime = 1234;
  page.initLevelComplete();
  expect([page.oGameData.totalLevelScore, game.totalScore, game.studio.gameState]).toEqual([193, 193, 'levelComplete']);
});

test("a double click on BACK in the credits doesn't leave the game", async () => {
  const { leavesByDoubleClick } = await openStudioGame({ config, start });
  expect(leavesByDoubleClick('credits')).toBe(false);
});
