import { defineGame } from '../../kits/event-sheet/start.ts';
import { playerLanguage } from '../../shell/language.ts';
import { loadFirst, loadLater, NEEDS } from './assets.ts';
import { Ground } from './ground.ts';
import { publishWorld } from './page-names.ts';
import { newGlobals } from './rules/globals.ts';
import { HEIGHT, WIDTH } from './rules/pitch.ts';
import { Stars } from './rules/stars.ts';
import { dataInit } from './screens/data-init.ts';
import { level } from './screens/level.ts';
import { mainMenu } from './screens/main-menu.ts';
import { askToTurn } from './screens/scenery.ts';
import { languageIdOf } from './texts.ts';
import './view/filling.ts';
import './view/monster.ts';
import type { World } from './world.ts';

const isApple = () => /iPhone|iPad|iPod|Macintosh/.test(navigator.userAgent);

defineGame<World>({
  width: WIDTH,
  height: HEIGHT,
  // The ground fills windows of every shape.
  most: { width: Infinity, height: Infinity },
  held: { way: 'portrait', ask: askToTurn },
  world(services) {
    const globals = newGlobals();
    globals.languageId = languageIdOf(playerLanguage());
    if (isApple()) globals.appType = 'apple';
    return {
      ...services,
      globals,
      stars: new Stars(services.store),
      ground: new Ground(services),
      buttons: undefined,
    };
  },
  publish: publishWorld,
  load: loadFirst,
  screens: { data_init: dataInit, main_menu: mainMenu, level },
  first: 'data_init',
  later: loadLater,
  needs: NEEDS,
});
