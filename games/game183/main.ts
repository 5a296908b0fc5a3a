import { defineGame } from '../../kits/event-sheet/start.ts';
import { loadFirst, loadRest, NEEDS } from './assets.ts';
import { publishNames } from './page-names.ts';
import { SCREENS } from './screens/index.ts';
import { turnScreen } from './screens/turn.ts';
import { HEIGHT, newWorld, WIDTH } from './world.ts';

defineGame({
  width: WIDTH,
  height: HEIGHT,
  // A window of another shape shows more of the room instead of bars.
  most: { width: Infinity, height: Infinity },
  held: { way: 'landscape', anyWindow: true, ask: turnScreen },
  world: newWorld,
  publish: publishNames,
  load: (services) => [loadFirst(services)],
  screens: SCREENS,
  first: 'Loading',
  later: loadRest,
  needs: NEEDS,
});
