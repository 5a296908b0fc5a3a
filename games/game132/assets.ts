import type { AssetEntry } from '../../kits/canvas-studio/assets.ts';
import { sheetsOf } from '../../kits/canvas-studio/pictures.ts';
import gameElements from './assets/tables/gameElements.json';
import uiButs from './assets/tables/uiButs.json';
import uiElements from './assets/tables/uiElements.json';

export const sheets = sheetsOf({ uiButs, gameElements, uiElements });
export const { oImageIds } = sheets;
export type PictureName = keyof typeof oImageIds;

const sheet = (id: keyof typeof sheets.oAtlasData): AssetEntry => ({
  id,
  file: `images/${id}.png`,
  oAtlasData: sheets.oAtlasData[id],
});

export const assetList: readonly AssetEntry[] = [
  { id: 'background', file: 'images/bgMain.jpg' },
  { id: 'splashLogo', file: 'images/splashLogo.png' },
  { id: 'countryFlags', file: 'images/countryFlags.jpg' },
  { id: 'largeNumbers', file: 'images/largeNumbers_75x132.png' },
  { id: 'smallNumbers', file: 'images/smallNumbers_23x34.png' },
  { id: 'scoreNumbers', file: 'images/scoreNumbers_20x37.png' },
  sheet('uiButs'),
  sheet('gameElements'),
  sheet('uiElements'),
  {
    id: 'firework',
    file: 'images/firework_175x175.png',
    oAnims: { explode: Array.from({ length: 30 }, (_, frame) => frame) },
  },
  { id: 'shadow', file: 'images/shadow.png' },
];
