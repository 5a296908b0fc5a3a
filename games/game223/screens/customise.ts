import type { RectPlace } from '../../../kits/canvas-studio/hit-area.ts';
import { currentVehicle, type LookTab } from '../../../kits/canvas-studio/race/garage.ts';
import { LOOKS } from '../rules/catalogue.ts';
import { buyLook, lookCost, tryLook } from '../rules/garage.ts';
import type { MonsterTrucks } from '../world.ts';
import { stage } from './garage.ts';
import { openMenu } from './menu.ts';
import { putDown } from './scroll.ts';

/** A square grid of cells. `across`: cells in a row. Then the first cell, and the pixels from one cell to the next. */
const grid = (across: number, [x, y, w, h]: readonly number[], stepX: number, stepY: number): RectPlace[] =>
  Array.from({ length: across * across }, (_, id) => {
    const left = x! + stepX * (id % across);
    const top = y! + stepY * Math.floor(id / across);
    return { aRect: [left, top, left + w!, top + h!] };
  });
const COLOURS = grid(2, [521, 123, 78, 82], 89, 88);
const OTHERS = grid(3, [521, 124, 51, 51], 58, 58);

export function updateCustomiseCost(game: MonsterTrucks): void {
  game.curCustomiseCost = lookCost(currentVehicle(game), game.customiseTab, game.curCustomiseButHighlight);
}

export function changeCustomiseTab(game: MonsterTrucks, tab: LookTab): void {
  const { studio } = game;
  game.undoLooks();
  game.customiseTab = tab;
  game.curRimScroll = 0;
  game.curCustomiseButHighlight = game.oCustomiseSaveData[tab];
  updateCustomiseCost(game);
  studio.userInput.removeHitArea('customiseSelect');
  for (const [id, place] of (tab === 'colour' ? COLOURS : OTHERS).entries())
    studio.addRect('customiseSelect', place, { id });
}

export function initCustomise(game: MonsterTrucks): void {
  const { pictures, studio } = game;
  // If this screen is already open, looks that aren't paid for are removed first.
  if (studio.gameState === 'customise') game.undoLooks();
  game.keepLooks();
  putDown(game, currentVehicle(game));
  openMenu(game, {
    state: 'customise',
    report: 'SCREEN_OTHER',
    title: 'customise',
    background: 'garage',
    below: stage(game),
    rects: [
      ['colourTab', { aRect: [507, 56, 567, 107] }, {}],
      ['rimsTab', { aRect: [573, 56, 632, 107] }, {}],
      ['shadowTab', { aRect: [639, 56, 697, 107] }, {}],
      ['customiseBuy', { aRect: [506, 367, 700, 450] }, {}],
    ],
    buttons: [
      ['backToGarageFromCustomise', pictures.button('backBut', [0, 0], [40, 425])],
      ['customiseScrollRight', pictures.button('rightMiniBut', [0, 0], [662, 327])],
    ],
  });
  changeCustomiseTab(game, game.customiseTab);
}

/** Shows a look on the truck. */
export function customiseSelect(game: MonsterTrucks, cell: number): void {
  const { customiseTab: tab } = game;
  const look = cell + game.curRimScroll;
  if (look >= LOOKS[tab]) return;
  game.click();
  game.curCustomiseButHighlight = look;
  updateCustomiseCost(game);
  tryLook(currentVehicle(game), tab, game.oCustomiseSaveData, look);
}

export function customiseScroll(game: MonsterTrucks): void {
  if (game.customiseTab !== 'colour') game.panel.customiseScrollEvent('right');
}

export function customiseBuy(game: MonsterTrucks): void {
  if (!buyLook(game, game.customiseTab, game.oCustomiseSaveData, game.curCustomiseCost)) return;
  game.studio.audio.playSound('buy');
  game.addFireworks(3, [475, 340, 200, 100], 1, 1.5);
  game.saveDataHandler.saveAll();
}
