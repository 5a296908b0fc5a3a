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
import type { BackgroundId } from './screens/background.ts';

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

/** Each truck has its own sheet, because the bodies have the same names in all of them. */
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
const atlas = (...names: string[]): AssetEntry[] => sheetAssets(sheets, 'webp').filter(({ id }) => names.includes(id));

/** The pictures of the first screen. */
export const assetList: readonly AssetEntry[] = [
  { id: 'title', file: 'images/title.jpg' },
  { id: 'topFlare', file: 'images/topFlare.webp' },
  ...atlas('titleElements', 'uiButs'),
  {
    id: 'muteBut',
    file: 'images/mute_49x49.png',
    oAtlasData: { on: { x: 0, y: 0, width: 49, height: 49 }, off: { x: 49, y: 0, width: 49, height: 49 } },
  },
];

const inMenus: readonly AssetEntry[] = [
  { id: 'panels', file: 'images/panels_700x450.webp' },
  { id: 'numbers1', file: 'images/numbers1_28x45.png' },
  ...atlas('uiElements'),
];
const map: AssetEntry = { id: 'mapBg', file: 'images/mapBg.jpg' };
const onRoads: readonly AssetEntry[] = [
  ...atlas('truckElements'),
  { id: 'smoke', file: 'images/smoke_81x83.webp', oAnims: anim('exploding', 13) },
];
const inRaces: readonly AssetEntry[] = [
  { id: 'hud', file: 'images/hud.webp' },
  { id: 'numbers2', file: 'images/numbers2_29x55.png' },
  ...atlas('hudElements'),
  { id: 'exhaust', file: 'images/exhaust_169x155.webp', oAnims: anim('exploding', 11) },
  { id: 'dustSpray', file: 'images/dustSpray_299x94.webp', oAnims: anim('spraying', 12) },
];
const inGarage: readonly AssetEntry[] = [
  { id: 'garage', file: 'images/garageBg.jpg' },
  { id: 'dealerBg', file: 'images/dealerBg.jpg' },
  ...atlas('truckElements', 'carLogos', 'colours', 'flags'),
];
const fireworks = [0, 1].map((kind) => ({
  id: `firework${kind}`,
  file: `images/firework${kind}_175x175.png`,
  oAnims: anim('explode', 30),
}));
const places = ['road0', 'road1', 'roadBg0', 'roadBg1', 'roadBg2'].map((id) => ({ id, file: `images/${id}.jpg` }));
const trucks = truckSheets.flatMap((sheet) => sheetAssets(sheet, 'webp'));

const idsOf = (...lists: (readonly AssetEntry[])[]) => lists.flat().map(({ id }) => id);

/** Pictures without which a menu with this background can't be drawn. The trucks may appear later. */
export const MENU_NEEDS: Record<BackgroundId, readonly string[]> = {
  title: idsOf(inMenus),
  mapBg: idsOf(inMenus, [map]),
  garage: idsOf(inMenus, inGarage),
  dealerBg: idsOf(inMenus, inGarage),
};

/** The road picture of an arena. */
export const roadOf = (place: number) => (place === 0 ? 'road1' : 'road0');

/** The pictures of a race in an arena, with its two truck models: for the preview, and for the race itself. */
export const previewNeeds = (place: number, models: readonly number[]): string[] => [
  ...idsOf(inMenus, onRoads),
  roadOf(place),
  `roadBg${place}`,
  ...models.map((model) => `truck${model}`),
];
export const raceNeeds = (place: number, models: readonly number[]): string[] => [
  ...previewNeeds(place, models),
  ...idsOf(inRaces),
];

/** All other pictures. Those that the next race needs come first. */
export function laterAssets(place: number, models: readonly number[]): AssetEntry[][] {
  const first = new Set([map.id, ...raceNeeds(place, models)]);
  const all = [...inMenus, map, ...onRoads, ...inRaces, ...fireworks, ...inGarage, ...places, ...trucks];
  return [all.filter(({ id }) => first.has(id)), all.filter(({ id }) => !first.has(id))];
}
