import type { AssetEntry } from '../../kits/canvas-studio/assets.ts';
import { sheetAssets, sheetsOf } from '../../kits/canvas-studio/pictures.ts';
import gameElements from './assets/tables/gameElements.json';
import uiButs from './assets/tables/uiButs.json';
import uiElements from './assets/tables/uiElements.json';

export const sheets = sheetsOf({ uiButs, uiElements, gameElements });
export const { oImageIds } = sheets;
export type PictureName = keyof typeof oImageIds;

const sheet = (id: string, size: string, ending = 'png'): AssetEntry => ({
  id,
  file: `images/${id}_${size}.${ending}`,
});
/** A sheet whose frames are played once. */
const burst = (id: string, size: string, frames: number): AssetEntry => ({
  ...sheet(id, size),
  oAnims: { explode: Array.from({ length: frames }, (_, frame) => frame) },
});
const LAST_TRACK = 6;

const atlas = (name: string): AssetEntry => sheetAssets(sheets, 'webp').find(({ id }) => id === name)!;
const carsIn = (paint: 0 | 1) => [0, 1, 2, 3, 4, 5].map((car) => sheet(`car${car}${paint}`, '89x67', 'webp'));
/** The picture of a track, and that of the country around it. */
const ground = (track: number) => [`track${track}`, `land${track}`].map((id) => ({ id, file: `images/${id}.jpg` }));

/** Pictures that the first screen needs. */
export const assetList: readonly AssetEntry[] = [
  { id: 'background', file: 'images/bgMain.jpg' },
  atlas('uiButs'),
  atlas('uiElements'),
];

/** Pictures that only the other menus need. */
const ofMenus: readonly AssetEntry[] = [atlas('uiElements-1'), sheet('coinNumbers', '48x56')];
export const MENU_NEEDS = ofMenus.map(({ id }) => id);

/** Pictures that every race needs, besides its ground and its cars. */
const inRaces: readonly AssetEntry[] = [
  atlas('gameElements'),
  sheet('shadow', '89x67'),
  sheet('lapNumbers', '44x51'),
  ...['smoke', 'oilPuff', 'icePuff', 'fire'].map((id) => burst(id, '50x51', 13)),
];
export const raceNeeds = (track: number, cars: readonly string[]): string[] => [
  ...[...inRaces, ...ground(track)].map(({ id }) => id),
  ...cars,
];

/** Everything else, in groups. The first group is for a race with this car on this track. */
export function laterAssets(track: number, car: number): AssetEntry[][] {
  const others = Array.from({ length: LAST_TRACK }, (_, i) => (track + 1 + i) % (LAST_TRACK + 1));
  return [
    // A rival with the same car as the player has the second paint.
    [...inRaces, ...ground(track), ...carsIn(0), carsIn(1)[car]!],
    [burst('firework0', '175x175', 30), ...ofMenus, ...carsIn(1).filter((_, i) => i !== car)],
    [
      { id: 'credits', file: 'images/credits.webp' },
      { id: 'splashLogo', file: 'images/splashLogo.webp' },
      ...others.flatMap(ground),
    ],
  ];
}
