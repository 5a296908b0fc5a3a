import {
  MOST_STEPS,
  UPGRADE_TABS,
  UPGRADES,
  type UpgradeTab,
  updateStats,
} from '../../../kits/canvas-studio/race/upgrades.ts';
import { aCarBaseData, aCustomiseData, aUpgradeData, defaultConfig, newTruck, type Price } from './catalogue.ts';
import { currentTruck, isBeginner, type Looks, type LookTab, type Player, type Truck } from './player.ts';

/** This many rims or flags show at a time. */
export const LOOKS_SHOWN = 9;
const OWNED = { colour: 'aColoursOwned', rims: 'aRimsOwned', shadow: 'aNeonOwned' } as const satisfies Record<
  LookTab,
  keyof Truck
>;

export const stepsOf = (truck: Truck, tab: UpgradeTab): number => truck[UPGRADES[tab].steps];
export const ownedLooks = (truck: Truck, tab: LookTab): number[] => truck[OWNED[tab]];

/** What step or look number `k` costs. */
export function getUpgradeIncreaseCost({ startCost, increaseAmount }: Price, k: number): number {
  let cost = startCost;
  for (let i = 0; i < k; i++) cost *= increaseAmount;
  return Math.round(cost);
}

export const upgradeCost = (truck: Truck, tab: UpgradeTab): number =>
  getUpgradeIncreaseCost(aUpgradeData[truck.body]![tab], stepsOf(truck, tab));

export const lookCost = (truck: Truck, tab: LookTab, look: number): number =>
  getUpgradeIncreaseCost(aCustomiseData[truck.body]![tab], look);

export function sellCost(truck: Truck): number {
  const gains = UPGRADE_TABS.map((tab) => upgradeCost(truck, tab) - aUpgradeData[truck.body]![tab].startCost);
  const worth = 0.75 * aCarBaseData[truck.body]!.cost + gains.reduce((sum, gain) => sum + gain, 0);
  return Math.round(worth * defaultConfig.carSaleMultiplier);
}

export const ownsModel = ({ aUserGarageData }: Player, body: number): boolean =>
  aUserGarageData.some((truck) => truck.body === body);

/** Brings the stats of all trucks in line with their steps. */
export function refreshStats(trucks: Truck[]): void {
  for (const truck of trucks) updateStats(truck, aCarBaseData[truck.body]!, aUpgradeData[truck.body]!);
}

/** Takes money if there is enough. */
function pay({ oUserCareerData: career }: Player, cost: number): boolean {
  if (cost > career.cash) return false;
  career.cash -= cost;
  return true;
}

/** The new truck becomes the current one. */
export function buyTruck(player: Player, body: number): boolean {
  if (ownsModel(player, body) || !pay(player, aCarBaseData[body]!.cost)) return false;
  const { oUserCareerData: career, aUserGarageData: garage } = player;
  garage.push(newTruck(body));
  career.curCarId = garage.length - 1;
  career.carsOwned += 1;
  return true;
}

/** Sells the current truck, unless it is the only one. */
export function sellTruck(player: Player): boolean {
  const { oUserCareerData: career, aUserGarageData: garage } = player;
  if (garage.length < 2) return false;
  career.cash += sellCost(currentTruck(player));
  garage.splice(career.curCarId, 1);
  career.curCarId = garage.length - 1;
  return true;
}

export function buyUpgrade(player: Player, tab: UpgradeTab, cost = upgradeCost(currentTruck(player), tab)): boolean {
  const truck = currentTruck(player);
  if (stepsOf(truck, tab) >= MOST_STEPS || !pay(player, cost)) return false;
  truck[UPGRADES[tab].steps] += 1;
  refreshStats(player.aUserGarageData);
  return true;
}

/** Tries a look on; one that the truck owns becomes its own at once. */
export function tryLook(truck: Truck, tab: LookTab, fitted: Looks, look: number): void {
  truck[tab] = look;
  if (ownedLooks(truck, tab).includes(look)) fitted[tab] = look;
}

/** Makes the look that is tried on the truck's own. */
export function buyLook(player: Player, tab: LookTab, fitted: Looks, cost: number): boolean {
  const truck = currentTruck(player);
  const look = truck[tab];
  const owned = ownedLooks(truck, tab);
  if (owned.includes(look) || fitted[tab] === look || !pay(player, cost)) return false;
  fitted[tab] = look;
  owned.push(look);
  return true;
}

/** After a defeat, whoever has the money for better parts is shown the way to them. */
export function shouldUpgrade(player: Player): boolean {
  const truck = currentTruck(player);
  const hasBasics = UPGRADE_TABS.every((tab) => stepsOf(truck, tab) < 4);
  const price = getUpgradeIncreaseCost(aUpgradeData[truck.body]!.engine, 3);
  return hasBasics && player.oUserCareerData.cash > price && !isBeginner(player.oUserCareerData);
}
