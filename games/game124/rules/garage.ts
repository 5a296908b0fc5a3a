import {
  buyStep,
  buyVehicle,
  canImprove,
  currentVehicle,
  LOOK_TABS,
  type Looks,
  type LookTab,
  type Owner,
  pay,
  sellVehicle,
  stepsOf,
  type Vehicle,
} from '../../../kits/canvas-studio/race/garage.ts';
import { totalSteps, type UpgradeTab, updateStats } from '../../../kits/canvas-studio/race/upgrades.ts';
import { aCarBaseData, aUpgradeData } from './catalogue.ts';

/** Number of looks of each kind. */
export const LOOKS: Record<LookTab, number> = { colour: 4, rims: 15, shadow: 5 };
/** Number of looks that are visible at the same time. */
export const LOOKS_SHOWN = 6;
/** A look costs as much as the first step of this upgrade. */
const PRICED_AS: Record<LookTab, UpgradeTab> = { colour: 'acc', rims: 'wheels', shadow: 'engine' };

export const upgradesOf = (car: Vehicle) => aUpgradeData[car.body]!;

export function upgradeCost(car: Vehicle, tab: UpgradeTab): number {
  const { startCost, increaseAmount } = upgradesOf(car)[tab];
  return stepsOf(car, tab) * increaseAmount + startCost;
}

export const customiseCost = (car: Vehicle, tab: LookTab): number => upgradesOf(car)[PRICED_AS[tab]].startCost;

export const getSellCost = (car: Vehicle): number =>
  Math.round(0.75 * aCarBaseData[car.body]!.cost + totalSteps(car) * upgradesOf(car).engine.increaseAmount);

/** Bonus after each race, for every look that isn't the original one. Hosts' pages use the name as it is spelled. */
export const getCutomBonus = (car: Vehicle): number =>
  10 * (car.body + 1) * LOOK_TABS.filter((tab) => car[tab] !== aCarBaseData[car.body]![tab]).length;

/** Calculates the values of all cars from their upgrades. */
export function refreshStats(cars: Vehicle[]): void {
  for (const car of cars) updateStats(car, aCarBaseData[car.body]!, aUpgradeData[car.body]!);
}

export function buyCar(player: Owner, body: number): boolean {
  const { cost, ...car } = aCarBaseData[body]!;
  return buyVehicle(player, car, cost);
}

export const sellCar = (player: Owner): boolean => sellVehicle(player, getSellCost(currentVehicle(player)));

export function buyUpgrade(player: Owner, tab: UpgradeTab, cost = upgradeCost(currentVehicle(player), tab)): boolean {
  const isBought = buyStep(player, tab, cost);
  if (isBought) refreshStats(player.aUserGarageData);
  return isBought;
}

/** Buys the look that the player is trying. */
export function buyLook(player: Owner, tab: LookTab, fitted: Looks, cost: number): boolean {
  const car = currentVehicle(player);
  if (car[tab] === fitted[tab] || !pay(player, cost)) return false;
  fitted[tab] = car[tab];
  return true;
}

/** Whether a player who has lost a race has enough money for better parts. The result then leads to the upgrades. */
export function shouldUpgrade(player: Owner): boolean {
  const { startCost, increaseAmount } = upgradesOf(currentVehicle(player)).engine;
  return canImprove(player, 3 * increaseAmount + startCost);
}
