import { currentVehicle } from '../../../kits/canvas-studio/race/garage.ts';
import { newTruck } from '../rules/catalogue.ts';
import { buyTruck, sellTruck } from '../rules/garage.ts';
import type { MonsterTrucks } from '../world.ts';
import { openMenu } from './menu.ts';
import { putDown } from './scroll.ts';

/** Returns a function that draws the truck in the garage. Without `withBody` it leaves out the body and the flag. */
export function stage(game: MonsterTrucks, withBody = true): () => void {
  return () => {
    if (game.userCar) Object.assign(game.userCar, { x: 250, y: 375, scale: 1 }).render(withBody);
  };
}

export function initGarage(game: MonsterTrucks): void {
  const { pictures } = game;
  putDown(game, currentVehicle(game));
  openMenu(game, {
    state: 'garage',
    report: 'SCREEN_OTHER',
    title: 'garage',
    background: 'garage',
    below: stage(game),
    rects: game.aUserGarageData.length > 1 ? [['sellCar', { aRect: [506, 153, 700, 215] }, {}]] : [],
    buttons: [
      ['gotoMapFromGarage', pictures.button('backBut', [0, 0], [40, 425])],
      ['gotoUpgradeFromGarage', pictures.button('upgradeBut', [0, 0], [149, 425])],
      ['gotoCustomiseFromGarage', pictures.button('customiseBut', [0, 0], [283, 425])],
      ['gotoShopFromGarage', pictures.button('shopBut', [0, 0], [417, 425])],
      ['garageScrollLeft', pictures.button('leftBut', [0, 0], [21, 291])],
      ['garageScrollRight', pictures.button('rightBut', [0, 0], [488, 291])],
    ],
  });
}

export function sell(game: MonsterTrucks): void {
  if (!sellTruck(game)) return;
  game.studio.audio.playSound('buy');
  game.saveDataHandler.saveAll();
  initGarage(game);
  game.addFireworks(3, [480, 215, 100, 50], 1, 1.5);
}

export function initShop(game: MonsterTrucks): void {
  const { pictures } = game;
  putDown(game, newTruck(game.curShopCarId));
  openMenu(game, {
    state: 'shop',
    report: 'SCREEN_SHOP',
    background: 'dealerBg',
    below: stage(game),
    rects: [['shopBuy', { aRect: [506, 367, 700, 450] }, {}]],
    buttons: [
      ['backToMapFromShop', pictures.button('backBut', [0, 0], [40, 425])],
      ['shopScrollLeft', pictures.button('leftBut', [0, 0], [21, 291])],
      ['shopScrollRight', pictures.button('rightBut', [0, 0], [488, 291])],
    ],
  });
}

export function shopBuy(game: MonsterTrucks): void {
  if (!buyTruck(game, game.curShopCarId)) return;
  game.studio.audio.playSound('buy');
  game.saveDataHandler.saveAll();
  initGarage(game);
  game.addFireworks(10, [50, 50, 600, 350], 1, 1.5);
}
