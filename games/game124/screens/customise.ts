import { currentVehicle, type LookTab } from '../../../kits/canvas-studio/race/garage.ts';
import { buyLook, customiseCost, LOOKS } from '../rules/garage.ts';
import type { DragRacing } from '../world.ts';
import { CarElement } from './car.ts';
import { openMenu } from './menu.ts';
import type { Direction } from './scroll.ts';

const CELLS = [
  [81, 156],
  [176, 251],
  [269, 348],
  [363, 440],
  [452, 531],
  [545, 623],
] as const;

export function changeCustomiseTab(game: DragRacing, tab: LookTab): void {
  game.undoLooks();
  game.customiseTab = tab;
  game.curRimScroll = 0;
  game.curCustomiseCost = customiseCost(currentVehicle(game), tab);
  game.curCustomiseButHighlight = game.oCustomiseSaveData[tab];
}

export function initCustomise(game: DragRacing): void {
  const { pictures, studio } = game;
  // If this screen is already open, the car may have looks that aren't bought. They must not become its own.
  if (studio.gameState !== 'customise') game.keepLooks();
  changeCustomiseTab(game, game.customiseTab);
  game.userCar = new CarElement(game, true, currentVehicle(game));
  openMenu(game, {
    state: 'customise',
    report: 'SCREEN_OTHER',
    title: 'SCREEN_CUSTOMIZE',
    background: 'garage',
    showsCar: true,
    rects: [
      ['colourTab', { aRect: [150, 69, 282, 123] }, {}],
      ['rimsTab', { aRect: [283, 69, 417, 123] }, {}],
      ['shadowTab', { aRect: [418, 69, 552, 123] }, {}],
      ...CELLS.map(([left, right], id) => ['customiseSelect', { aRect: [left, 141, right, 216] }, { id }] as const),
      ['customiseBuy', { aRect: [471, 345, 680, 430] }, {}],
    ],
    buttons: [
      ['backToGarageFromCustomise', pictures.button('backBut', [0, 0], [81, 414])],
      ['customiseScrollLeft', pictures.button('leftBut', [0, 0], [32, 180])],
      ['customiseScrollRight', pictures.button('rightBut', [0, 0], [668, 180])],
    ],
  });
}

/** Shows a look on the car, so that the player can try it before buying it. */
export function customiseSelect(game: DragRacing, cell: number): void {
  const { customiseTab: tab } = game;
  if (cell >= LOOKS[tab]) return;
  game.click();
  game.curCustomiseButHighlight = cell + game.curRimScroll;
  currentVehicle(game)[tab] = game.curCustomiseButHighlight;
}

export function customiseScroll(game: DragRacing, direction: Direction): void {
  if (game.customiseTab !== 'rims') return;
  game.click();
  game.panel.customiseScrollEvent(direction);
}

export function customiseBuy(game: DragRacing): void {
  if (!buyLook(game, game.customiseTab, game.oCustomiseSaveData, game.curCustomiseCost)) return;
  game.studio.audio.playSound('buy');
  game.saveDataHandler.saveAll();
}
