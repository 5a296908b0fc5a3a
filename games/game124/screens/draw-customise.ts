import { currentVehicle, LOOK_TABS } from '../../../kits/canvas-studio/race/garage.ts';
import type { PictureName } from '../assets.ts';
import { getCutomBonus, LOOKS, LOOKS_SHOWN } from '../rules/garage.ts';
import type { DragRacing } from '../world.ts';
import { advise, price } from './draw-garage.ts';
import type { DragPanel } from './panel.ts';

/** Draws the content of a cell: a paint, a rim, or a light with its number. */
function sample(game: DragRacing, look: number, x: number, y: number): void {
  const { pictures, customiseTab: tab } = game;
  const { body } = currentVehicle(game);
  if (tab === 'colour') pictures.centred(`swatch${4 * body + look}` as PictureName, x, y);
  else if (tab === 'rims') pictures.centred(`rim${look}` as PictureName, x, y);
  else {
    game.cars[body]!.centred(`shadow${look as 0 | 1 | 2 | 3 | 4}`, x, y + 22, 0.15);
    pictures.glyph('numbers1', look + 1, x - 13, y - 22);
  }
}

export function customise(panel: DragPanel): void {
  const { game, posY } = panel;
  const { pictures, customiseTab: tab, curRimScroll, curCustomiseButHighlight: chosen } = game;
  panel.backdrop('panels2', 3);
  panel.status();
  for (const [i, one] of LOOK_TABS.entries()) {
    const name = `customiseTab${one === tab ? 'On' : 'Off'}${i as 0 | 1 | 2}` as const;
    pictures.at(name, 148 + 130 * i, 125 - pictures.frame(name).height + posY);
  }
  for (let k = 0; k < Math.min(LOOKS_SHOWN, LOOKS[tab]); k++) {
    const look = k + curRimScroll;
    const [x, y] = [118 + 93 * k, 180 + posY];
    pictures.centred(look === chosen ? 'customiseButOn' : 'customiseButOff', x, y);
    sample(game, look, x, y);
  }
  price(panel, game.curCustomiseCost, game.oCustomiseSaveData[tab] === chosen ? 'boughtOverlay' : null);
  if (getCutomBonus(currentVehicle(game)) < 30) advise(panel, 'customiseScreenTip');
}
