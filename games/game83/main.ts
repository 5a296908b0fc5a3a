import { defineGame } from '../../kits/event-sheet/start.ts';
import { loadFirst, loadLater, loadMusic, NEEDS } from './assets.ts';
import { publishGame } from './page-names.ts';
import { newGlobals } from './rules/globals.ts';
import { game } from './screens/game.ts';
import { loader } from './screens/loader.ts';
import { menu, onePlayer, twoPlayers } from './screens/menus.ts';
import { HEIGHT, WIDTH } from './screens/parts.ts';
import type { World } from './world.ts';

defineGame<World>({
  width: WIDTH,
  height: HEIGHT,
  // The arcade fills windows of every shape.
  most: { width: Infinity, height: Infinity },
  world(services) {
    let loadsMusic = false;
    return {
      ...services,
      globals: newGlobals(),
      loadMusic: () => {
        if (!loadsMusic) void loadMusic(services);
        loadsMusic = true;
      },
    };
  },
  publish: publishGame,
  load: loadFirst,
  screens: { Loader: loader, Menu: menu, '1Player': onePlayer, '2Player': twoPlayers, Game: game },
  first: 'Loader',
  later: loadLater,
  needs: NEEDS,
});
