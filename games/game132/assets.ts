import type { AssetEntry } from '../../kits/canvas-studio/assets.ts';
import { sheetAssets, sheetsOf } from '../../kits/canvas-studio/pictures.ts';
import gameElements from './assets/tables/gameElements.json';
import uiButs from './assets/tables/uiButs.json';
import uiElements from './assets/tables/uiElements.json';
import walls from './assets/tables/walls.json';

export const sheets = sheetsOf({ uiButs, gameElements, uiElements, walls });
export const { oImageIds } = sheets;
export type PictureName = keyof typeof oImageIds;

export const assetList: readonly AssetEntry[] = [
  { id: 'background', file: 'images/bgMain.jpg' },
  { id: 'splashLogo', file: 'images/splashLogo.png' },
  { id: 'countryFlags', file: 'images/countryFlags.jpg' },
  { id: 'largeNumbers', file: 'images/largeNumbers_75x132.png' },
  { id: 'smallNumbers', file: 'images/smallNumbers_23x34.png' },
  { id: 'scoreNumbers', file: 'images/scoreNumbers_20x37.png' },
  ...sheetAssets(sheets).map((sheet) => (sheet.id === 'walls' ? { ...sheet, file: 'images/walls.jpg' } : sheet)),
  {
    id: 'firework',
    file: 'images/firework_175x175.png',
    oAnims: { explode: Array.from({ length: 30 }, (_, frame) => frame) },
  },
  { id: 'shadow', file: 'images/shadow.png' },
];
