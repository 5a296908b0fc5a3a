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
import type { BackgroundId } from './screens/background.ts';

export const sheets = sheetsOf({ uiButs, uiElements, colours, wheels, hudElements, carLogos });
export type PictureName = keyof typeof sheets.oImageIds;

/** The parts of all cars have the same names, so each car has its own sheets. */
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
const atlas = (...names: string[]): AssetEntry[] => sheetAssets(sheets, 'webp').filter(({ id }) => names.includes(id));

/** Pictures of the first screen, and of the message that asks players to turn their phone. */
export const assetList: readonly AssetEntry[] = [
  { id: 'title', file: 'images/title.jpg' },
  { id: 'topFlare', file: 'images/topFlare.webp' },
  { id: 'rotateDeviceMessage', file: 'images/rotateDeviceMessage.jpg' },
  { id: 'panels0', file: 'images/panels0_700x450.webp' },
  ...atlas('uiButs'),
  {
    id: 'muteBut',
    file: 'images/mute_59x59.png',
    oAtlasData: { on: { x: 0, y: 0, width: 59, height: 59 }, off: { x: 59, y: 0, width: 59, height: 59 } },
  },
];

const inMenus: readonly AssetEntry[] = [
  { id: 'raceSelectBg', file: 'images/raceSelectBg.jpg' },
  { id: 'panels1', file: 'images/panels1_700x450.webp' },
  { id: 'numbers1', file: 'images/numbers1_26x38.png' },
  ...atlas('uiElements', 'hudElements'),
];
const inRaces: readonly AssetEntry[] = [
  { id: 'road', file: 'images/road.jpg' },
  { id: 'hud', file: 'images/hud.webp' },
  { id: 'numbers2', file: 'images/numbers2_29x55.png' },
  ...atlas('wheels'),
  { id: 'exhaust', file: 'images/exhaust_111x40.png', oAnims: burst(11) },
  { id: 'smoke', file: 'images/smoke_81x83.webp', oAnims: burst(13) },
];
const inGarage: readonly AssetEntry[] = [
  { id: 'garage', file: 'images/garageBg.jpg' },
  { id: 'panels2', file: 'images/panels2_700x450.webp' },
  ...atlas('wheels', 'carLogos', 'colours'),
];
const cars = carSheets.flatMap((sheet) => sheetAssets(sheet, 'webp'));
const places: readonly AssetEntry[] = [0, 1, 2].map((place) => ({
  id: `roadBg${place}`,
  file: `images/roadBg${place}.jpg`,
}));

const idsOf = (...lists: (readonly AssetEntry[])[]) => lists.flat().map(({ id }) => id);

/** Pictures without which a menu with this background can't be drawn. The car may appear later. */
export const MENU_NEEDS: Record<BackgroundId, readonly string[]> = {
  title: [],
  raceSelectBg: idsOf(inMenus),
  garage: idsOf(inMenus, inGarage),
};

/** Pictures that a race between these two models needs at this place. */
export const raceNeeds = (place: number, models: readonly number[]): string[] => [
  ...idsOf(inMenus, inRaces),
  `roadBg${place}`,
  ...models.map((model) => `car${model}`),
];

/** All other pictures. Those for the next race come first. */
export function laterAssets(place: number, models: readonly number[]): AssetEntry[][] {
  const first = new Set(raceNeeds(place, models));
  const firework = { id: 'firework', file: 'images/firework_145x131.png', oAnims: burst(13) };
  const all = [...inMenus, ...inRaces, firework, ...inGarage, ...places, ...cars];
  return [all.filter(({ id }) => first.has(id)), all.filter(({ id }) => !first.has(id))];
}
