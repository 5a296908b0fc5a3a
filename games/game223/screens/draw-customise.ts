import { drawPart } from '../../../kits/canvas-studio/frames.ts';
import { currentVehicle, LOOK_TABS } from '../../../kits/canvas-studio/race/garage.ts';
import type { PictureName } from '../assets.ts';
import { LOOKS_SHOWN, ownedLooks } from '../rules/garage.ts';
import type { TruckPanel } from './panel.ts';

function colours(panel: TruckPanel): void {
  const { pictures, curCustomiseButHighlight: chosen } = panel.game;
  const truck = currentVehicle(panel.game);
  for (let look = 0; look < 4; look++) {
    const [x, y] = [89 * (look % 2), 88 * Math.floor(look / 2) + panel.posY];
    pictures.centred(look === chosen ? 'customBgRect1' : 'customBgRect0', 561 + x, 164 + y);
    pictures.centred(`swatch${4 * truck.body + look}` as PictureName, 561 + x, 164 + y);
    if (truck.aColoursOwned.includes(look)) pictures.at('boughtMarker', 566 + x, 171 + y);
  }
}

/** Draws only the cloth of a flag. With its pole the flag would be too small. */
function flag(panel: TruckPanel, look: number, x: number, y: number): void {
  const { pictures } = panel.game;
  const name = `flag${look}` as PictureName;
  const frame = pictures.frame(name);
  const { width } = frame;
  const height = 0.7 * frame.height;
  drawPart(pictures.ctx, pictures.sheet(name).img, frame, [0, 0, width, height], x, y, width, height);
}

function rimsOrFlags(panel: TruckPanel): void {
  const { pictures, customiseTab: tab, curRimScroll, curCustomiseButHighlight: chosen } = panel.game;
  const owned = ownedLooks(currentVehicle(panel.game), tab);
  for (let cell = 0; cell < LOOKS_SHOWN; cell++) {
    const look = cell + curRimScroll;
    const [x, y] = [58 * (cell % 3), 58 * Math.floor(cell / 3) + panel.posY];
    pictures.centred(look === chosen ? 'customBgSquare1' : 'customBgSquare0', 547 + x, 150 + y);
    if (tab === 'rims') pictures.centred(`rim${look}` as PictureName, 547 + x, 150 + y, 0.3);
    else flag(panel, look, 524 + x, 133 + y);
    if (owned.includes(look)) pictures.at('boughtMarker', 539 + x, 142 + y);
  }
}

export function customise(panel: TruckPanel): void {
  const { game } = panel;
  const { pictures, customiseTab: tab, curCustomiseCost, curCustomiseButHighlight: chosen } = game;
  panel.renderTopFlare();
  panel.backdrop(2);
  panel.status();
  for (const [i, one] of LOOK_TABS.entries())
    pictures.centred(`customiseTab${one === tab ? 'On' : 'Off'}${i}` as PictureName, 537.5 + 66 * i, 82.5 + panel.posY);
  if (tab === 'colour') colours(panel);
  else rimsOrFlags(panel);
  panel.offer(curCustomiseCost, ownedLooks(currentVehicle(game), tab).includes(chosen));
}
