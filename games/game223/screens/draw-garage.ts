import { currentVehicle, ownsModel } from '../../../kits/canvas-studio/race/garage.ts';
import { getRating, type Stats } from '../../../kits/canvas-studio/race/machine.ts';
import { UPGRADE_TABS, UPGRADES } from '../../../kits/canvas-studio/race/upgrades.ts';
import type { PictureName } from '../assets.ts';
import { aCarBaseData } from '../rules/catalogue.ts';
import { sellCost } from '../rules/garage.ts';
import type { TruckPanel } from './panel.ts';

/** Draws a truck's name, stats and rating. `top` is the y of the first bar. */
export function truckData(panel: TruckPanel, truck: Stats & { body: number }, top: number): void {
  panel.game.pictures.centred(`logo${truck.body}` as PictureName, 604, 102 + panel.posY);
  for (const [i, tab] of UPGRADE_TABS.entries()) panel.bar('fillBar', truck[UPGRADES[tab].stat], 557, top + 35 * i);
  panel.number(getRating(truck), 649, top + 170, 0.55);
}

export function garage(panel: TruckPanel): void {
  const { game } = panel;
  const truck = currentVehicle(game);
  panel.renderTopFlare();
  panel.backdrop(7);
  panel.status();
  game.pictures.centred(game.aUserGarageData.length > 1 ? 'sellBut' : 'lockedSellBut', 604, 183 + panel.posY);
  panel.price(sellCost(truck), 164);
  truckData(panel, truck, 238.7);
}

export function shop(panel: TruckPanel): void {
  const { game } = panel;
  const truck = aCarBaseData[game.curShopCarId]!;
  panel.renderTopFlare();
  panel.backdrop(1);
  truckData(panel, truck, 160);
  panel.status();
  panel.offer(truck.cost, ownsModel(game, truck.body));
}
