// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { openRaceGame } from '../../kits/canvas-studio/race/flow.fixture.ts';
import { config } from './config.ts';
import { start } from './start.ts';

beforeEach(() => void vi.spyOn(console, 'warn').mockImplementation(() => undefined));
afterEach(() => {
  vi.restoreAllMocks();
  vi.useRealTimers();
});

const RICH = '90000,350,22,0,4,9000,2000,1,000000000000000000';

const openGame = (text?: string, touch = false) => openRaceGame({ config, start, key: 'haldorixv4' }, text, touch);
type Game = Awaited<ReturnType<typeof openGame>>;

const told = ({ host }: Game) =>
  host.calls.map(([, name, record]) => (record === undefined ? name : [name, record])) as unknown[];

test('the first race waits for the pedal, and its prize is paid, stored and reported', async () => {
  const it = await openGame();
  expect(it.go('gotoRaceSelectFromStart', 'gotoRaceStart')).toBe('race');
  const { hud, race } = it.game.scene!;
  it.frames.play(6);
  expect([hud.startLightState, it.areas()]).toEqual([0, ['accPedal', 'mute', 'pause']]);
  it.down(620, 200);
  it.move(625, 205);
  it.frames.play(0.3);
  expect(race.user.revs).toBeGreaterThan(0.3);
  it.up(625, 205);
  it.frames.play(4.2);
  expect([race.clockIsOn, it.areas()]).toEqual([true, ['gearChange', 'mute', 'pause']]);
  expect(race.user.revs).toBeLessThan(0.4);

  it.finish(1500, 1530);
  expect(it.studio.gameState).toBe('raceComplete');
  const { totalReward, timeBonus } = it.game.scene!.oRaceProgress;
  expect([timeBonus, totalReward]).toEqual([25, 252]);
  expect(it.text()).toBe('502,121,12,0,1,252,250,1,000000000000000000');
  const isMuteHidden = () => it.host.page.qorvela_hideMute;
  expect([it.areas(), isMuteHidden()]).toEqual([['mute'], true]);
  it.frames.play(2);
  await it.host.answer(false);
  it.frames.play(0.4);
  expect(it.areas()).toEqual(['gotoGarageFromComplete', 'gotoRaceSelectFromComplete', 'mute']);
  expect(isMuteHidden()).toBe(false);
  expect(it.go('gotoGarageFromComplete')).toBe('garage');

  expect(told(it)).toEqual([
    'SCREEN_SPLASH',
    'SCREEN_HOME',
    'SCREEN_LEVELINTRO',
    'SCREEN_LEVEL',
    ['EVENT_LEVELSTART', { levelName: '1' }],
    'SCREEN_LEVELRESULT',
    ['EVENT_LEVELSUCCESS', { levelName: '1' }],
    ['EVENT_LEVELSCORE', { levelName: '1', levelScore: 252 }],
    ['SCREEN_OTHER', 'SCREEN_GARAGE'],
  ]);
});

test('after a lost race, the result leads to the upgrades', async () => {
  const it = await openGame(RICH);
  it.go('gotoRaceSelectFromStart', 'gotoRaceStart');
  it.finish(2000, 1500);
  const { causes } = it.studio.running;
  const turn = () => {
    causes.add('turned');
    causes.remove('turned');
  };
  turn();
  it.frames.play(2.1);
  expect(told(it).slice(-2)).toEqual([
    ['EVENT_LEVELFAIL', { levelName: '2', reason: 'dead' }],
    ['EVENT_LEVELSCORE', { levelName: '2', levelScore: expect.any(Number) }],
  ]);
  await it.host.answer();
  it.frames.play(0.4);
  const onScreen = it.areas();
  // When a phone is turned, the result opens again. If it had already been reported to the host, it is reported again.
  turn();
  expect([it.areas(), told(it).at(-1)]).toEqual([['mute'], 'SCREEN_LEVELRESULT']);
  it.frames.play(2.1);
  await it.host.answer();
  it.frames.play(0.4);
  expect(it.areas()).toEqual(onScreen);
  expect(told(it).filter((call) => String(call).startsWith('EVENT_LEVELFAIL'))).toHaveLength(2);
  expect(it.go('gotoUpgradeFromComplete', 'nitroTab', 'upgradeBuy')).toBe('upgrade');
  expect([it.game.firstNitroStage, it.game.aUserGarageData[0]!.nitro]).toEqual([1, 0.06]);
  expect(it.go('backToGarageFromUpgrade', 'gotoRaceSelectFromGarage', 'gotoRaceStart')).toBe('race');
  const { race } = it.game.scene!;
  race.launch();
  it.frames.play(1);
  it.go('nitroBoost');
  expect([race.user.boostTriggered, it.areas().includes('nitroBoost')]).toEqual([true, false]);
});

test("a pause stops everything and later restores the buttons, and a race that is given up doesn't count", async () => {
  const it = await openGame(RICH);
  it.go('gotoRaceSelectFromStart', 'gotoRaceStart', 'pause');
  const { race, hud } = it.game.scene!;
  const before = hud.startTimerInc;
  it.frames.play(10);
  expect([hud.startTimerInc, it.areas()]).toEqual([
    before,
    ['pause', 'quitFromPause', 'restartFromPause', 'resumeFromPause'],
  ]);
  it.go('pause');
  expect(it.areas()).toContain('accPedal');
  // If the player pauses in the frame of the launch, the gear button appears after the pause.
  race.launch();
  it.go('pause', 'resumeFromPause');
  expect(it.areas()).toContain('gearChange');
  it.down(66, 66);
  it.up(66, 66);
  expect(it.areas()).toContain('resumeFromPause');
  it.go('resumeFromPause');

  it.go('pause', 'restartFromPause');
  expect([it.areas(), told(it).at(-1)]).toEqual([[], ['EVENT_LEVELFAIL', { levelName: '2', reason: 'draw' }]]);
  it.frames.play(60);
  expect([it.studio.gameState, race.user.progress < 0.1]).toEqual(['race', true]);
  await it.host.answer(false);
  expect(it.game.scene!.race).not.toBe(race);
  it.go('pause', 'quitFromPause');
  await it.host.answer();
  expect([it.studio.gameState, it.text()]).toEqual(['start', RICH]);
});

test('scripts of the page can read and change the current race', async () => {
  const it = await openGame(RICH);
  const page = it.host.page as unknown as Record<string, () => void> & {
    manualPause: boolean;
    oRaceProgress: { userGear: number; userSpeed: number; userAccState: number };
  };
  page.userChangeGear!();
  it.go('gotoRaceSelectFromStart', 'gotoRaceStart');
  page.manualPause = true;
  expect(it.areas()).toContain('resumeFromPause');
  page.manualPause = false;
  page.raceStarted!();
  page.userChangeGear!();
  page.oRaceProgress = { ...page.oRaceProgress, userSpeed: 90 };
  expect([it.game.scene!.race.user.gear, it.game.scene!.race.user.speed]).toEqual([2, 90]);
  page.userRaceComplete!();
  page.userRevEvent!();
  page.userChangeGear!();
  expect(page.oRaceProgress).toMatchObject({ userGear: 2, userAccState: 2 });
});

test('the result waits for an advert of any length, but not for a host that never answers', async () => {
  const it = await openGame(RICH);
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
  it.go('gotoRaceSelectFromStart', 'gotoRaceStart');
  it.finish(1500, 2000);
  it.frames.play(2);
  const page = it.host.page as Record<string, () => void>;
  page.qorvela_onPauseRequested!();
  await vi.advanceTimersByTimeAsync(60_000);
  expect(it.areas()).toEqual(['mute']);
  page.qorvela_onResumeRequested!();
  await vi.advanceTimersByTimeAsync(16_000);
  expect(it.areas()).toContain('gotoRaceSelectFromComplete');
});

test('career races and quick races share one panel', async () => {
  const it = await openGame(RICH);
  expect(it.go('gotoRaceSelectFromStart', 'switchQuickRaceFromCareer')).toBe('quickRacePreview');
  expect(it.game.raceType).toBe('quickRaceEasy');
  it.sounds.played.length = 0;
  it.go('easyQuickRace', 'doNothing');
  expect(it.sounds.played).toEqual([]);
  it.go('hardQuickRace');
  expect([it.game.raceType, it.game.panel.oRaceData?.distance]).toEqual(['quickRaceHard', 750]);
  expect(it.go('switchCareerFromQuickRace')).toBe('careerPreview');
  expect(told(it).filter((name) => name === 'SCREEN_LEVELINTRO')).toHaveLength(1);
  it.game.aUserGarageData[0]!.engineUpgrade = 3;
  it.go('switchQuickRaceFromCareer');
  expect(it.game.raceType).toBe('quickRaceMedium');
});

test("the player can buy, select and sell cars, and a selection that wasn't stored is forgotten", async () => {
  const it = await openGame(RICH);
  const { game } = it;
  it.go('gotoGarageFromStart');
  expect(it.areas()).not.toContain('sellCar');
  it.go('gotoShopFromGarage');
  expect([game.curShopCarId, it.go('shopBuy')]).toEqual([1, 'garage']);
  expect(it.text()).toBe('87205,350,22,1,4,9000,2000,2,000000000000000000,010000000000000000');
  it.go('garageScrollLeft');
  expect(game.userCar!.oCarTypeData.body).toBe(0);
  expect(() => it.go('garageScrollLeft')).not.toThrow();
  expect(game.oUserCareerData.curCarId).toBe(0);
  const { initStartScreen } = it.host.page as { initStartScreen: () => void };
  initStartScreen();
  expect(game.oUserCareerData.curCarId).toBe(1);
  it.go('gotoGarageFromStart', 'sellCar');
  expect(it.text()).toBe('89301,350,22,0,4,9000,2000,2,000000000000000000');
});

test("a look can be tried and bought, and one that isn't bought disappears when the phone is turned", async () => {
  const it = await openGame(RICH);
  const { game } = it;
  const car = game.aUserGarageData[0]!;
  const cell = (k: number) => {
    const area = it.studio.userInput.aHitAreas.filter(({ id }) => id === 'customiseSelect')[k]!;
    const [x, y] = area.middle(it.studio.canvas);
    it.down(x, y);
    it.up(x, y);
  };
  it.go('gotoGarageFromStart', 'gotoCustomiseFromGarage');
  cell(2);
  expect(car.colour).toBe(2);
  cell(5);
  expect(car.colour).toBe(2);
  it.go('customiseBuy', 'rimsTab', 'customiseScrollRight');
  cell(5);
  expect([car.rims, game.curCustomiseButHighlight]).toEqual([6, 6]);
  it.go('shadowTab');
  expect(car.rims).toBe(0);
  cell(1);
  expect(car.shadow).toBe(1);
  const { causes } = it.studio.running;
  causes.add('turned');
  causes.remove('turned');
  expect([it.studio.gameState, car.shadow, car.colour]).toEqual(['customise', 0, 2]);
  cell(1);
  expect(it.go('backToGarageFromCustomise')).toBe('garage');
  expect([car.colour, car.shadow, it.text()]).toEqual([2, 0, '89900,350,22,0,4,9000,2000,1,000200000000000000']);
});

test("a double tap starts a race, but doesn't leave the garage after the player has bought a car", async () => {
  const it = await openGame(RICH, true);
  const tapTwice = (x: number, y: number) => {
    for (let tap = 0; tap < 2; tap++) {
      it.down(x, y);
      it.up(x, y);
    }
    it.frames.play(0.4);
    return it.studio.gameState;
  };
  it.go('gotoGarageFromStart');
  // The button back to the garage is in the same place as the button that opened the shop.
  expect(tapTwice(102, 414)).toBe('shop');
  it.go('shopScrollRight');
  expect(tapTwice(102, 414)).toBe('garage');
  it.go('gotoShopFromGarage');
  expect(tapTwice(600, 390)).toBe('garage');
  it.go('gotoRaceSelectFromGarage', 'gotoGarageFromRaceSelect', 'gotoRaceSelectFromGarage');
  expect(tapTwice(614, 377)).toBe('race');
});

test("the credits reset the record but keep the mute setting, and the host's pause blocks muting", async () => {
  const it = await openGame(RICH);
  it.studio.presence.qorvelaPauseActive = true;
  it.go('mute');
  expect(it.studio.audio.muted).toBe(false);
  it.studio.presence.qorvelaPauseActive = false;
  it.go('mute', 'credits', 'clearData');
  expect([it.studio.gameState, it.game.firstRun]).toEqual(['start', true]);
  expect([it.text(), it.studio.store.read('muted')]).toEqual(['250,100,11,0,0,0,0,1,000000000000000000', '1']);
});

test('progress from another window is loaded when the player comes back', async () => {
  const it = await openGame();
  it.go('gotoGarageFromStart');
  it.studio.running.causes.add('hidden');
  it.studio.store.write('haldorixv4', RICH);
  it.studio.running.causes.remove('hidden');
  expect([it.game.oUserCareerData.cash, it.studio.gameState]).toEqual([90000, 'garage']);
  it.go('gotoUpgradeFromGarage', 'upgradeBuy');
  expect(it.text()).toBe('89850,350,22,0,4,9000,2000,1,000000000100000000');

  // Paint that was bought in the other window stays on the car, even while the player tries other paints.
  it.go('backToGarageFromUpgrade', 'gotoCustomiseFromGarage');
  it.studio.store.write('haldorixv4', RICH.replace(',0000', ',0002'));
  window.dispatchEvent(new Event('storage'));
  expect(it.game.aUserGarageData[0]!.colour).toBe(2);

  // The other window has won the same race. The player still gets a prize for it, but the career doesn't skip a race.
  it.go('backToGarageFromCustomise', 'gotoRaceSelectFromGarage', 'gotoRaceStart');
  it.studio.store.write('haldorixv4', RICH.replace(',22,', ',23,'));
  window.dispatchEvent(new Event('storage'));
  it.finish(1500, 1530);
  const { totalReward } = it.game.scene!.oRaceProgress;
  expect(it.text()!.split(',').slice(0, 5)).toEqual([String(90000 + totalReward), expect.anything(), '23', '0', '5']);
});

test('scripts of the page can turn all sound off and on, and a press proves that the page is visible', async () => {
  const it = await openGame(RICH);
  const { gameAudio } = it.host.page as { gameAudio: { muted: boolean } };
  const { causes, silence } = it.studio.running;
  gameAudio.muted = true;
  expect([gameAudio.muted, silence.any]).toEqual([true, true]);
  gameAudio.muted = false;
  expect([gameAudio.muted, silence.any]).toEqual([false, false]);
  causes.add('hidden');
  gameAudio.muted = true;
  it.go('credits');
  expect(silence.any).toBe(false);
  gameAudio.muted = false;
  it.go('mute');
  expect(gameAudio.muted).toBe(true);
});
