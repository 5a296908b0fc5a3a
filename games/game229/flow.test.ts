// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { openStudioGame } from '../../kits/canvas-studio/flow.fixture.ts';
import { config } from './config.ts';
import { start } from './start.ts';

beforeEach(() => void vi.spyOn(console, 'warn').mockImplementation(() => undefined));
afterEach(() => void vi.restoreAllMocks());

const KEY = 'fnkqorvelav1';
/** Level 1 is won, level 2 is open. */
const BEGUN = { [KEY]: '0,2,6,1,0' };

async function openGame(stored: Record<string, string> = {}, page: object = {}) {
  const it = await openStudioGame({ config, start }, { touch: true, stored, page });
  const { game } = it;
  const { canvas } = it.studio;
  return {
    ...it,
    /**
     * Draws the bow and shoots. `aside` is the distance of the aim to the right of the middle, in radii of the face.
     */
    shoot(aside = 0) {
      it.frames.play(1.1);
      it.down(300, 300);
      it.frames.play(1.1);
      const view = game.archeryView!;
      const bow = game.bow!;
      Object.assign(game.hud!, { windPower: 0 });
      const radius = 78.25 * view.scale;
      bow.dragX += view.faceCentre.x + aside * radius - bow.aim.x;
      bow.dragY += view.faceCentre.y - bow.aim.y;
      it.frames.play(0.05);
      it.up(300, 300);
      it.frames.play(0.2);
      const { flightTime } = game.scrollGround!;
      it.frames.play(flightTime + 1.65);
    },
    text: () => game.saveDataHandler.aLevelStore.slice(0, 7).join(),
    middle: () => [canvas.width / 2, canvas.height / 2] as const,
  };
}

test('a new player learns to aim and wins the first level, and the host is told about every step', async () => {
  const it = await openGame();
  const { host, game, go, studio } = it;
  expect(it.areas()).toEqual(['playFromStart0', 'playFromStart1', 'moreGamesFromStart', 'creditsFromStart', 'mute']);
  expect(go('playFromStart0')).toBe('map');
  const { x, y } = game.map.toCanvas(133, 618);
  it.down(x, y);
  it.up(x, y);
  expect(studio.gameState).toBe('levelPreview');
  expect(go('backFromPreview')).toBe('map');
  it.down(x, y);
  it.up(x, y);
  expect(go('nextFromPreview')).toBe('game');
  expect(it.areas()).toEqual(['tutDone', 'mute']);
  go('tutDone');
  expect(it.areas()).toEqual(['pause', 'mute', 'gameTouch']);
  expect(go('pause', 'resumeGameFromPause', 'pause', 'restartGameFromPause')).toBe('game');

  // Ten points earn three stars, so the level ends although there are arrows left.
  it.shoot();
  expect([studio.gameState, game.levelScore, game.quiver]).toEqual(['levelSuccess', 10, 4]);
  expect(it.text()).toBe('0,4,10,1,0,0,0');
  expect(it.areas()).toEqual(['mute']);
  it.frames.play(1.6);
  await host.answer(false);
  expect(it.areas()).toEqual(['mute', 'backFromLevelSuccess', 'nextFromLevelSuccess', 'replayFromLevelSuccess']);
  expect(go('nextFromLevelSuccess')).toBe('animateMap');
  it.frames.play(0.6);
  expect([studio.gameState, game.levelNum]).toEqual(['levelPreview', 1]);

  const event = (name: string, record?: object) => ['trackEvent', name, ...(record ? [record] : [])];
  expect(host.calls).toEqual([
    ['trackScreen', 'SCREEN_HOME'],
    ['trackScreen', 'SCREEN_LEVELSELECT'],
    ['trackScreen', 'SCREEN_LEVELINTRO'],
    ['trackScreen', 'SCREEN_LEVELSELECT'],
    ['trackScreen', 'SCREEN_LEVELINTRO'],
    event('EVENT_LEVELSTART', { levelName: '1' }),
    event('EVENT_TUTORIALCOMPLETED'),
    ['trackScreen', 'SCREEN_PAUSE'],
    ['trackScreen', 'SCREEN_PAUSE'],
    event('EVENT_LEVELFAIL', { levelName: '1', reason: 'draw' }),
    event('EVENT_LEVELRESTART', { levelName: '1' }),
    ['trackScreen', 'SCREEN_LEVELRESULT'],
    event('EVENT_LEVELSUCCESS', { levelName: '1' }),
    event('EVENT_LEVELSCORE', { levelName: '1', levelScore: 10 }),
    ['trackScreen', 'SCREEN_LEVELINTRO'],
  ]);
});

test("the points of all arrows are added up, and a lost level isn't stored", async () => {
  const it = await openGame(BEGUN);
  const { game, studio } = it;
  it.go('playFromStart0');
  it.game.levelNum = 1;
  (it.host.page as { initGame(mode: string): void }).initGame('levels');
  // A third of the radius beside the middle: 47 of 142 pixels.
  it.shoot(1 / 3);
  expect([game.levelScore, game.quiver, game.aArrowsFired.length]).toEqual([7, 2, 1]);
  it.shoot(5);
  expect(game.aArrowsFired[1]!.hitTarget).toBe(false);
  it.shoot(5);
  expect([studio.gameState, game.levelScore]).toEqual(['levelFail', 7]);
  it.frames.play(1.6);
  await it.host.answer();
  expect(it.host.calls.at(-1)).toEqual(['trackEvent', 'EVENT_LEVELFAIL', { levelName: '2', reason: 'dead' }]);
  expect(it.text()).toBe('0,2,6,1,0,0,0');
  expect(it.go('replayFromLevelFail')).toBe('game');
});

test('a challenge run continues until the player misses a balloon, and the host gets the score', async () => {
  const offered: number[] = [];
  const service = { get: () => undefined, set: (score: number) => offered.push(score) };
  const it = await openGame(BEGUN, { simpleHighscoreAPI: service });
  const { game, studio } = it;
  it.go('playFromStart1');
  it.shoot();
  expect([studio.gameState, game.levelScore, game.challengeLevelNum]).toEqual(['game', 1, 1]);
  expect([game.aArrowsFired, game.balloons.length]).toEqual([[], 1]);
  it.shoot(4);
  expect([studio.gameState, offered]).toEqual(['challengeFail', [1]]);
  it.frames.play(1.6);
  await it.host.answer();
  expect(it.host.calls.slice(-2)).toEqual([
    ['trackEvent', 'EVENT_LEVELFAIL', { levelName: 'challenge', reason: 'dead' }],
    ['trackEvent', 'EVENT_LEVELSCORE', { levelName: 'challenge', levelScore: 1 }],
  ]);
  it.go('replayFromChallengeFail', 'pause', 'restartGameFromPause', 'pause', 'quitGameFromPause');
  const fail = (levelName: string, reason: string) => ['trackEvent', 'EVENT_LEVELFAIL', { levelName, reason }];
  expect(it.host.calls.filter(([, name]) => name === 'EVENT_LEVELFAIL').slice(-2)).toEqual([
    fail('1', 'draw'),
    fail('challenge', 'quit'),
  ]);
  // The host may show an advert before the start screen opens.
  expect(studio.gameState).toBe('pause');
  await it.host.answer(false);
  expect(studio.gameState).toBe('start');
});

test('the target stops moving when the arrow is released', async () => {
  const it = await openGame(BEGUN);
  const { game, studio } = it;
  game.levelNum = 13;
  (it.host.page as { initGame(mode: string): void }).initGame('levels');
  it.frames.play(2);
  const [x, y] = it.middle();
  it.down(x, y);
  it.frames.play(0.5);
  const seen = () => [game.moveIncX, game.moveIncY, game.targRot];
  const before = seen();
  it.frames.play(0.1);
  expect(seen()).not.toEqual(before);
  it.up(x, y);
  const released = seen();
  it.frames.play(1);
  expect([studio.gameState, ...seen()]).toEqual(['arrowFire', ...released]);
});

test("a burst balloon doesn't come back during the level", async () => {
  const it = await openGame();
  const { game } = it;
  game.firstRun = false;
  game.levelNum = 4;
  (it.host.page as { initGame(mode: string): void }).initGame('levels');
  expect(game.balloons).toHaveLength(9);
  it.shoot();
  expect([game.levelScore, game.balloons.length]).toEqual([1, 8]);
  // The balloon in the middle has already burst.
  it.shoot();
  expect([game.levelScore, game.balloons.length]).toEqual([1, 8]);
});

test('a pause keeps the arrow on the string, and a finger that leaves the range shoots it', async () => {
  const it = await openGame(BEGUN);
  const { game, studio } = it;
  it.go('playFromStart1');
  it.frames.play(1);
  const [x, y] = it.middle();
  it.down(x, y);
  it.move(x + 60, y);
  it.frames.play(0.3);
  expect(game.bow!.dragX).toBeGreaterThan(5);
  // A second finger presses the pause button.
  it.down(studio.canvas.width - 95, 32, 2);
  it.up(studio.canvas.width - 95, 32, 2);
  it.up(x + 60, y);
  expect([studio.gameState, game.bow!.isHeld, game.bow!.targAimX]).toEqual(['pause', false, 0]);
  it.go('resumeGameFromPause');
  const { dragX } = game.bow!;
  it.frames.play(0.5);
  expect([studio.gameState, game.bow!.dragX]).toEqual(['game', dragX]);

  it.down(x, y);
  it.frames.play(0.3);
  it.move(x, 40);
  it.frames.play(0.2);
  expect(studio.gameState).toBe('arrowFire');
  expect(it.areas()).toEqual(['mute']);
});

test('the second tap of a double tap neither shoots an arrow nor skips the tutorial', async () => {
  const it = await openGame();
  const { game, studio } = it;
  const tapTwice = (x: number, y: number) => {
    for (let tap = 0; tap < 2; tap++) {
      it.down(x, y);
      it.up(x, y);
    }
    it.frames.play(0.5);
    return studio.gameState;
  };
  const [x, y] = it.middle();
  // The tutorial's button appears where the challenge's button was.
  expect(tapTwice(x + 40, 0.7 * studio.canvas.height + 30)).toBe('game');
  expect(game.firstRun).toBe(true);
  expect(tapTwice(x + 5, y + 155)).toBe('game');
  expect([game.firstRun, game.bow!.isAiming]).toEqual([false, true]);
});

test("a player who keeps tapping during the flight doesn't shoot the next arrow", async () => {
  const it = await openGame(BEGUN);
  const { game, studio } = it;
  game.levelNum = 1;
  (it.host.page as { initGame(mode: string): void }).initGame('levels');
  const [x, y] = it.middle();
  it.frames.play(1);
  it.down(x, y);
  it.frames.play(1);
  it.up(x, y);
  do {
    it.frames.play(0.4);
    it.down(x, y);
    it.up(x, y);
  } while (studio.gameState === 'arrowFire');
  it.frames.play(0.4);
  expect([studio.gameState, game.quiver, game.bow!.isAiming]).toEqual(['game', 2, true]);
});

test("a tap on the map opens a level, a drag doesn't, and all levels are open once all are won", async () => {
  const it = await openGame(BEGUN);
  const { game, studio } = it;
  it.go('playFromStart0');
  const at = (level: { mapX: number; mapY: number }) => game.map.toCanvas(level.mapX, level.mapY);
  const rows = (it.host.page as { aLevelData: { mapX: number; mapY: number }[] }).aLevelData;
  const second = at(rows[1]!);
  it.down(second.x + 80, second.y);
  for (const way of [60, 30, 0]) {
    it.move(second.x + way, second.y);
    it.frames.play(0.05);
  }
  it.up(second.x, second.y);
  const third = at(rows[2]!);
  it.down(third.x, third.y);
  it.up(third.x, third.y);
  expect(studio.gameState).toBe('map');

  for (let level = 0; level < 50; level++) game.saveDataHandler.setLevelData(level, 2, 6);
  it.go('backFromMap', 'playFromStart0');
  it.frames.play(2);
  expect(game.aFireworks.length).toBeGreaterThan(0);
  const last = at(rows[49]!);
  it.down(last.x, last.y);
  it.up(last.x, last.y);
  expect([studio.gameState, game.levelNum]).toEqual(['levelPreview', 49]);
});

test('the player can delete all progress, and the next game then shows the tutorial', async () => {
  const it = await openGame({ ...BEGUN, muted: '1' });
  expect(it.game.firstRun).toBe(false);
  expect(it.go('creditsFromStart', 'resetData')).toBe('start');
  expect([it.game.firstRun, it.text(), it.studio.store.read('muted')]).toEqual([true, '0,1,0,0,0,0,0', '1']);
  it.go('playFromStart1');
  expect(it.areas()).toEqual(['tutDone', 'mute']);
});

test('values that scripts of the page set take effect at once, even between two frames', async () => {
  const it = await openGame(BEGUN);
  const { game, studio } = it;
  const page = it.host.page as unknown as {
    gameState: string;
    moveIncX: number;
    mapScale: number;
    levelScore: number;
    qorvelaPauseActive: boolean;
    initGame(mode: string): void;
    initLevelSuccess(): void;
    butEventHandler(id: string, data: object | null): void;
  };
  game.levelNum = 5;
  page.initGame('levels');
  it.frames.play(1.1);
  page.butEventHandler('gameTouch', { isDown: true, x: 300, y: 300 });
  it.frames.play(1.1);
  // A script of the page moves the target after the last frame, and the sight with it.
  const { hud, bow, archeryView: view } = game;
  page.moveIncX = 50;
  Object.assign(hud!, { windPower: 0 });
  Object.assign(bow!, { x: view!.targetCentreX - 50 * view!.scale - 60.5, y: view!.targetCentreY });
  page.butEventHandler('gameTouch', { isDown: false, x: 300, y: 300 });
  expect([game.hitPosX, game.hitPosY, game.moveIncX]).toEqual([expect.closeTo(0), expect.closeTo(0.015), 50]);

  page.levelScore = 3;
  page.initLevelSuccess();
  expect(game.saveDataHandler.getLevelData(5)).toEqual({ levelState: 2, score: 20 });
  page.butEventHandler('backFromLevelSuccess', null);
  expect(studio.gameState).toBe('map');
  page.mapScale = 2;
  it.frames.play(0.1);
  expect(game.map.mapScale).toBe(2);
  // A screen is paused while `gameState` names another one.
  const { incY } = studio.panel!;
  page.gameState = 'elsewhere';
  it.frames.play(0.1);
  expect(studio.panel!.incY).toBe(incY);
  page.gameState = 'map';
  it.frames.play(0.1);
  expect(studio.panel!.incY).toBeGreaterThan(incY);
  page.qorvelaPauseActive = true;
  expect(studio.running.causes.has('host')).toBe(true);
});

test("progress from another window isn't lost", async () => {
  const it = await openGame(BEGUN);
  window.dispatchEvent(new Event('pagehide'));
  // This window gets no event about the change.
  const other = (it.host.page as { qorvela: { localStorage: Storage } }).qorvela.localStorage;
  other.setItem(KEY, '0,2,6,4,12,1,0');
  window.dispatchEvent(new Event('pageshow'));
  it.game.saveDataHandler.setLevelData(0, 3, 8);
  expect(other.getItem(KEY)).toMatch(/^0,3,8,4,12,1,0,/);
});

test("a double click on BACK in the credits doesn't leave the game", async () => {
  const { leavesByDoubleClick } = await openStudioGame({ config, start });
  expect(leavesByDoubleClick('creditsFromStart')).toBe(false);
});
