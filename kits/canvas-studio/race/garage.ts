import type { CareerRecord } from './career.ts';
import type { Machine } from './machine.ts';
import { MOST_STEPS, type Steps, UPGRADE_TABS, UPGRADES, type UpgradeTab } from './upgrades.ts';

export interface Looks {
  colour: number;
  rims: number;
  /** What lies under a car, its shadow or a light; the flag of a truck. */
  shadow: number;
}
export type LookTab = keyof Looks;
export const LOOK_TABS = ['colour', 'rims', 'shadow'] as const satisfies LookTab[];

/** A vehicle as the garage keeps it. */
export interface Vehicle extends Machine, Looks, Steps {}

/** What a player has reached, and what he drives. */
export interface Owner<Kind extends Vehicle = Vehicle> {
  oUserCareerData: CareerRecord;
  aUserGarageData: Kind[];
}

/** The one that races. */
export const currentVehicle = <Kind extends Vehicle>({ oUserCareerData, aUserGarageData }: Owner<Kind>): Kind =>
  aUserGarageData[oUserCareerData.curCarId]!;

export const ownsModel = ({ aUserGarageData }: Owner, body: number): boolean =>
  aUserGarageData.some((vehicle) => vehicle.body === body);

export const stepsOf = (vehicle: Steps, tab: UpgradeTab): number => vehicle[UPGRADES[tab].steps];

/** Takes money if there is enough. */
export function pay({ oUserCareerData: career }: Owner, cost: number): boolean {
  if (cost > career.cash) return false;
  career.cash -= cost;
  return true;
}

/** Buys a vehicle, one of each model; it becomes the current one. */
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

/** Buys the current vehicle's next step of an upgrade. Its stats follow from `updateStats`. */
export function buyStep(player: Owner, tab: UpgradeTab, cost: number): boolean {
  const vehicle = currentVehicle(player);
  if (stepsOf(vehicle, tab) >= MOST_STEPS || !pay(player, cost)) return false;
  vehicle[UPGRADES[tab].steps] += 1;
  return true;
}

/** Whether the current vehicle lacks parts, and there is more money than this for them. */
export function canImprove(player: Owner, price: number): boolean {
  const vehicle = currentVehicle(player);
  return UPGRADE_TABS.every((tab) => stepsOf(vehicle, tab) < 4) && player.oUserCareerData.cash > price;
}
