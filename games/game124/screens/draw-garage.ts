import { currentVehicle, ownsModel } from '../../../kits/canvas-studio/race/garage.ts';
import { getRating, type Stats } from '../../../kits/canvas-studio/race/machine.ts';
import { UPGRADE_TABS, UPGRADES } from '../../../kits/canvas-studio/race/upgrades.ts';
import type { PictureName } from '../assets.ts';
import { aCarBaseData } from '../rules/catalogue.ts';
import { getSellCost } from '../rules/garage.ts';
import type { DragPanel } from './panel.ts';

/** Draws bars and numbers for the values of a car. (`left`, `top`) is the corner of the first bar. */
export function statBlock(panel: DragPanel, car: Stats, left: number, top: number): void {
  for (const [i, tab] of UPGRADE_TABS.entries()) {
    const value = car[UPGRADES[tab].stat];
    panel.bar(value, left, top + 25 * i);
    panel.small(Math.round(1000 * value), left + 150, top - 4.5 + 25 * i);
  }
  panel.small(getRating(car), left - 8, top + 126);
}

const logo = (panel: DragPanel, body: number) => {
  const { pictures } = panel.game;
  const name = `logo${body}` as PictureName;
  pictures.at(name, 190 - pictures.frame(name).width / 2, 92 + panel.posY);
};

/** Draws the price on the buy button, or covers the button if nothing can be bought. */
export function price(panel: DragPanel, cost: number, done: 'boughtOverlay' | 'fullOverlay' | null): void {
  const { pictures, oUserCareerData } = panel.game;
  if (done) {
    pictures.at(done, 477, 351 + panel.posY);
    return;
  }
  if (cost > oUserCareerData.cash) pictures.at('lockedOverlay', 469, 328 + panel.posY);
  panel.large(cost, 522, 389);
}

/** Shows a tip about the screen to players who have only one car. */
export function advise(panel: DragPanel, tip: 'shopScreenTip' | 'upgradeScreenTip' | 'customiseScreenTip'): void {
  if (panel.game.aUserGarageData.length === 1) panel.game.pictures.at(tip, 156, 383 + panel.posY);
}

export function garage(panel: DragPanel): void {
  const { game } = panel;
  const car = currentVehicle(game);
  panel.backdrop('panels2', 0);
  panel.status();
  if (game.aUserGarageData.length > 1) {
    game.pictures.centred('sellBut', 515, 249 + panel.posY);
    panel.small(getSellCost(car), 478, 250);
  }
  statBlock(panel, car, 444, 86);
  logo(panel, car.body);
}

export function shop(panel: DragPanel): void {
  const { game } = panel;
  const car = aCarBaseData[game.curShopCarId]!;
  panel.backdrop('panels2', 1);
  panel.status();
  statBlock(panel, car, 444, 86);
  logo(panel, car.body);
  price(panel, car.cost, ownsModel(game, car.body) ? 'boughtOverlay' : null);
  advise(panel, 'shopScreenTip');
}
