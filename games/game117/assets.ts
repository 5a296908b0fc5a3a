import type { AssetEntry } from '../../kits/canvas-studio/assets.ts';
import { sheetAssets, sheetsOf } from '../../kits/canvas-studio/pictures.ts';
import hudElements from './assets/tables/hudElements.json';
import scenery from './assets/tables/scenery.json';
import uiButs from './assets/tables/uiButs.json';
import uiElements from './assets/tables/uiElements.json';

export const sheets = sheetsOf({ uiButs, uiElements, hudElements, scenery });
/** Some areas have the same bollards. */
export const oImageIds = Object.assign(sheets.oImageIds, {
  bollard1: sheets.oImageIds.bollard0,
  bollard4: sheets.oImageIds.bollard2,
});
Object.assign(sheets.sheetOf, { bollard1: 'scenery', bollard4: 'scenery' });
export type PictureName = keyof typeof sheets.oImageIds;

const atlas = (name: string): AssetEntry => sheetAssets(sheets).find(({ id }) => id === name)!;
const picture = (id: string, file = `${id}.png`): AssetEntry => ({ id, file: `images/${file}` });
const each = (count: number, entry: (i: number) => AssetEntry) => Array.from({ length: count }, (_, i) => entry(i));
const spinning = { oAnims: { spin: [0, 1, 2, 3, 4, 5, 6, 7, 8] } };

export const assetList: readonly AssetEntry[] = [
  picture('titleBg', 'titleBg.jpg'),
  picture('splashLogo'),
  picture('flare'),
  atlas('uiButs'),
  atlas('uiElements'),
  atlas('hudElements'),
  ...each(5, (area) => picture(`road${area}`, `road${area}.jpg`)),
  ...each(5, (area) => picture(`ground${area}`, `ground${area}.jpg`)),
  ...each(9, (bike) => picture(`bike${bike}`)),
  picture('vehicle0', 'truck0_472x168.png'),
  ...each(5, (sky) => picture(`sky${sky}`)),
  picture('numbers', 'numbers_41x47.png'),
  picture('calendarNumbers', 'calendarNumbers_13x19.png'),
  picture('crash'),
  { ...picture('coin', 'coin_89x126.png'), ...spinning },
  { ...picture('bonusCoin', 'coin2_88x125.png'), ...spinning },
  picture('whoosh'),
  atlas('scenery'),
  picture('map', 'map.jpg'),
  picture('vehicle1', 'car0_383x165.png'),
  picture('vehicle2', 'car1_383x165.png'),
  picture('vehicle3', 'car2_392x130.png'),
  picture('vehicle4', 'car3_392x130.png'),
  picture('vehicle5', 'truck1_551x219.png'),
  picture('sun'),
  picture('garageBg', 'garageBg.jpg'),
];
