import { currentVehicle } from '../../../kits/canvas-studio/race/garage.ts';
import { aCarBaseData } from '../rules/catalogue.ts';
import { buyCar, sellCar } from '../rules/garage.ts';
import type { DragRacing } from '../world.ts';
import { CarElement } from './car.ts';
import { openMenu } from './menu.ts';

export function initGarage(game: DragRacing): void {
  const { pictures } = game;
  game.userCar = new CarElement(game, true, currentVehicle(game));
  openMenu(game, {
    state: 'garage',
    report: 'SCREEN_OTHER',
    title: 'SCREEN_GARAGE',
    background: 'garage',
    showsCar: true,
    rects: game.aUserGarageData.length > 1 ? [['sellCar', { aRect: [446, 215, 582, 278] }, {}]] : [],
    buttons: [
      ['gotoRaceSelectFromGarage', pictures.button('raceBut', [0, 0], [614, 377], { noMove: false })],
      ['gotoCustomiseFromGarage', pictures.button('customiseBut', [0, 0], [445, 414])],
      ['gotoUpgradeFromGarage', pictures.button('upgradeBut', [0, 0], [273, 414])],
      ['gotoShopFromGarage', pictures.button('shopBut', [0, 0], [102, 414])],
      ['garageScrollLeft', pictures.button('leftBut', [0, 0], [32, 245])],
      ['garageScrollRight', pictures.button('rightBut', [0, 0], [668, 245])],
    ],
  });
}

export function sell(game: DragRacing): void {
  if (!sellCar(game)) return;
  game.studio.audio.playSound('buy');
  game.saveDataHandler.saveAll();
  initGarage(game);
  game.addFireworks(3, [480, 215, 100, 50], 1, 1.5);
}

export function initShop(game: DragRacing): void {
  const { pictures } = game;
  game.userCar = new CarElement(game, true, aCarBaseData[game.curShopCarId]!);
  openMenu(game, {
    state: 'shop',
    report: 'SCREEN_SHOP',
    background: 'garage',
    showsCar: true,
    rects: [['shopBuy', { aRect: [471, 345, 680, 430] }, {}]],
    buttons: [
      ['backToGarageFromShop', pictures.button('backBut', [0, 0], [81, 414])],
      ['shopScrollLeft', pictures.button('leftBut', [0, 0], [32, 245])],
      ['shopScrollRight', pictures.button('rightBut', [0, 0], [668, 245])],
    ],
  });
}

export function shopBuy(game: DragRacing): void {
  if (!buyCar(game, game.curShopCarId)) return;
  game.studio.audio.playSound('buy');
  game.saveDataHandler.saveAll();
  initGarage(game);
  game.addFireworks(10, [50, 50, 600, 350], 1, 1.5);
}
