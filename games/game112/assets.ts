import type { AssetEntry } from '../../kits/canvas-studio/assets.ts';
import { sheetAssets, sheetsOf } from '../../kits/canvas-studio/pictures.ts';
import gameElements from './assets/tables/gameElements.json';
import uiButs from './assets/tables/uiButs.json';
import uiElements from './assets/tables/uiElements.json';

export const sheets = sheetsOf({ uiButs, uiElements, gameElements });
export const { oImageIds } = sheets;
export type PictureName = keyof typeof oImageIds;

const sheet = (id: string, size: string): AssetEntry => ({ id, file: `images/${id}_${size}.png` });
/** Plays all its frames once. */
const burst = (id: string, size: string, frames: number): AssetEntry => ({
  ...sheet(id, size),
  oAnims: { explode: Array.from({ length: frames }, (_, frame) => frame) },
});
const cars = [0, 1, 2, 3, 4, 5];

export const assetList: readonly AssetEntry[] = [
  { id: 'background', file: 'images/bgMain.jpg' },
  { id: 'splashLogo', file: 'images/splashLogo.png' },
  { id: 'credits', file: 'images/credits.png' },
  ...sheetAssets(sheets),
  ...cars.flatMap((car) => [0, 1].map((paint) => sheet(`car${car}${paint}`, '89x67'))),
  sheet('shadow', '89x67'),
  ...['track', 'land'].flatMap((kind) =>
    [0, 1, 2, 3, 4, 5, 6].map((track) => ({ id: `${kind}${track}`, file: `images/${kind}${track}.jpg` })),
  ),
  sheet('lapNumbers', '44x51'),
  sheet('coinNumbers', '48x56'),
  ...['smoke', 'oilPuff', 'icePuff', 'fire'].map((id) => burst(id, '50x51', 13)),
  burst('firework0', '175x175', 30),
];
