import { expect, test } from 'vitest';
import { mostDefeats } from '../../../kits/canvas-studio/race/career.fixture.ts';
import { driveRace } from '../../../kits/canvas-studio/race/driver.fixture.ts';
import { currentVehicle } from '../../../kits/canvas-studio/race/garage.ts';
import { getRating } from '../../../kits/canvas-studio/race/machine.ts';
import { UPGRADE_TABS } from '../../../kits/canvas-studio/race/upgrades.ts';
import { seeded } from '../../../platform/random.ts';
import { testStore } from '../../../tools/bed/fakes.ts';
import { aCarBaseData } from './catalogue.ts';
import {
  buyLook,
  buyTruck,
  buyUpgrade,
  lookCost,
  sellCost,
  sellTruck,
  shouldUpgrade,
  tryLook,
  upgradeCost,
} from './garage.ts';
import { ALL_PINS, isAllWon, isOpen, type Journey, lastPage, type Pin, pinsPerMap } from './map.ts';
import { getDifficulty, getEnemy, getJumpArray, getRaceData } from './opponents.ts';
import type { Player } from './player.ts';
import { TruckRecord } from './record.ts';
import { newPrize, settleRace } from './result.ts';

const FIRST_MAP = '0511,1,1,.1600,1,2,.0700,1,2,.0300,1,2,.1300,1,2,.';
const FIRST = `0|100|11|0|0|0|0|1|100|0|${FIRST_MAP}|000000000000000000.0.0.0`;
const RULES = { launchWindow: 0.075, perfectShift: 0.4, goodShift: 0.6 };

/** A new player, with some values of the career changed. */
function playerWith(change: Partial<Player['oUserCareerData']> = {}) {
  const player = { pinPage: 0, newPinPage: false, gameComplete: false } as Player & Journey;
  const store = testStore();
  const record = new TruckRecord('brakkenfel', store, player);
  Object.assign(player, {
    oUserCareerData: { ...record.getCareerData(), ...change },
    aUserGarageData: record.getGarageData(),
    aPinDisplay: record.getPinData(),
  });
  return { player, record, store, career: player.oUserCareerData };
}

const race = (userFinishTime: number, enemyFinishTime: number, reward = 193) => ({
  ...newPrize({ reward, background: 0, aJumpPos: [] }),
  userFinishTime,
  enemyFinishTime,
  raceLength: 0.25,
  jumpBonus: 200,
});

test('the first opponent is always the same, and the race of a pin never changes', () => {
  const { player, career } = playerWith();
  const first = player.aPinDisplay[0]!;
  expect(getEnemy(career, 'career', first)).toMatchObject({ body: 1, colour: 1, rims: 2, shadow: 1, nitro: 0 });
  expect(getRaceData(career, 'career', first)).toMatchObject({ reward: 193, rating: 172, distance: 250 });
  expect(getEnemy(career, 'prevCareer', first).engine).not.toBe(getEnemy(career, 'career', first).engine);
  for (let careerStage = 1; careerStage < 22; careerStage++)
    for (let posId = 0; posId < 20; posId++) {
      const place = { careerStage, careerRace: 2, posId };
      const enemy = getEnemy(career, 'prevCareer', place);
      expect(aCarBaseData[enemy.body]).toBeDefined();
      expect(getRaceData(career, 'career', place)).toEqual(getRaceData(career, 'career', place));
      const ramps = getJumpArray(career, 'career', place);
      expect(ramps.length >= 2 && ramps.length <= 4 && ramps[0]! >= 0.1).toBe(true);
      expect(getDifficulty('career', place)).toBe(Math.max(0, Math.min(3, Math.floor((getRating(enemy) - 200) / 150))));
    }
});

test.each([
  { lead: 24, total: 193 + 19 + 200 + 50, levelNum: 139, careerRace: 2 },
  { lead: 200, total: 193 + 97 + 200 + 50, levelNum: 145, careerRace: 2 },
  { lead: 0, total: 193 + 19 + 200 + 50, levelNum: 139, careerRace: 2 },
  { lead: -1, total: 48 + 200 + 50, levelNum: 125, careerRace: 1 },
])('a lead of $lead hundredths of a second pays $total', ({ lead, total, levelNum, careerRace }) => {
  const { player, career } = playerWith();
  const result = race(1500, 1500 + lead);
  settleRace(player, 'career', result, seeded(1));
  expect(result.totalReward).toBe(total);
  expect(career).toMatchObject({ cash: total, levelNum, careerRace, totalDistance: 250, totalWinnings: total });
  expect(player.aPinDisplay.length).toBe(lead < 0 ? 5 : 6);
});

test('a player can win all pages race by race, everything is stored, and the last win counts once', () => {
  const { player, record, store, career } = playerWith();
  const random = seeded('career');
  const win = (pin: Pin) => {
    for (const one of player.aPinDisplay) one.selected = one === pin;
    settleRace(player, 'career', race(1, 2), random);
    record.setPinData();
    record.saveAll();
  };
  const pages: number[] = [];
  for (let wins = 1; wins <= ALL_PINS; wins++) {
    const open = player.aPinDisplay.filter(isOpen);
    expect(open.length).toBeGreaterThan(0);
    win(open[Math.floor(random() * open.length)]!);
    expect(player.newPinPage).toBe(wins % pinsPerMap === 0);
    if (player.newPinPage) pages.push(player.pinPage);
    player.newPinPage = false;
    const page = player.aPinDisplay.slice(pinsPerMap * player.pinPage);
    expect(new Set(page.map(({ posId }) => posId)).size).toBe(page.length);
  }
  expect(pages).toEqual([1, 2, 3, 4, 5, 6, 7, 8, 9, 9]);
  expect([player.gameComplete, career.racesWon]).toEqual([true, ALL_PINS]);
  settleRace(player, 'career', race(1, 2), random);
  expect([player.newPinPage, player.aPinDisplay.length]).toEqual([false, ALL_PINS]);

  const next = new TruckRecord('brakkenfel', store, player);
  expect([isAllWon(next.getPinData()), lastPage(next.getPinData())]).toEqual([true, 9]);
});

test("a repeated race pays, but doesn't change the map", () => {
  const { player, career } = playerWith({ careerStage: 2 });
  const before = JSON.stringify(player.aPinDisplay);
  settleRace(player, 'prevCareer', race(1, 2), seeded(1));
  expect([career.careerRace, career.racesWon, JSON.stringify(player.aPinDisplay)]).toEqual([1, 1, before]);
});

test('trucks and looks can be bought only once, parts cost more with each step, and a truck is sold for less', () => {
  const { player, career } = playerWith({ cash: 2795 + 380 });
  expect([buyTruck(player, 0), buyTruck(player, 2), buyTruck(player, 1)]).toEqual([false, false, true]);
  expect(career).toMatchObject({ cash: 380, curCarId: 1, carsOwned: 2 });
  const truck = currentVehicle(player);
  const fitted = { colour: 0, rims: 2, shadow: 0 };
  tryLook(truck, 'rims', fitted, 9);
  expect([fitted.rims, lookCost(truck, 'rims', 9)]).toEqual([2, 155]);
  expect([buyLook(player, 'rims', fitted, 155), buyLook(player, 'rims', fitted, 155)]).toEqual([true, false]);
  expect([career.cash, truck.aRimsOwned, aCarBaseData[1]!.aRimsOwned]).toEqual([225, [2, 9], [2]]);
  tryLook(truck, 'rims', fitted, 2);
  expect(fitted.rims).toBe(2);

  expect([buyUpgrade(player, 'engine'), upgradeCost(truck, 'engine')]).toEqual([true, 240]);
  expect([career.cash, truck.engine]).toEqual([25, 0.35]);
  expect(sellCost(truck)).toBe(Math.round(0.75 * 2795 + 40));
  expect([sellTruck(player), sellTruck(player), career.curCarId]).toEqual([true, false, 0]);

  Object.assign(career, { cash: 259, careerRace: 2 });
  expect(shouldUpgrade(player)).toBe(false);
  career.cash = 260;
  expect(shouldUpgrade(player)).toBe(true);
});

test('the record has an exact format, and is read back as it was stored', () => {
  const { player, record, store, career } = playerWith({ cash: 9999, careerStage: 10, fuelResetTime: 7 });
  expect(store.texts.get('brakkenfel')).toBe(FIRST);
  buyTruck(player, 5);
  buyTruck(player, 1);
  Object.assign(player.aUserGarageData[1]!, { colour: 2, shadow: 7, nitroUpgrade: 5, aColoursOwned: [0, 2] });
  record.saveAll();
  const text = `7204|100|101|1|0|0|0|2|100|7|${FIRST_MAP}|000000000000000000.0.0.0|010202070000000005.0,2.2.0`;
  expect(store.texts.get('brakkenfel')).toBe(text);
  const next = new TruckRecord('brakkenfel', store, player);
  expect([next.getCareerData(), next.getPinData()]).toEqual([career, player.aPinDisplay]);
  expect(next.getGarageData()[1]).toMatchObject({ gearNum: 6, nitro: 0.37, aColoursOwned: [0, 2], aRimsOwned: [2] });
  // If the stored looks of a truck are damaged, the player keeps the truck with its original looks.
  store.texts.set('brakkenfel', text.replace('0,2.2.0', '0,9'));
  const [, damaged] = new TruckRecord('brakkenfel', store, player).getGarageData();
  expect(damaged).toMatchObject({ body: 1, nitro: 0.37, aColoursOwned: [0], aRimsOwned: [2], aNeonOwned: [0] });
  next.resetData();
  expect(store.texts.get('brakkenfel')).toBe(FIRST);
});

test.each([
  ['rubbish', FIRST],
  [
    '900|250|38|5|x|10|20|1|35|0|0511|99.0.0.0|010000000000000000.0.2.0',
    `900|250|11|0|0|10|20|1|35|0|${FIRST_MAP}|010000000000000000.0.2.0`,
  ],
  // A map without an open race.
  [
    `5|100|47|0|1|5|5|1|100|0|${FIRST_MAP.replace('0511', '0540')}`,
    `5|100|47|0|1|5|5|1|100|0|${FIRST_MAP}|000000000000000000.0.0.0`,
  ],
])('from the damaged record %s all valid fields are kept', (text, sound) => {
  const record = new TruckRecord('brakkenfel', testStore({ brakkenfel: text }), {} as Player & Journey);
  expect(record.aLevelStore.join('|')).toBe(sound);
});

/** Share of races won by a player who changes gear at most `off` seconds too early or too late. */
function wins(player: Player & Journey, pin: Pin, off: number): number {
  const { oUserCareerData: career } = player;
  const { distance } = getRaceData(career, 'career', pin);
  const races = Array.from({ length: 20 }, (_, seed) =>
    driveRace({
      rules: RULES,
      user: currentVehicle(player),
      enemy: getEnemy(career, 'career', pin),
      raceLength: distance / 1000,
      seed,
      off,
    }),
  );
  return races.filter(({ user, enemy }) => user.finishTime <= enemy.finishTime).length / races.length;
}

test('beginners win the first race with the first truck, and later races need better parts', () => {
  const { player, career } = playerWith();
  expect(wins(player, player.aPinDisplay[0]!, 0.25)).toBeGreaterThan(0.8);
  Object.assign(career, { careerStage: 4, cash: 1e5 });
  const pin: Pin = { ...player.aPinDisplay[0]!, careerStage: 4, careerRace: 1 };
  expect(wins(player, pin, 0.05)).toBeLessThan(0.3);
  buyTruck(player, 3);
  for (const tab of UPGRADE_TABS) while (buyUpgrade(player, tab));
  expect(wins(player, pin, 0.1)).toBeGreaterThan(0.7);
});

test.each([1, 2, 3])(
  'an average player (seed %i) who sometimes repeats a won race never loses too often in a row',
  (seed) => {
    const { player } = playerWith();
    const random = seeded(seed);
    const tries = new Map<Pin, number>();
    const leads = new Map<Pin, number>();
    const most = mostDefeats({
      player,
      shop: { models: aCarBaseData.length, buy: buyTruck, sell: sellTruck, upgrade: buyUpgrade },
      rules: RULES,
      off: 0.1,
      seed,
      races: 150,
      next(defeats) {
        const career = player.oUserCareerData;
        const open = player.aPinDisplay.slice(pinsPerMap * player.pinPage).filter(isOpen);
        const fresh = open.reduce((a, b) => ((tries.get(b) ?? 0) < (tries.get(a) ?? 0) ? b : a));
        // The last race that the player won easily.
        const again = player.aPinDisplay.findLast((pin) => (leads.get(pin) ?? 0) > 150);
        const isAgain = defeats > 3 && defeats % 4 === 0 && again !== undefined;
        const [pin, type] = isAgain ? ([again, 'prevCareer'] as const) : ([fresh, 'career'] as const);
        tries.set(pin, (tries.get(pin) ?? 0) + 1);
        const data = getRaceData(career, type, pin);
        const raceLength = data.distance / 1000;
        return {
          enemy: getEnemy(career, type, pin),
          raceLength,
          settle({ user, enemy }) {
            for (const one of player.aPinDisplay) one.selected = one === pin;
            leads.set(pin, enemy.finishTime - user.finishTime);
            const times = { userFinishTime: user.finishTime, enemyFinishTime: enemy.finishTime };
            settleRace(
              player,
              type,
              { ...newPrize({ ...data, aJumpPos: [] }), ...times, raceLength, jumpBonus: 80 },
              random,
            );
          },
        };
      },
    });
    expect(most).toBeLessThanOrEqual(10);
    expect(player.pinPage).toBeGreaterThan(3);
  },
);
