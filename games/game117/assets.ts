import type { AssetEntry } from '../../kits/canvas-studio/assets.ts';
import { sheetAssets, sheetsOf } from '../../kits/canvas-studio/pictures.ts';
import hudElements from './assets/tables/hudElements.json';
import scenery from './assets/tables/scenery.json';
import uiButs from './assets/tables/uiButs.json';
import uiElements from './assets/tables/uiElements.json';

export const sheets = sheetsOf({ uiButs, uiElements, hudElements, scenery });
/** Areas 1 and 4 use the bollards of areas 0 and 2. */
export const oImageIds = Object.assign(sheets.oImageIds, {
  bollard1: sheets.oImageIds.bollard0,
  bollard4: sheets.oImageIds.bollard2,
});
Object.assign(sheets.sheetOf, { bollard1: 'scenery', bollard4: 'scenery' });
export type PictureName = keyof typeof sheets.oImageIds;

const atlas = (name: string): AssetEntry => sheetAssets(sheets, 'webp').find(({ id }) => id === name)!;
const picture = (id: string, file = `${id}.webp`): AssetEntry => ({ id, file: `images/${file}` });
const each = (count: number, entry: (i: number) => AssetEntry) => Array.from({ length: count }, (_, i) => entry(i));
const spinning = { oAnims: { spin: [0, 1, 2, 3, 4, 5, 6, 7, 8] } };

const pictures = (...ids: string[]) => ids.map((id) => picture(id));
const bikes = each(9, (bike) => picture(`bike${bike}`));
const skies = each(5, (sky) => picture(`sky${sky}`));
/** The road of an area, and the land beside it. */
const ground = (area: number) => [`road${area}`, `ground${area}`].map((id) => picture(id, `${id}.jpg`));

/** Pictures of the title screen, with the player's bike. */
export const titleAssets = (bike: number): AssetEntry[] => [
  picture('titleBg', 'titleBg.jpg'),
  picture('flare'),
  atlas('uiButs'),
  atlas('uiElements'),
  bikes[bike]!,
];

const ofMap = [
  atlas('uiElements-1'),
  picture('map'),
  picture('numbers', 'numbers_41x47.webp'),
  picture('calendarNumbers', 'calendarNumbers_13x19.png'),
];
const ofGarage = [picture('garageBg', 'garageBg.jpg'), atlas('uiElements-2')];

/** The kind of vehicle that must be loaded before any race begins. */
export const FIRST_VEHICLE = 3;
/** Traffic, coins and objects beside the road. They grow on the screen as they come nearer. */
const growing: readonly AssetEntry[] = [
  atlas('scenery'),
  picture(`vehicle${FIRST_VEHICLE}`, 'car2_392x130.webp'),
  { ...picture('coin', 'coin_89x126.webp'), ...spinning },
  { ...picture('bonusCoin', 'coin2_88x125.webp'), ...spinning },
];
/** These kinds of vehicles join the traffic as soon as they are loaded. */
const otherVehicles = [
  picture('vehicle4', 'car3_392x130.webp'),
  picture('vehicle1', 'car0_383x165.webp'),
  picture('vehicle2', 'car1_383x165.webp'),
  picture('vehicle0', 'truck0_472x168.webp'),
  picture('vehicle5', 'truck1_551x219.webp'),
];
const inRaces = [atlas('hudElements'), ...pictures('crash', 'whoosh', 'sun'), ...growing];

const idsOf = (assets: readonly AssetEntry[]) => assets.map(({ id }) => id);
export const GROWING = idsOf(growing);
export const OTHER_VEHICLES = idsOf(otherVehicles);
export const MAP_NEEDS = idsOf(ofMap);
export const GARAGE_NEEDS = [...idsOf(ofGarage), 'uiElements-1', 'numbers'];
export const raceNeeds = (area: number, sky: number, bike: number): string[] => [
  ...idsOf([...inRaces, ...ground(area), bikes[bike]!]),
  'numbers',
  `sky${sky}`,
];

/** All other pictures, in the order in which a player with this area, sky and bike needs them. */
export function laterAssets(area: number, sky: number, bike: number): AssetEntry[][] {
  const otherAreas = [0, 1, 2, 3, 4].filter((one) => one !== area);
  return [
    ofMap,
    [...ground(area), skies[sky]!, ...inRaces],
    otherVehicles,
    [
      ...ofGarage,
      ...skies.filter((_, i) => i !== sky),
      picture('splashLogo'),
      ...bikes.filter((_, i) => i !== bike),
      ...otherAreas.flatMap(ground),
    ],
  ];
}
