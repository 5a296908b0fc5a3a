import { currentVehicle } from '../../../kits/canvas-studio/race/garage.ts';
import type { UpgradeTab } from '../../../kits/canvas-studio/race/upgrades.ts';
import { buyUpgrade, upgradeCost } from '../rules/garage.ts';
import type { DragRacing } from '../world.ts';
import { openMenu } from './menu.ts';

export function changeUpgradeTab(game: DragRacing, tab: UpgradeTab): void {
  game.upgradeTab = tab;
  game.curUpgradeCost = upgradeCost(currentVehicle(game), tab);
}

export function initUpgrade(game: DragRacing): void {
  changeUpgradeTab(game, game.upgradeTab);
  openMenu(game, {
    state: 'upgrade',
    report: 'SCREEN_OTHER',
    title: 'SCREEN_UPGRADE',
    background: 'garage',
    rects: [
      ['upgradeBuy', { aRect: [471, 345, 680, 430] }, {}],
      ['engineTab', { aRect: [24, 66, 154, 125] }, {}],
      ['accTab', { aRect: [155, 66, 283, 125] }, {}],
      ['wheelsTab', { aRect: [284, 66, 414, 125] }, {}],
      ['weightTab', { aRect: [415, 66, 545, 125] }, {}],
      ['nitroTab', { aRect: [546, 66, 679, 125] }, {}],
    ],
    buttons: [['backToGarageFromUpgrade', game.pictures.button('backBut', [0, 0], [81, 414])]],
  });
}

export function upgradeBuy(game: DragRacing): void {
  const { upgradeTab: tab } = game;
  if (!buyUpgrade(game, tab, game.curUpgradeCost)) return;
  game.praiseUpgrade();
  changeUpgradeTab(game, tab);
  game.saveDataHandler.saveAll();
}
