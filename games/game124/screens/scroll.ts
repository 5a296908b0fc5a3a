import { currentVehicle } from '../../../kits/canvas-studio/race/garage.ts';
import { stepped } from '../../../kits/canvas-studio/race/upgrades.ts';
import { aCarBaseData } from '../rules/catalogue.ts';
import { LOOKS, LOOKS_SHOWN } from '../rules/garage.ts';
import type { DragRacing } from '../world.ts';
import { CarElement } from './car.ts';

export type Direction = 'left' | 'right';

/** Selects the next car to the left or right for races. */
export function scrollGarage(game: DragRacing, direction: Direction): void {
  const { oUserCareerData: career, aUserGarageData: garage } = game;
  const next = stepped(career.curCarId, direction, garage.length);
  if (next === career.curCarId) return;
  career.curCarId = next;
  game.userCar = new CarElement(game, true, currentVehicle(game));
}

export function scrollShop(game: DragRacing, direction: Direction): void {
  const next = stepped(game.curShopCarId, direction, aCarBaseData.length);
  if (next === game.curShopCarId) return;
  game.curShopCarId = next;
  game.userCar = new CarElement(game, true, aCarBaseData[next]!);
}

export function scrollRims(game: DragRacing, direction: Direction): void {
  game.curRimScroll = stepped(game.curRimScroll, direction, LOOKS.rims - LOOKS_SHOWN + 1);
}
