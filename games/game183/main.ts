import { defineGame } from '../../kits/event-sheet/start.ts';
import { publish } from '../../platform/page-names.ts';
import { loadFirst, loadRest } from './assets.ts';
import type { Globals } from './rules/globals.ts';
import { loading } from './screens/loading.ts';
import { turnScreen } from './screens/turn.ts';
import { HEIGHT, newWorld, WIDTH } from './world.ts';

defineGame({
  width: WIDTH,
  height: HEIGHT,
  // A window of another shape shows more of the room, never bars.
  most: { width: Infinity, height: Infinity },
  held: { way: 'landscape', ask: turnScreen },
  world: newWorld,
  publish: ({ globals }) => publish(globals, Object.keys(globals) as (keyof Globals)[]),
  load: (services) => [loadFirst(services)],
  first: loading,
  loadMore: loadRest,
});
