import { currentVehicle } from '../../../kits/canvas-studio/race/garage.ts';
import type { UpgradeTab } from '../../../kits/canvas-studio/race/upgrades.ts';
import { buyUpgrade, upgradeCost } from '../rules/garage.ts';
import type { MonsterTrucks } from '../world.ts';
import { stage } from './garage.ts';
import { openMenu } from './menu.ts';
import { TruckElement } from './truck.ts';

export function changeUpgradeTab(game: MonsterTrucks, tab: UpgradeTab): void {
  game.upgradeTab = tab;
  game.curUpgradeCost = upgradeCost(currentVehicle(game), tab);
}

export function initUpgrade(game: MonsterTrucks): void {
  changeUpgradeTab(game, game.upgradeTab);
  game.userCar = new TruckElement(game, true, currentVehicle(game));
  openMenu(game, {
    state: 'upgrade',
    report: 'SCREEN_OTHER',
    title: 'upgrade',
    background: 'garage',
    below: stage(game, false),
    rects: [
      ['upgradeBuy', { aRect: [506, 367, 700, 450] }, {}],
      ['engineTab', { aRect: [23, 64, 111, 115] }, {}],
      ['accTab', { aRect: [117, 64, 206, 115] }, {}],
      ['wheelsTab', { aRect: [213, 64, 301, 115] }, {}],
      ['weightTab', { aRect: [309, 64, 396, 115] }, {}],
      ['nitroTab', { aRect: [403, 64, 491, 125] }, {}],
    ],
    buttons: [['backToMapFromUpgrade', game.pictures.button('backBut', [0, 0], [40, 425])]],
  });
}

export function upgradeBuy(game: MonsterTrucks): void {
  const { upgradeTab: tab } = game;
  if (!buyUpgrade(game, tab, game.curUpgradeCost)) return;
  game.praiseUpgrade();
  changeUpgradeTab(game, tab);
  game.saveDataHandler.saveAll();
}
