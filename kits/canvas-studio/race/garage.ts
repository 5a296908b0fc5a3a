import type { CareerRecord } from './career.ts';
import type { Machine } from './machine.ts';
import { MOST_STEPS, type Steps, UPGRADE_TABS, UPGRADES, type UpgradeTab } from './upgrades.ts';

export interface Looks {
  colour: number;
  rims: number;
  /** For a car: the shadow or light below it. For a truck: its flag. */
  shadow: number;
}
export type LookTab = keyof Looks;
export const LOOK_TABS = ['colour', 'rims', 'shadow'] as const satisfies LookTab[];

/** A vehicle in the garage. */
export interface Vehicle extends Machine, Looks, Steps {}

/** The player's career and vehicles. */
export interface Owner<Kind extends Vehicle = Vehicle> {
  oUserCareerData: CareerRecord;
  aUserGarageData: Kind[];
}

/** The vehicle that the player races with. */
export const currentVehicle = <Kind extends Vehicle>({ oUserCareerData, aUserGarageData }: Owner<Kind>): Kind =>
  aUserGarageData[oUserCareerData.curCarId]!;

export const ownsModel = ({ aUserGarageData }: Owner, body: number): boolean =>
  aUserGarageData.some((vehicle) => vehicle.body === body);

export const stepsOf = (vehicle: Steps, tab: UpgradeTab): number => vehicle[UPGRADES[tab].steps];

/** Takes money from the player. Returns false if there isn't enough. */
export function pay({ oUserCareerData: career }: Owner, cost: number): boolean {
  if (cost > career.cash) return false;
  career.cash -= cost;
  return true;
}

/** Buys a vehicle, which becomes the current one. A player can own only one of each model. */
export function buyVehicle<Kind extends Vehicle>(player: Owner<Kind>, vehicle: Kind, cost: number): boolean {
  if (ownsModel(player, vehicle.body) || !pay(player, cost)) return false;
  const { oUserCareerData: career, aUserGarageData: garage } = player;
  garage.push(vehicle);
  career.curCarId = garage.length - 1;
  career.carsOwned += 1;
  return true;
}

/** Sells the current vehicle, unless it is the only one. */
export function sellVehicle({ oUserCareerData: career, aUserGarageData: garage }: Owner, price: number): boolean {
  if (garage.length < 2) return false;
  career.cash += price;
  garage.splice(career.curCarId, 1);
  career.curCarId = garage.length - 1;
  return true;
}

/** Buys the next step of an upgrade for the current vehicle. `updateStats` then calculates the vehicle's stats. */
export function buyStep(player: Owner, tab: UpgradeTab, cost: number): boolean {
  const vehicle = currentVehicle(player);
  if (stepsOf(vehicle, tab) >= MOST_STEPS || !pay(player, cost)) return false;
  vehicle[UPGRADES[tab].steps] += 1;
  return true;
}

/**
 * Whether the game should suggest upgrades: the current vehicle has fewer than four steps of each, and the player has
 * more money than `price`.
 */
export function canImprove(player: Owner, price: number): boolean {
  const vehicle = currentVehicle(player);
  return UPGRADE_TABS.every((tab) => stepsOf(vehicle, tab) < 4) && player.oUserCareerData.cash > price;
}
