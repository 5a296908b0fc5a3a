import { currentVehicle } from '../../../kits/canvas-studio/race/garage.ts';
import { stepped } from '../../../kits/canvas-studio/race/upgrades.ts';
import { aCarBaseData, newTruck } from '../rules/catalogue.ts';
import { LOOKS_SHOWN } from '../rules/garage.ts';
import type { Truck } from '../rules/player.ts';
import type { MonsterTrucks } from '../world.ts';
import { TruckElement } from './truck.ts';

export type Direction = 'left' | 'right';

/** Shows a truck that drops into place. */
export function putDown(game: MonsterTrucks, truck: Truck): void {
  const element = new TruckElement(game, true, truck);
  element.staticLand();
  game.userCar = element;
}

/** Chooses the next truck to the left or right for the races. */
export function scrollGarage(game: MonsterTrucks, direction: Direction): void {
  const { oUserCareerData: career, aUserGarageData: garage } = game;
  const next = stepped(career.curCarId, direction, garage.length);
  if (next === career.curCarId) return;
  career.curCarId = next;
  putDown(game, currentVehicle(game));
}

export function scrollShop(game: MonsterTrucks, direction: Direction): void {
  const next = stepped(game.curShopCarId, direction, aCarBaseData.length);
  if (next === game.curShopCarId) return;
  game.curShopCarId = next;
  putDown(game, newTruck(next));
}

/** Turns between the two pages of rims or flags. */
export function scrollLooks(game: MonsterTrucks, direction: Direction): void {
  const goesOn = direction === 'right' && game.curRimScroll < LOOKS_SHOWN - 1;
  if (goesOn) game.click();
  game.curRimScroll = goesOn ? LOOKS_SHOWN : 0;
}
