import {
  MOST_STEPS,
  totalSteps,
  UPGRADES,
  type UpgradeTab,
  updateStats,
} from '../../../kits/canvas-studio/race/upgrades.ts';
import { aCarBaseData, aUpgradeData } from './catalogue.ts';
import { type Car, currentCar, type Looks, type Player } from './player.ts';

export type CustomiseTab = keyof Looks;
export const CUSTOMISE_TABS = ['colour', 'rims', 'shadow'] as const satisfies CustomiseTab[];
/** How many of each look there are. */
export const LOOKS: Record<CustomiseTab, number> = { colour: 4, rims: 15, shadow: 5 };
/** This many of them show at a time. */
export const LOOKS_SHOWN = 6;
/** A look costs as much as the first step of this upgrade. */
const PRICED_AS: Record<CustomiseTab, UpgradeTab> = { colour: 'acc', rims: 'wheels', shadow: 'engine' };

export const upgradesOf = (car: Car) => aUpgradeData[car.body]!;
export const stepsOf = (car: Car, tab: UpgradeTab): number => car[UPGRADES[tab].steps];

export function upgradeCost(car: Car, tab: UpgradeTab): number {
  const { startCost, increaseAmount } = upgradesOf(car)[tab];
  return stepsOf(car, tab) * increaseAmount + startCost;
}

export const customiseCost = (car: Car, tab: CustomiseTab): number => upgradesOf(car)[PRICED_AS[tab]].startCost;

export const getSellCost = (car: Car): number =>
  Math.round(0.75 * aCarBaseData[car.body]!.cost + totalSteps(car) * upgradesOf(car).engine.increaseAmount);

/** Paid after each race for every look that isn't the factory's. */
export const getCutomBonus = (car: Car): number =>
  10 * (car.body + 1) * CUSTOMISE_TABS.filter((tab) => car[tab] !== aCarBaseData[car.body]![tab]).length;

export const ownsModel = ({ aUserGarageData }: Player, body: number): boolean =>
  aUserGarageData.some((car) => car.body === body);

/** Brings the stats of all cars in line with their steps. */
export function refreshStats(cars: Car[]): void {
  for (const car of cars) updateStats(car, aCarBaseData[car.body]!, aUpgradeData[car.body]!);
}

/** Takes money if there is enough. */
function pay({ oUserCareerData: career }: Player, cost: number): boolean {
  if (cost > career.cash) return false;
  career.cash -= cost;
  return true;
}

/** The new car becomes the current one. */
export function buyCar(player: Player, body: number): boolean {
  const { cost, ...car } = aCarBaseData[body]!;
  if (ownsModel(player, body) || !pay(player, cost)) return false;
  const { oUserCareerData: career, aUserGarageData: garage } = player;
  garage.push(car);
  career.curCarId = garage.length - 1;
  career.carsOwned += 1;
  return true;
}

/** Sells the current car, unless it is the only one. */
export function sellCar(player: Player): boolean {
  const { oUserCareerData: career, aUserGarageData: garage } = player;
  if (garage.length < 2) return false;
  career.cash += getSellCost(currentCar(player));
  garage.splice(career.curCarId, 1);
  career.curCarId = garage.length - 1;
  return true;
}

export function buyUpgrade(player: Player, tab: UpgradeTab, cost = upgradeCost(currentCar(player), tab)): boolean {
  const car = currentCar(player);
  if (stepsOf(car, tab) >= MOST_STEPS || !pay(player, cost)) return false;
  car[UPGRADES[tab].steps] += 1;
  refreshStats(player.aUserGarageData);
  return true;
}

/** Makes the look that is tried on the car's own. */
export function buyLook(player: Player, tab: CustomiseTab, fitted: Looks, cost: number): boolean {
  const car = currentCar(player);
  if (car[tab] === fitted[tab] || !pay(player, cost)) return false;
  fitted[tab] = car[tab];
  return true;
}

/** After a defeat, whoever has the money for better parts is shown the way to them. */
export function shouldUpgrade(player: Player): boolean {
  const car = currentCar(player);
  const { startCost, increaseAmount } = upgradesOf(car).engine;
  const hasBasics = Object.values(UPGRADES).every(({ steps }) => car[steps] < 4);
  return hasBasics && player.oUserCareerData.cash > 3 * increaseAmount + startCost;
}
