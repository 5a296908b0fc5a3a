import { sheetAssets, sheetsOf } from '../../kits/canvas-studio/pictures.ts';
import pictures from './assets/tables/pictures.json';

export const sheets = sheetsOf({ pictures });
export const assetList = sheetAssets(sheets);
