import { expect, test } from 'vitest';
import { memoryStore } from '../../../platform/storage.ts';
import { buyUpgrade, getDefaultLevel, getDefaultUserCar, isCarOpen, settleRace } from './career.ts';
import { aCarUpgradeData } from './cars.ts';
import { Garage } from './record.ts';

const KEY = 'velkarisqorvela';

test('a new record is stored at once, and a damaged record keeps its valid fields', () => {
  const store = memoryStore();
  expect([new Garage(store).curCash, store.read(KEY)]).toEqual([0, Array(115).fill(0).join()]);
  const garage = new Garage(memoryStore({ [KEY]: '700,5,x,9,-1,3,2' }));
  expect([garage.curCash, garage.aUserCarData[0], garage.aUserCarData[1]]).toEqual([
    700,
    [5, 0, 0, 0, 0],
    [2, 0, 0, 0, 0],
  ]);
  expect(garage.aLevelResultData).toEqual(Array(14).fill(Array(6).fill(0)));
});

test('every second won level wins a car, until the player has all cars', () => {
  const garage = new Garage(memoryStore());
  const won = Array.from({ length: 14 }, (_, level) => settleRace(garage, level, 0, 0).wonBonusCar);
  expect(won.flatMap((isWon, level) => (isWon ? [level] : []))).toEqual([1, 3, 5, 7, 9]);
  expect([getDefaultUserCar(garage), getDefaultLevel(garage)]).toEqual([5, 13]);
});

test('a level counts as won only once, and each car keeps its own best place on each level', () => {
  const garage = new Garage(memoryStore());
  expect([0, 1, 2, 3, 4, 5].map((place) => settleRace(garage, 0, 2, place).curWinnings)).toEqual([
    1000, 500, 333, 250, 200, 167,
  ]);
  settleRace(garage, 0, 0, 3);
  expect(garage.aLevelResultData[0]).toEqual([4, 0, 1, 0, 0, 0]);
  expect([settleRace(garage, 0, 0, 0).wonBonusCar, isCarOpen(garage, 1)]).toEqual([false, false]);
});

test('each step of an upgrade costs more than the last, the steps end at the best value, and all are stored', () => {
  const store = memoryStore({ [KEY]: '3200' });
  const garage = new Garage(store);
  const cash = Array.from({ length: 6 }, () => buyUpgrade(garage, 3, 1) && garage.curCash);
  expect(cash).toEqual([2900, 2450, 1850, 1000, 0, false]);
  expect(new Garage(store).aCarData[3]!.groundFriction).toBeCloseTo(aCarUpgradeData[3]!.groundFriction);
});
