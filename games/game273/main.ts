import { publishFunctions } from '../../kits/event-sheet/flow/functions.ts';
import { defineGame } from '../../kits/event-sheet/start.ts';
import { loadText } from '../../platform/images.ts';
import { publish } from '../../platform/page-names.ts';
import { loadLater, loadMenu } from './assets.ts';
import { newGlobals } from './rules/globals.ts';
import { StoredRecord } from './rules/record.ts';
import { game } from './screens/game.ts';
import { rotateScreen } from './screens/switches.ts';
import { Stadium } from './stadium.ts';
import { HEIGHT, WIDTH } from './views.ts';
import type { World } from './world.ts';

defineGame<World>({
  width: WIDTH,
  height: HEIGHT,
  // A window of another shape shows more of the stadium, and no empty bars.
  most: { width: Infinity, height: Infinity },
  held: { way: 'portrait', ask: rotateScreen },
  world(services) {
    const globals = newGlobals();
    return {
      ...services,
      globals,
      record: new StoredRecord(services.store, globals),
      stadium: new Stadium(services),
      night: 100,
      wantsShop: false,
      start: () => undefined,
      settings: () => loadText('config.txt', 1),
      restart: (needs) => services.go('game', needs),
    };
  },
  publish(world) {
    const { globals, record } = world;
    publish(globals, Object.keys(globals) as (keyof typeof globals)[]);
    publishFunctions(record, ['GetLocal', 'SetLocal']);
    publishFunctions(world, ['start']);
  },
  load: loadMenu,
  screens: { game },
  first: 'game',
  later: loadLater,
});
