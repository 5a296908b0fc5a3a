import type { AssetEntry } from '../../kits/canvas-studio/assets.ts';
import { sheetAssets, sheetsOf } from '../../kits/canvas-studio/pictures.ts';
import car0 from './assets/tables/car0.json';
import car1 from './assets/tables/car1.json';
import car2 from './assets/tables/car2.json';
import car3 from './assets/tables/car3.json';
import car4 from './assets/tables/car4.json';
import car5 from './assets/tables/car5.json';
import car6 from './assets/tables/car6.json';
import car7 from './assets/tables/car7.json';
import car8 from './assets/tables/car8.json';
import car9 from './assets/tables/car9.json';
import car10 from './assets/tables/car10.json';
import car11 from './assets/tables/car11.json';
import carLogos from './assets/tables/carLogos.json';
import colours from './assets/tables/colours.json';
import hudElements from './assets/tables/hudElements.json';
import uiButs from './assets/tables/uiButs.json';
import uiElements from './assets/tables/uiElements.json';
import wheels from './assets/tables/wheels.json';

export const sheets = sheetsOf({ uiButs, uiElements, colours, wheels, hudElements, carLogos });
export type PictureName = keyof typeof sheets.oImageIds;

/** All cars name their parts alike: each has sheets of its own. */
export const carSheets = [
  sheetsOf({ car0 }),
  sheetsOf({ car1 }),
  sheetsOf({ car2 }),
  sheetsOf({ car3 }),
  sheetsOf({ car4 }),
  sheetsOf({ car5 }),
  sheetsOf({ car6 }),
  sheetsOf({ car7 }),
  sheetsOf({ car8 }),
  sheetsOf({ car9 }),
  sheetsOf({ car10 }),
  sheetsOf({ car11 }),
];
export type CarPart = keyof (typeof carSheets)[number]['oImageIds'];

export const oImageIds = { ...carSheets[0]!.oImageIds, ...sheets.oImageIds };

const burst = (frames: number) => ({ exploding: Array.from({ length: frames }, (_, frame) => frame) });

export const assetList: readonly AssetEntry[] = [
  { id: 'garage', file: 'images/garageBg.jpg' },
  { id: 'title', file: 'images/title.jpg' },
  { id: 'raceSelectBg', file: 'images/raceSelectBg.jpg' },
  { id: 'road', file: 'images/road.jpg' },
  { id: 'topFlare', file: 'images/topFlare.png' },
  { id: 'rotateDeviceMessage', file: 'images/rotateDeviceMessage.jpg' },
  { id: 'hud', file: 'images/hud.png' },
  ...sheetAssets(sheets),
  ...carSheets.flatMap(sheetAssets),
  { id: 'panels1', file: 'images/panels1_700x450.png' },
  { id: 'panels2', file: 'images/panels2_700x450.png' },
  { id: 'numbers1', file: 'images/numbers1_26x38.png' },
  { id: 'numbers2', file: 'images/numbers2_29x55.png' },
  { id: 'roadBg0', file: 'images/roadBg0.jpg' },
  { id: 'roadBg1', file: 'images/roadBg1.jpg' },
  { id: 'roadBg2', file: 'images/roadBg2.jpg' },
  {
    id: 'muteBut',
    file: 'images/mute_59x59.png',
    oAtlasData: { on: { x: 0, y: 0, width: 59, height: 59 }, off: { x: 59, y: 0, width: 59, height: 59 } },
  },
  { id: 'exhaust', file: 'images/exhaust_111x40.png', oAnims: burst(11) },
  { id: 'smoke', file: 'images/smoke_81x83.png', oAnims: burst(13) },
  { id: 'firework', file: 'images/firework_145x131.png', oAnims: burst(13) },
];
