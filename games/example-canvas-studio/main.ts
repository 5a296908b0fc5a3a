import { Studio } from '../../kits/canvas-studio/studio.ts';
import { browserWorld } from '../../kits/canvas-studio/world.ts';
import { assetList } from './assets.ts';
import { config } from './config.ts';
import { initGame } from './screens/game.ts';

const studio = new Studio(config, browserWorld());

// The page calls `extGameLoad` as soon as this script has loaded.
Object.assign(window, { extGameLoad: () => studio.load({ assets: assetList, first: () => initGame(studio) }) });
