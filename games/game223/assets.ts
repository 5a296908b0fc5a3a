import type { AssetEntry } from '../../kits/canvas-studio/assets.ts';
import { sheetAssets, sheetsOf } from '../../kits/canvas-studio/pictures.ts';
import carLogos from './assets/tables/carLogos.json';
import colours from './assets/tables/colours.json';
import flags from './assets/tables/flags.json';
import hudElements from './assets/tables/hudElements.json';
import titleElements from './assets/tables/titleElements.json';
import truck0 from './assets/tables/truck0.json';
import truck1 from './assets/tables/truck1.json';
import truck2 from './assets/tables/truck2.json';
import truck3 from './assets/tables/truck3.json';
import truck4 from './assets/tables/truck4.json';
import truck5 from './assets/tables/truck5.json';
import truck6 from './assets/tables/truck6.json';
import truck7 from './assets/tables/truck7.json';
import truck8 from './assets/tables/truck8.json';
import truck9 from './assets/tables/truck9.json';
import truck10 from './assets/tables/truck10.json';
import truck11 from './assets/tables/truck11.json';
import truckElements from './assets/tables/truckElements.json';
import uiButs from './assets/tables/uiButs.json';
import uiElements from './assets/tables/uiElements.json';

export const sheets = sheetsOf({
  uiButs,
  uiElements,
  colours,
  hudElements,
  carLogos,
  truckElements,
  titleElements,
  flags,
});
export type PictureName = keyof typeof sheets.oImageIds;

/** All trucks name their bodies alike: each has a sheet of its own. */
export const truckSheets = [
  sheetsOf({ truck0 }),
  sheetsOf({ truck1 }),
  sheetsOf({ truck2 }),
  sheetsOf({ truck3 }),
  sheetsOf({ truck4 }),
  sheetsOf({ truck5 }),
  sheetsOf({ truck6 }),
  sheetsOf({ truck7 }),
  sheetsOf({ truck8 }),
  sheetsOf({ truck9 }),
  sheetsOf({ truck10 }),
  sheetsOf({ truck11 }),
];
export type BodyName = keyof (typeof truckSheets)[number]['oImageIds'];

export const oImageIds = { ...truckSheets[0]!.oImageIds, ...sheets.oImageIds };

const anim = (name: string, frames: number) => ({ [name]: Array.from({ length: frames }, (_, frame) => frame) });

export const assetList: readonly AssetEntry[] = [
  { id: 'garage', file: 'images/garageBg.jpg' },
  { id: 'title', file: 'images/title.jpg' },
  { id: 'mapBg', file: 'images/mapBg.jpg' },
  { id: 'road0', file: 'images/road0.jpg' },
  { id: 'road1', file: 'images/road1.jpg' },
  { id: 'topFlare', file: 'images/topFlare.png' },
  { id: 'hud', file: 'images/hud.png' },
  ...sheetAssets(sheets),
  { id: 'panels', file: 'images/panels_700x450.png' },
  { id: 'numbers1', file: 'images/numbers1_28x45.png' },
  { id: 'numbers2', file: 'images/numbers2_29x55.png' },
  { id: 'roadBg0', file: 'images/roadBg0.jpg' },
  { id: 'roadBg1', file: 'images/roadBg1.jpg' },
  { id: 'roadBg2', file: 'images/roadBg2.jpg' },
  {
    id: 'muteBut',
    file: 'images/mute_49x49.png',
    oAtlasData: { on: { x: 0, y: 0, width: 49, height: 49 }, off: { x: 49, y: 0, width: 49, height: 49 } },
  },
  { id: 'exhaust', file: 'images/exhaust_169x155.png', oAnims: anim('exploding', 11) },
  { id: 'smoke', file: 'images/smoke_81x83.png', oAnims: anim('exploding', 13) },
  { id: 'dustSpray', file: 'images/dustSpray_299x94.png', oAnims: anim('spraying', 12) },
  { id: 'firework0', file: 'images/firework0_175x175.png', oAnims: anim('explode', 30) },
  { id: 'firework1', file: 'images/firework1_175x175.png', oAnims: anim('explode', 30) },
  ...truckSheets.flatMap(sheetAssets),
  { id: 'dealerBg', file: 'images/dealerBg.jpg' },
];
