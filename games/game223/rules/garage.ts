import {
  buyStep,
  buyVehicle,
  canImprove,
  currentVehicle,
  type Looks,
  type LookTab,
  pay,
  sellVehicle,
  stepsOf,
} from '../../../kits/canvas-studio/race/garage.ts';
import { UPGRADE_TABS, type UpgradeTab, updateStats } from '../../../kits/canvas-studio/race/upgrades.ts';
import { aCarBaseData, aCustomiseData, aUpgradeData, defaultConfig, newTruck, type Price } from './catalogue.ts';
import { isBeginner, type Player, type Truck } from './player.ts';

/** Number of rims or flags that are visible at a time. */
export const LOOKS_SHOWN = 9;
const OWNED = { colour: 'aColoursOwned', rims: 'aRimsOwned', shadow: 'aNeonOwned' } as const satisfies Record<
  LookTab,
  keyof Truck
>;

export const ownedLooks = (truck: Truck, tab: LookTab): number[] => truck[OWNED[tab]];

/** Price of step or look number `k`. */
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

/** Recalculates the stats of all trucks from their upgrades. */
export function refreshStats(trucks: Truck[]): void {
  for (const truck of trucks) updateStats(truck, aCarBaseData[truck.body]!, aUpgradeData[truck.body]!);
}

export const buyTruck = (player: Player, body: number): boolean =>
  buyVehicle(player, newTruck(body), aCarBaseData[body]!.cost);

export const sellTruck = (player: Player): boolean => sellVehicle(player, sellCost(currentVehicle(player)));

export function buyUpgrade(player: Player, tab: UpgradeTab, cost = upgradeCost(currentVehicle(player), tab)): boolean {
  const isBought = buyStep(player, tab, cost);
  if (isBought) refreshStats(player.aUserGarageData);
  return isBought;
}

/** Shows a look on the truck. If the truck already owns that look, it stays on. */
export function tryLook(truck: Truck, tab: LookTab, fitted: Looks, look: number): void {
  truck[tab] = look;
  if (ownedLooks(truck, tab).includes(look)) fitted[tab] = look;
}

/** Buys the look that the truck has on now. */
export function buyLook(player: Player, tab: LookTab, fitted: Looks, cost: number): boolean {
  const truck = currentVehicle(player);
  const look = truck[tab];
  const owned = ownedLooks(truck, tab);
  if (owned.includes(look) || fitted[tab] === look || !pay(player, cost)) return false;
  fitted[tab] = look;
  owned.push(look);
  return true;
}

/** Whether to send the player to the upgrades after a defeat, because there is enough money for better parts. */
export const shouldUpgrade = (player: Player): boolean =>
  canImprove(player, getUpgradeIncreaseCost(aUpgradeData[currentVehicle(player).body]!.engine, 3)) &&
  !isBeginner(player.oUserCareerData);
