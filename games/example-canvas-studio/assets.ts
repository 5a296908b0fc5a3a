import { sheetAssets, sheetsOf } from '../../kits/canvas-studio/pictures.ts';
import pictures from './assets/tables/pictures.json';

export const sheets = sheetsOf({ pictures });
export const assetList = [
  ...sheetAssets(sheets),
  { id: 'font0', file: 'images/font0.png' },
  { id: 'fontData0', file: 'data/fontData0.json' },
  { id: 'langText', file: 'data/langText.json' },
];
