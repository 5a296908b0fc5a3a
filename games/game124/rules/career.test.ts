import { expect, test } from 'vitest';
import { mostDefeats } from '../../../kits/canvas-studio/race/career.fixture.ts';
import { driveRace } from '../../../kits/canvas-studio/race/driver.fixture.ts';
import { currentVehicle, type Owner } from '../../../kits/canvas-studio/race/garage.ts';
import { getRating } from '../../../kits/canvas-studio/race/machine.ts';
import { testStore } from '../../../tools/bed/fakes.ts';
import { aCarBaseData } from './catalogue.ts';
import {
  buyCar,
  buyLook,
  buyUpgrade,
  getCutomBonus,
  getSellCost,
  sellCar,
  shouldUpgrade,
  upgradeCost,
} from './garage.ts';
import { getEnemy, getMaxRaces, getRaceData, QUICK_RACES } from './opponents.ts';
import { DragRecord } from './record.ts';
import { gearShiftMultiplier, newPrize, settleRace, startMultiplier } from './result.ts';

const RULES = { launchWindow: 0.05, perfectShift: 0.2, goodShift: 0.4 };

/** A player with a new record, and with these changes to the career. */
function playerWith(change: Partial<Owner['oUserCareerData']> = {}) {
  const player = {} as Owner;
  const store = testStore();
  const record = new DragRecord('haldorixv4', store, player);
  Object.assign(player, { oUserCareerData: record.getCareerData(), aUserGarageData: record.getGarageData() });
  Object.assign(player.oUserCareerData, change);
  return { player, record, store, career: player.oUserCareerData };
}

/** Share of races that a player wins who changes gear up to this many seconds too early or too late. */
function wins(player: Owner, off: number): number {
  const { distance } = getRaceData(player, 'career');
  const races = Array.from({ length: 20 }, (_, seed) =>
    driveRace({
      rules: RULES,
      user: currentVehicle(player),
      enemy: getEnemy(player, 'career'),
      raceLength: distance / 1000,
      seed,
      off,
    }),
  );
  return races.filter(({ user, enemy }) => user.finishTime <= enemy.finishTime).length / races.length;
}

test('beginners can win the first stage with the first car, but the third stage needs better parts', () => {
  const { player, career } = playerWith();
  expect(wins(player, 0.25)).toBeGreaterThan(0.8);
  Object.assign(career, { careerStage: 3, careerRace: 3, cash: 5250 });
  expect(wins(player, 0.05)).toBeLessThan(0.2);
  for (const tab of ['engine', 'acc', 'wheels', 'weight', 'nitro'] as const) while (buyUpgrade(player, tab));
  expect([career.cash, wins(player, 0.05) > 0.6]).toEqual([0, true]);
});

test.each([
  { careerStage: 1, careerRace: 1, reward: 177, distance: 250 },
  { careerStage: 1, careerRace: 3, reward: 266, distance: 500 },
  { careerStage: 3, careerRace: 3, reward: 497, distance: 750 },
  { careerStage: 9, careerRace: 7, reward: 1188, distance: 1500 },
])('race $careerRace of stage $careerStage pays $reward', ({ reward, distance, ...position }) => {
  const { player } = playerWith(position);
  expect(getRaceData(player, 'career')).toMatchObject({ reward, distance });
  expect(getRaceData(player, 'career')).toEqual(getRaceData(player, 'career'));
});

test("opponents drive existing models, a stage's last race is harder, and quick races suit the player's car", () => {
  const { player, career } = playerWith();
  expect(getEnemy(player, 'career').nitro).toBe(0);
  for (let careerStage = 1; careerStage < 40; careerStage++)
    for (const careerRace of [1, 2, 3]) {
      Object.assign(career, { careerStage, careerRace });
      const enemy = getEnemy(player, 'career');
      expect(aCarBaseData[enemy.body]).toBeDefined();
      expect(Math.max(enemy.engine, enemy.gearBox, enemy.grip)).toBeLessThanOrEqual(0.99);
      expect([enemy.weight >= 0.15, enemy.nitro <= 0.85]).toEqual([true, true]);
    }
  Object.assign(career, { careerStage: 1, careerRace: 3 });
  expect(getEnemy(player, 'career').body).toBe(2);
  const ratings = QUICK_RACES.map((type) => getRaceData(player, type).rating);
  expect(ratings[0]! < ratings[1]! && ratings[1]! < ratings[2]!).toBe(true);
  expect(getEnemy(player, 'quickRaceEasy').body).toBe(0);
  player.aUserGarageData[0]!.body = 11;
  expect([getEnemy(player, 'quickRaceHard').body, getRaceData(player, 'quickRaceHard')]).toEqual([
    11,
    expect.objectContaining({ reward: 1800, distance: 750 }),
  ]);
});

test('the races of a stage visit all three places, and no opponent has the same car as a new player', () => {
  const { player, career } = playerWith();
  for (let careerStage = 1; careerStage <= 10; careerStage++) {
    const places = Array.from({ length: getMaxRaces({ ...career, careerStage }) }, (_, race) => {
      Object.assign(career, { careerStage, careerRace: race + 1 });
      const { body, colour } = getEnemy(player, 'career');
      expect([body, colour]).not.toEqual([0, 0]);
      return getRaceData(player, 'career').background;
    });
    expect(new Set(places).size).toBe(3);
  }
});

test.each([
  // A lead in hundredths of a second, the multipliers, and the prize for them.
  { lead: 30, start: 1.4, gears: 1.5, total: 529, levelNum: 144, careerRace: 2 },
  { lead: 0, start: 1, gears: 1, total: 245, levelNum: 120, careerRace: 2 },
  { lead: -1, start: 1, gears: 1, total: 94, levelNum: 108, careerRace: 1 },
])('a lead of $lead hundredths of a second pays $total', ({ lead, start, gears, total, levelNum, careerRace }) => {
  const { player, career } = playerWith();
  const race = {
    ...newPrize(getRaceData(player, 'career')),
    userFinishTime: 1500,
    enemyFinishTime: 1500 + lead,
    raceLength: 0.25,
    startMultiplier: start,
    gearShiftMultiplier: gears,
  };
  settleRace(player, 'career', race);
  expect(race.totalReward).toBe(total);
  expect(career).toMatchObject({ cash: 250 + total, levelNum, careerRace, totalDistance: 250, totalWinnings: total });
});

test("the last win of a stage opens the next stage, and a quick race doesn't change the career", () => {
  const { player, career } = playerWith({ careerStage: 3, careerRace: 3 });
  const race = () => ({
    ...newPrize({ reward: 100, background: 0 }),
    userFinishTime: 1,
    enemyFinishTime: 2,
    raceLength: 1,
  });
  settleRace(player, 'quickRaceHard', race());
  expect([career.careerStage, career.careerRace, career.racesWon]).toEqual([3, 3, 1]);
  settleRace(player, 'career', race());
  expect([career.careerStage, career.careerRace, career.racesWon]).toEqual([4, 1, 2]);
});

test('accurate launches and gear changes give higher multipliers', () => {
  expect([0.1, 0.2, 0.4, 1.6].map(startMultiplier)).toEqual([1.5, 1.4, 1.2, 1]);
  const prize = newPrize({ reward: 1, background: 0 });
  expect(gearShiftMultiplier(prize)).toBe(1);
  expect(gearShiftMultiplier({ ...prize, gearsShifted: 3, gearShiftMultiplierTotal: 1.9 + 1.7 + 1.5 })).toBe(1.5);
});

test('cars and parts need enough money, a car can be bought only once, and it is sold for less than its price', () => {
  const { player, career } = playerWith({ cash: 2795 + 150 });
  expect([buyCar(player, 0), buyCar(player, 2), buyCar(player, 1)]).toEqual([false, false, true]);
  expect(career).toMatchObject({ cash: 150, curCarId: 1, carsOwned: 2 });
  expect([buyUpgrade(player, 'engine'), buyUpgrade(player, 'acc'), upgradeCost(currentVehicle(player), 'acc')]).toEqual(
    [false, true, 200],
  );
  expect(aCarBaseData[1]!.accUpgrade).toBe(0);

  career.cash = 400;
  const fitted = { colour: 0, rims: 0, shadow: 0 };
  const car = currentVehicle(player);
  expect(buyLook(player, 'colour', fitted, 150)).toBe(false);
  car.colour = 2;
  expect([buyLook(player, 'colour', fitted, 150), fitted.colour, getCutomBonus(car)]).toEqual([true, 2, 20]);

  expect(getSellCost(car)).toBe(Math.round(0.75 * 2795 + 50));
  expect([sellCar(player), sellCar(player)]).toEqual([true, false]);
  expect(career).toMatchObject({ cash: 250 + 2146, curCarId: 0, carsOwned: 2 });
  career.cash = 300;
  expect(shouldUpgrade(player)).toBe(false);
  career.cash = 301;
  expect(shouldUpgrade(player)).toBe(true);
});

test('the cars have the ratings that the shop shows', () => {
  expect(aCarBaseData.map(getRating)).toEqual([190, 213, 226, 293, 358, 346, 372, 405, 392, 463, 422, 487]);
});

const FIRST = '250,100,11,0,0,0,0,1,000000000000000000';

test('the record has an exact format, and is read back as it was stored', () => {
  const { player, record, store, career } = playerWith({ cash: 9999, careerStage: 10 });
  expect(store.texts.get('haldorixv4')).toBe(FIRST);
  buyCar(player, 1);
  Object.assign(player.aUserGarageData[0]!, { colour: 3, rims: 14, nitroUpgrade: 5 });
  record.saveAll();
  const text = '7204,100,101,1,0,0,0,2,000314000000000005,010000000000000000';
  expect(store.texts.get('haldorixv4')).toBe(text);
  const next = new DragRecord('haldorixv4', store, player);
  expect(next.getCareerData()).toEqual(career);
  expect(next.getGarageData()[0]).toMatchObject({ gearNum: 6, rims: 14, nitro: 0.31 });
  // A car with a look that doesn't exist stays in the player's garage.
  store.texts.set('haldorixv4', text.replace('000314', '000399'));
  expect(new DragRecord('haldorixv4', store, player).getGarageData()[0]).toMatchObject({ rims: 14, nitro: 0.31 });
  next.resetData();
  expect(store.texts.get('haldorixv4')).toBe(FIRST);
});

test.each([
  ['rubbish', FIRST],
  ['900,250,38,0,5,10,20,1', '900,250,11,0,5,10,20,1,000000000000000000'],
  ['900,7,37,4,-5,x,20,1,12,990000000000000000,010203040000000000', '900,100,37,0,0,0,20,1,010203040000000000'],
])('the damaged record %s keeps its valid fields', (text, sound) => {
  const record = new DragRecord('haldorixv4', testStore({ haldorixv4: text }), {} as Owner);
  expect(record.aLevelStore.join()).toBe(sound);
});

test.each([1, 2, 3])(
  'an average player (seed %i) who sometimes drives a quick race never loses too many races in a row',
  (seed) => {
    const { player } = playerWith();
    const most = mostDefeats({
      player,
      shop: { models: aCarBaseData.length, buy: buyCar, sell: sellCar, upgrade: buyUpgrade },
      rules: RULES,
      off: 0.1,
      seed,
      races: 150,
      next(defeats) {
        const type = defeats > 3 && defeats % 2 === 0 ? 'quickRaceMedium' : 'career';
        const data = getRaceData(player, type);
        const raceLength = data.distance / 1000;
        return {
          enemy: getEnemy(player, type),
          raceLength,
          settle({ user, enemy }) {
            const times = { userFinishTime: user.finishTime, enemyFinishTime: enemy.finishTime };
            settleRace(player, type, { ...newPrize(data), ...times, raceLength, gearShiftMultiplier: 1.5 });
          },
        };
      },
    });
    expect(most).toBeLessThanOrEqual(10);
    expect(player.oUserCareerData.careerStage).toBeGreaterThan(7);
  },
);
