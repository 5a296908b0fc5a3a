// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { openStudioGame } from '../../kits/canvas-studio/flow.fixture.ts';
import type { Studio } from '../../kits/canvas-studio/studio.ts';
import { config } from './config.ts';
import type { Side } from './rules/match.ts';
import { start } from './start.ts';

beforeEach(() => void vi.spyOn(console, 'warn').mockImplementation(() => undefined));
afterEach(() => {
  vi.restoreAllMocks();
  vi.useRealTimers();
});

const CANADA = '1,0,0,0,0,0,0,0,0,0,53,0';

async function openGame(options: Parameters<typeof openStudioGame>[1] = {}) {
  const startTwice = (studio: Studio) => {
    const game = start(studio);
    // `openStudioGame` calls it again, because a host may call it twice.
    (studio.world.page as { extGameLoad: () => void }).extGameLoad();
    return game;
  };
  const it = await openStudioGame({ config, start: startTwice }, options);
  const { game } = it;
  return {
    ...it,
    win(side: Side) {
      for (let point = 0; point < 11; point++) game.match!.updateScore(side);
      it.frames.play(1.6);
    },
    text: () => game.saveDataHandler.aLevelStore.join(),
  };
}

test('a new player chooses a country, learns to play and wins, and the host is told about every step', async () => {
  const it = await openGame();
  const { host, game, go, studio } = it;
  expect(it.areas()).toEqual(['moreGames', 'credits', 'playFromStart', 'mute']);
  expect(go('playFromStart')).toBe('chooseCountry');
  expect(go('moreFromChooseCountry', 'backFromChooseCountry', 'countryChoice')).toBe('map');
  expect(game.oGameData.userId).toBe(53);
  expect(go('backFromMap')).toBe('chooseCountry');
  expect(go('countryChoice', 'playFromMap')).toBe('gameIntro');
  expect(go('backFromGameIntro')).toBe('map');
  expect(go('playFromMap', 'playFromGameIntro')).toBe('game');
  expect(it.areas()).toEqual(['tickFromTut', 'mute']);
  go('tickFromTut', 'mute');
  expect(it.areas()).toEqual(['mute', 'pause', 'gameTouch']);
  expect(go('pause')).toBe('pause');
  expect(go('playFromPause', 'mute', 'pause', 'restartFromPause')).toBe('game');
  it.win('user');
  expect(studio.gameState).toBe('gameComplete');
  expect(it.areas()).toEqual(['mute']);
  await host.answer(false);
  expect(go('nextFromGameComplete')).toBe('gameIntro');
  expect(it.text()).toBe('2,0,0,0,0,0,0,0,0,0,53,0');
  expect(go('playFromGameIntro', 'pause', 'quitFromPause', 'credits', 'backFromCredits')).toBe('start');

  const volume = (level: number) => ['trackEvent', 'EVENT_VOLUMECHANGE', { bgmVolume: level, sfxVolume: level }];
  expect(host.calls).toEqual([
    ['trackScreen', 'SCREEN_HOME'],
    ['trackScreen', 'SCREEN_LEVELINTRO'],
    ['trackScreen', 'SCREEN_LEVELINTRO'],
    ['trackScreen', 'SCREEN_LEVEL'],
    ['trackEvent', 'EVENT_LEVELSTART', { levelName: '0' }],
    volume(0),
    ['trackScreen', 'SCREEN_PAUSE'],
    volume(1),
    ['trackScreen', 'SCREEN_PAUSE'],
    ['trackEvent', 'EVENT_LEVELFAIL', { levelName: '0', reason: 'draw' }],
    ['trackScreen', 'SCREEN_LEVEL'],
    ['trackEvent', 'EVENT_LEVELRESTART', { levelName: '0' }],
    ['trackScreen', 'SCREEN_LEVELRESULT'],
    ['trackEvent', 'EVENT_LEVELSUCCESS', { levelName: '0' }],
    ['trackScreen', 'SCREEN_LEVELINTRO'],
    ['trackScreen', 'SCREEN_LEVEL'],
    ['trackEvent', 'EVENT_LEVELSTART', { levelName: '1' }],
    ['trackScreen', 'SCREEN_PAUSE'],
    ['trackEvent', 'EVENT_LEVELFAIL', { levelName: '1', reason: 'quit' }],
    ['trackScreen', 'SCREEN_HOME'],
    ['trackScreen', 'SCREEN_CREDITS'],
    ['trackScreen', 'SCREEN_HOME'],
  ]);
});

test("the second tap of a double tap doesn't press a button that has just appeared", async () => {
  const it = await openGame({ touch: true });
  const { width, height } = it.studio.canvas;
  const tapTwice = (x: number, y: number) => {
    for (let tap = 0; tap < 2; tap++) {
      it.down(x, y);
      it.up(x, y);
    }
    it.frames.play(0.4);
    return it.studio.gameState;
  };
  // Buttons that appear under the finger: a flag, the end of the tutorial, more games, the reset of a finished tour.
  expect(tapTwice(520, 558)).toBe('chooseCountry');
  it.go('countryChoice', 'playFromMap');
  expect(tapTwice(width / 2, 580)).toBe('game');
  expect(it.game.firstRun).toBe(true);
  it.go('tickFromTut', 'pause', 'quitFromPause', 'credits');
  expect(tapTwice(40, height - 32)).toBe('start');
  expect(it.host.calls.flat()).not.toContain('moreGamesLink');
  Object.assign(it.game.oGameData, { cupId: 10, gameId: 6 });
  expect(tapTwice(width - 40, height - 40)).toBe('map');
  expect(it.game.oGameData.cupId).toBe(10);
});

test('a lost match is repeated, and nothing is stored', async () => {
  const it = await openGame({ stored: { pellinorv3: CANADA } });
  expect(it.areas()).toContain('cupsFromStart');
  it.go('playFromStart', 'playFromGameIntro');
  it.win('enemy');
  expect(it.host.calls.at(-1)).toEqual(['trackEvent', 'EVENT_LEVELFAIL', { levelName: '0', reason: 'dead' }]);
  await it.host.answer();
  expect(it.go('nextFromGameComplete')).toBe('game');
  expect(it.host.calls.at(-1)).toEqual(['trackEvent', 'EVENT_LEVELRESTART', { levelName: '0' }]);
  expect(it.text()).toBe(CANADA);
});

test('the buttons of a result appear after an advert of any length, and also if the host never answers', async () => {
  const it = await openGame({ stored: { pellinorv3: CANADA } });
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
  it.go('playFromStart', 'playFromGameIntro');
  it.win('user');
  const page = it.host.page as Record<string, () => void>;
  page.qorvela_onPauseRequested!();
  await vi.advanceTimersByTimeAsync(60_000);
  expect(it.areas()).toEqual(['mute']);
  page.qorvela_onResumeRequested!();
  await vi.advanceTimersByTimeAsync(15_000);
  expect(it.areas()).toContain('nextFromGameComplete');
});

test('winning a cup leads to the map, and after the last cup the tour is over until the player resets it', async () => {
  const it = await openGame({ stored: { pellinorv3: '7,7,7,7,7,7,7,7,7,6,53,1' } });
  it.go('playFromStart', 'playFromGameIntro');
  it.win('user');
  it.frames.play(3);
  expect(it.sounds.played).toContain('firework');
  expect(it.host.calls.at(-1)).toEqual(['trackEvent', 'EVENT_LEVELSUCCESS', { levelName: '59' }]);
  await it.host.answer();
  expect(it.go('nextFromGameComplete')).toBe('map');
  expect(it.areas()).toEqual(['backFromMap', 'playFromMap', 'resetDataFromMap', 'mute']);

  // The last match can be repeated. If the player leaves it, the tour stays complete.
  it.go('playFromMap', 'playFromGameIntro', 'pause', 'quitFromPause');
  expect(it.text()).toBe('7,7,7,7,7,7,7,7,7,7,53,1');
  expect(it.go('cupsFromStart', 'resetDataFromMap')).toBe('map');
  expect(it.text()).toBe('1,0,0,0,0,0,0,0,0,0,1234,0');
  expect(it.go('backFromMap')).toBe('chooseCountry');
});

test("the player's mute switch is stored, and the host's pause doesn't change it", async () => {
  const it = await openGame({ stored: { pellinorv3: CANADA, muted: '1' } });
  const { silence } = it.sounds;
  const host = it.host.page as Record<'qorvela_onPauseRequested' | 'qorvela_onResumeRequested', () => void>;
  expect([it.studio.audio.muted, silence.any]).toEqual([true, true]);
  host.qorvela_onPauseRequested();
  host.qorvela_onResumeRequested();
  expect(silence.any).toBe(true);
  it.go('mute');
  expect(silence.any).toBe(false);
  expect(it.studio.store.read('muted')).toBeNull();
  it.go('playFromStart', 'playFromGameIntro', 'pause');
  host.qorvela_onPauseRequested();
  host.qorvela_onResumeRequested();
  expect(silence.any).toBe(true);
});

test("play time stops during the host's pause, also if the page is hidden and shown again", async () => {
  const it = await openGame({ stored: { pellinorv3: CANADA } });
  const page = it.host.page as Record<string, () => void>;
  const state = () => [page.hasFocus, page.qorvelaPauseActive, it.sounds.silence.any];
  const passes = () => {
    it.frames.play(0.1);
    return it.studio.delta > 0;
  };
  page.qorvela_onPauseRequested!();
  expect(passes()).toBe(true);
  it.go('playFromStart', 'playFromGameIntro');
  page.qorvela_onPauseRequested!();
  expect(passes()).toBe(false);
  window.dispatchEvent(new Event('pagehide'));
  expect(state()).toEqual([true, true, true]);
  window.dispatchEvent(new Event('pageshow'));
  page.qorvela_onResumeRequested!();
  expect([...state(), passes()]).toEqual([true, false, false, true]);
  window.dispatchEvent(new Event('pagehide'));
  expect([...state(), passes()]).toEqual([false, false, true, false]);
  window.dispatchEvent(new Event('pageshow'));

  // A press ends the host's pause if the host has forgotten to.
  page.qorvela_onPauseRequested!();
  it.down(300, 400);
  expect(passes()).toBe(true);
});

test('a finger steers the bat, which lies under the finger or keeps its distance', async () => {
  const it = await openGame({ touch: true, stored: { pellinorv3: CANADA } });
  it.go('playFromStart', 'playFromGameIntro');
  const { userBat } = it.game.match!;
  it.down(300, 400);
  it.move(320, 380);
  // A second finger doesn't move the bat.
  it.down(600, 600, 2);
  it.move(610, 600, 2);
  expect([userBat.targX, userBat.targY]).toEqual([320, 380].map((value) => expect.closeTo(value, 3)));
  it.up(610, 600, 2);
  it.up(320, 380);

  it.go('pause', 'control1FromPause', 'playFromPause');
  it.down(300, 500);
  it.move(310, 490);
  expect([userBat.targX, userBat.targY]).toEqual([310, 370].map((value) => expect.closeTo(value, 3)));
  it.up(310, 490);
  // These swipes end beyond the net or below the screen. The next finger still moves the bat at once.
  for (const [from, to, back] of [
    [600, 60, 40],
    [60, 690, -40],
  ] as const) {
    it.down(300, from);
    it.move(300, to);
    it.frames.play(0.1);
    it.up(300, to);
    const { y } = userBat;
    it.down(300, 300);
    it.move(300, 300 + back);
    expect([y < it.studio.canvas.height, userBat.targY]).toEqual([true, expect.closeTo(y + back, 3)]);
    it.up(300, 300);
  }
  expect(it.text()).toBe('1,0,0,0,0,0,0,0,0,0,53,1');
});

test('scripts of the page can read records, and create bats and balls for the current match', async () => {
  const { go, host } = await openGame({ stored: { pellinorv3: CANADA, other: '7,3,0,0,0,0,0,0,0,0,53,1' } });
  type Maker = new (...values: unknown[]) => Record<string, unknown> & { getCurGameId(): number };
  const { Utils, Elements } = host.page as unknown as Record<string, Record<string, Maker>>;
  expect(new Utils!.SaveDataHandler!('other').getCurGameId()).toBe(2);
  expect(() => new Elements!.Ball!()).toThrow('match');
  expect(go('playFromStart', 'playFromGameIntro')).toBe('game');
  expect(new Elements!.Ball!()).toMatchObject({ lastHit: 'user', servingState: 0 });
});

test("a double click on BACK in the credits doesn't leave the game", async () => {
  const { leavesByDoubleClick } = await openStudioGame({ config, start });
  expect(leavesByDoubleClick('credits')).toBe(false);
});
