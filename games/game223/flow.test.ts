// @vitest-environment happy-dom
import { afterEach, assert, beforeEach, expect, test, vi } from 'vitest';
import { openStudioGame } from '../../kits/canvas-studio/flow.fixture.ts';
import { openRaceGame } from '../../kits/canvas-studio/race/flow.fixture.ts';
import { config } from './config.ts';
import { start } from './start.ts';

beforeEach(() => void vi.spyOn(console, 'warn').mockImplementation(() => undefined));
afterEach(() => {
  vi.restoreAllMocks();
  vi.useRealTimers();
});

/** A record with ten won races, four open races on the second page, and enough money for everything. */
const WON = Array.from({ length: 10 }, (_, i) => `${String(i).padStart(2, '0')}40,1,${(i % 3) + 1},.`).join('');
const RICH = `90000|350|22|0|11|9000|2000|1|100|0|${WON}0010,2,1,.0110,2,2,.0210,2,3,.0310,3,1,.0400,3,2,.|000000000000000000.0.0.0`;

async function openGame(text?: string) {
  const it = await openRaceGame({ config, start, key: 'brakkenfel' }, text);
  return {
    ...it,
    /** Ends the race with these times. Then the host answers, with or without an advert. */
    async finish(userTime: number, enemyTime: number) {
      it.finish(userTime, enemyTime);
      await it.host.answer();
      it.frames.play(0.1);
    },
  };
}
type Game = Awaited<ReturnType<typeof openGame>>;

const told = ({ host }: Game) =>
  host.calls.map(([call, name, record]) => (call === 'showAd' ? call : record === undefined ? name : [name, record]));

test('the first race waits for the pedal, and the win is paid, stored and reported', async () => {
  const it = await openGame();
  expect(it.areas()).toEqual(['credits', 'gotoMapFromStart', 'moreGames', 'mute']);
  expect([it.go('gotoMapFromStart'), it.areas()]).toEqual(['raceSelect', ['mute', 'pinSelect']]);
  expect(it.go('pinSelect', 'gotoRaceStart')).toBe('race');
  const { hud, race } = it.game.scene!;
  it.frames.play(6);
  expect([hud.startLightState, hud.startTimerX, it.areas()]).toEqual([0, -200, ['accPedal', 'mute', 'pause']]);
  it.down(620, 200);
  it.move(625, 205);
  it.frames.play(0.3);
  expect(race.user.revs).toBeGreaterThan(0.3);
  it.up(625, 205);
  it.frames.play(4.2);
  expect([race.clockIsOn, it.areas()]).toEqual([true, ['gearChange', 'mute', 'pause']]);

  const { calls } = it.host;
  await it.finish(1500, 1530);
  expect(it.studio.gameState).toBe('raceComplete');
  const { totalReward, timeBonus, jumpBonus } = it.game.scene!.oRaceProgress;
  expect([timeBonus, totalReward]).toEqual([28, 193 + 28 + 50 + jumpBonus]);
  expect(it.text()).toMatch(/^271\|123\|12\|0\|1\|271\|250\|1\|100\|0\|0540,1,1,\.1611,1,2,\.0710,1,2,/);
  expect(it.areas()).toEqual(['gotoMapFromComplete', 'mute']);
  expect([it.go('gotoMapFromComplete'), it.game.firstRun]).toEqual(['raceSelect', false]);
  expect(it.areas()).toContain('gotoUpgradeFromRaceSelect');

  expect(calls.filter(([name]) => name === 'showAd')).toHaveLength(1);
  expect(told(it)).toEqual([
    'SCREEN_LEVELSELECT',
    'SCREEN_LEVELINTRO',
    ['EVENT_LEVELSTART', { levelName: '1' }],
    'SCREEN_LEVELRESULT',
    'showAd',
    ['EVENT_LEVELSUCCESS', { levelName: '1' }],
    ['EVENT_LEVELSCORE', { levelName: '1', levelScore: 271 }],
    'SCREEN_LEVELSELECT',
  ]);
});

test('a lost first race starts again, and after later defeats the player can buy better parts', async () => {
  const it = await openGame();
  it.go('gotoMapFromStart', 'pinSelect', 'gotoRaceStart');
  await it.finish(2000, 1500);
  expect([it.areas(), it.go('gotoMapFromComplete')]).toEqual([['gotoMapFromComplete', 'mute'], 'race']);
  expect(told(it).slice(-3)).toEqual([
    ['EVENT_LEVELFAIL', { levelName: '1', reason: 'dead' }],
    ['EVENT_LEVELSCORE', { levelName: '1', levelScore: 98 }],
    ['EVENT_LEVELRESTART', { levelName: '1' }],
  ]);

  const rich = await openGame(RICH);
  rich.go('gotoMapFromStart', 'pinSelect', 'gotoRaceStart');
  await rich.finish(2000, 1500);
  expect(rich.go('gotoUpgradeFromComplete', 'nitroTab', 'upgradeBuy')).toBe('upgrade');
  expect([rich.game.firstNitroStage, rich.game.aUserGarageData[0]!.nitro]).toEqual([1, 0.06]);
  rich.go('backToMapFromUpgrade', 'pinSelect', 'gotoRaceStart');
  const { race } = rich.game.scene!;
  race.launch();
  rich.frames.play(1);
  rich.go('nitroBoost');
  expect([race.user.boostTriggered, rich.areas().includes('nitroBoost')]).toEqual([true, false]);
});

test('the space bar changes gear when it is pressed, not when it is released, up to the top gear', async () => {
  const it = await openGame(RICH);
  it.go('gotoMapFromStart', 'pinSelect', 'gotoRaceStart');
  const { race } = it.game.scene!;
  race.launch();
  const press = (type: string) => window.dispatchEvent(new KeyboardEvent(type, { code: 'Space', key: ' ' }));
  for (let gear = 2; gear <= 6; gear++) {
    race.user.revs = 0.9;
    press('keydown');
    expect(race.user.gear).toBe(gear);
    race.user.revs = 0.9;
    press('keyup');
    expect(race.user.gear).toBe(gear);
  }
  expect(it.areas()).not.toContain('gearChange');
});

test("trucks slow down in the air above ramps, and only the player's best jump counts", async () => {
  const it = await openGame(RICH);
  it.go('gotoMapFromStart', 'pinSelect', 'gotoRaceStart');
  const { race, userCar, oRaceProgress: record } = it.game.scene!;
  race.launch();
  it.frames.play(3);
  const { speed } = race.user;
  expect(speed).toBeGreaterThan(5);
  record.userProgress = record.aJumpPos[0]!;
  const flight: number[] = [];
  for (let i = 0; i < 400 && !(flight.length && userCar.jumpState === 0); i++) {
    it.frames.play(1 / 60);
    if (userCar.jumpState === 1) flight.push(race.user.speed);
  }
  expect(flight.length / 60).toBeGreaterThan(0.5);
  expect(flight.at(-1)!).toBeLessThan(flight[0]!);
  expect(record.jumpBonus).toBeGreaterThan(150);
  expect(record.jumpBonus).toBeLessThan(400);
});

test("the race continues unchanged after a pause, and a race that the player leaves doesn't count", async () => {
  const it = await openGame(RICH);
  it.go('gotoMapFromStart', 'pinSelect', 'gotoRaceStart', 'pause');
  const { hud, race } = it.game.scene!;
  const before = hud.startTimerInc;
  it.frames.play(10);
  expect([hud.startTimerInc, it.areas()]).toEqual([
    before,
    ['pause', 'quitFromPause', 'restartFromPause', 'resumeFromPause'],
  ]);
  it.go('resumeFromPause');
  expect(it.areas()).toEqual(['accPedal', 'mute', 'pause']);
  race.launch();
  it.frames.play(1);
  it.go('pause', 'pause');
  expect(it.areas()).toEqual(['gearChange', 'mute', 'pause']);
  it.go('pause', 'restartFromPause');
  expect([it.game.scene!.race === race, told(it).at(-1)]).toEqual([false, ['EVENT_LEVELRESTART', { levelName: '2' }]]);
  const text = it.text();
  expect([it.go('pause', 'quitFromPause'), it.text()]).toEqual(['raceSelect', text]);
  it.frames.play(30);
  expect(it.studio.gameState).toBe('raceSelect');
});

test('a completed page of the map pays its bonus only once, and the player can turn the pages', async () => {
  const nine = WON.replace('0940,', '0921,');
  const it = await openGame(RICH.replace(/\|00.0,1,1.*?\|/, `|${nine}|`));
  it.go('gotoMapFromStart');
  const open = it.game.aPinDisplay.findIndex(({ state }) => state === 2);
  expect(open).toBe(9);
  const pins = it.studio.userInput.aHitAreas.filter(({ id }) => id === 'pinSelect');
  const [x, y] = pins.at(-1)!.middle(it.studio.canvas);
  it.down(x, y);
  it.up(x, y);
  it.go('gotoRaceStart');
  await it.finish(1500, 1530);
  const { cash } = it.game.oUserCareerData;
  it.go('gotoMapFromComplete');
  expect([it.game.pinPage, it.game.oUserCareerData.cash]).toEqual([1, cash + 1000]);
  expect(it.text()).toMatch(new RegExp(`^${cash + 1000}\\|`));
  it.go('mapLeftBut', 'mapRightBut');
  expect([it.game.oUserCareerData.cash, it.areas().includes('mapRightBut')]).toEqual([cash + 1000, false]);
});

test('trucks and looks can be bought, trucks can be sold, and a look that was only tried on is removed', async () => {
  const it = await openGame(RICH);
  const { game } = it;
  expect(it.go('gotoMapFromStart', 'gotoShopFromRaceSelect', 'shopScrollRight', 'shopBuy')).toBe('garage');
  expect([game.oUserCareerData.cash, game.aUserGarageData[1]!.body]).toEqual([90000 - 5995, 2]);
  expect(it.text()).toMatch(/\|020004000000000000\.0\.4\.0$/);
  expect(it.go('gotoCustomiseFromGarage', 'shadowTab')).toBe('customise');
  const cells = () => it.studio.userInput.aHitAreas.filter(({ id }) => id === 'customiseSelect');
  const choose = (cell: number) => {
    const [x, y] = cells()[cell]!.middle(it.studio.canvas);
    it.down(x, y);
    it.up(x, y);
  };
  expect(cells()).toHaveLength(9);
  it.go('customiseScrollRight');
  choose(2);
  expect(game.aUserGarageData[1]!.shadow).toBe(11);
  it.go('colourTab');
  expect([game.aUserGarageData[1]!.shadow, cells().length]).toEqual([0, 4]);
  choose(3);
  it.go('customiseBuy', 'rimsTab');
  choose(1);
  it.go('backToGarageFromCustomise');
  expect(game.aUserGarageData[1]).toMatchObject({ colour: 3, rims: 4, aColoursOwned: [0, 3] });
  expect(it.go('gotoGarageFromRaceSelect', 'garageScrollLeft', 'sellCar')).toBe('garage');
  expect([game.aUserGarageData.length, game.aUserGarageData[0]!.body, it.areas().includes('sellCar')]).toEqual([
    1,
    2,
    false,
  ]);
});

test('if sound fails to load, the game is silent and has no mute button', async () => {
  const it = await openGame();
  expect(it.studio.audio.audioType).toBe(1);
  it.sounds.has = (name) => name !== 'music';
  await (it.host.page as { preloadAudio: () => Promise<void> }).preloadAudio();
  expect(console.warn).toHaveBeenLastCalledWith('error while preloading audio');
  expect(it.studio.audio.audioType).toBe(0);
  expect(it.areas()).not.toContain('mute');
});

test('a button in the credits resets the record', async () => {
  const it = await openGame(RICH);
  it.go('credits', 'clearData');
  expect([it.studio.gameState, it.game.oUserCareerData.cash, it.game.aPinDisplay.length]).toEqual(['start', 0, 5]);
  expect(it.text()).toMatch(/^0\|100\|11\|/);
});

test('progress from another window is there when the player returns', async () => {
  const it = await openGame();
  it.go('gotoMapFromStart');
  it.studio.running.causes.add('hidden');
  it.studio.store.write('brakkenfel', RICH);
  it.studio.running.causes.remove('hidden');
  expect([it.game.oUserCareerData.cash, it.studio.gameState]).toEqual([90000, 'raceSelect']);
  expect(it.areas()).toContain('gotoShopFromRaceSelect');
});

test('a race pays money but keeps the map if another window has stored a newer record', async () => {
  const it = await openGame();
  it.go('gotoMapFromStart', 'pinSelect', 'gotoRaceStart');
  it.studio.store.write('brakkenfel', RICH);
  window.dispatchEvent(new Event('storage'));
  expect(it.studio.gameState).toBe('race');
  await it.finish(1500, 1530);
  const { totalReward } = it.game.scene!.oRaceProgress;
  const [cash, , position, , wins, , , , , , map] = it.text()!.split('|');
  expect([cash, position, wins, map]).toEqual([String(90000 + totalReward), '22', '12', RICH.split('|')[10]]);
});

test.each([
  ['', {}],
  [', even if nothing can be stored', { setItem: () => assert.fail('full') }],
])('a won race counts only once if the page is hidden during the advert%s', async (_, store) => {
  const it = await openGame();
  Object.assign((it.host.page.qorvela as { localStorage: object }).localStorage, store);
  it.go('gotoMapFromStart', 'pinSelect', 'gotoRaceStart');
  const { answer } = it.host;
  it.host.answer = async () => {
    it.studio.running.causes.add('hidden');
    expect([it.text()!.slice(0, 14), it.game.oUserCareerData.cash]).toEqual(['271|123|12|0|1', 0]);
    it.studio.running.causes.remove('hidden');
    await answer();
  };
  await it.finish(1500, 1530);
  expect(it.text()).toMatch(/^271\|123\|12\|0\|1\|271\|250\|1\|100\|0\|0540,1,1,\.1611,1,2,\.0710,1,2,/);
});

test('scripts of the page can create a truck at any time, but instruments only during a race', async () => {
  const { host } = await openGame(RICH);
  type Maker = new (...values: unknown[]) => { oCarTypeData: { aGearRatios: number[] }; startTimerX: number };
  const page = host.page as unknown as Record<'Elements', Record<string, Maker>> & {
    aCarBaseData: object[];
    initRace(): void;
  };
  const { Car, Hud } = page.Elements;
  expect(new Car!(true, { ...page.aCarBaseData[5] }).oCarTypeData.aGearRatios).toHaveLength(7);
  expect(() => new Hud!()).toThrow('race');
  page.initRace();
  expect(new Hud!().startTimerX).toBe(-200);
});

test('objects that scripts of the page create can be updated and drawn without arguments', async () => {
  const { host, studio, frames } = await openGame(RICH);
  type Maker = new (
    ...values: unknown[]
  ) => Record<'x' | 'y' | 'frameInc', number> & Record<'update' | 'render', () => void>;
  const page = host.page as unknown as {
    Elements: Record<string, Maker>;
    userCar: InstanceType<Maker>;
    initRace(): void;
  };
  page.initRace();
  frames.play(0.4);
  studio.ctx.drawImage = vi.fn();
  const sheet = studio.assetLib.getData('smoke');
  const made = ['Firework', 'Exhaust', 'Smoke', 'DustSpray'].map((name) => new page.Elements[name]!(sheet));
  for (const one of [...made, new page.Elements.ScrollGround!(), page.userCar]) {
    vi.mocked(studio.ctx.drawImage).mockClear();
    one.update();
    one.render();
    expect(studio.ctx.drawImage).toHaveBeenCalled();
  }
  for (const { x, y, frameInc } of made) expect([Number.isFinite(x + y), frameInc > 0]).toEqual([true, true]);
  expect(page.userCar.x).toBeCloseTo(350, -1);
});

test("a double click on BACK in the credits doesn't leave the game", async () => {
  const { leavesByDoubleClick } = await openStudioGame({ config, start });
  expect(leavesByDoubleClick('credits')).toBe(false);
});
