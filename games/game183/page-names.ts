import { publishLayoutName } from '../../kits/event-sheet/layout-name.ts';
import type { GameScreen } from '../../kits/event-sheet/scene/screen.ts';
import { publish } from '../../platform/page-names.ts';
import type { Globals } from './rules/globals.ts';
import { game } from './screens/game.ts';
import { loading } from './screens/loading.ts';
import { menu } from './screens/menu.ts';
import { result } from './screens/result.ts';
import type { World } from './world.ts';

const SCREENS = new Map<string, (world: World) => GameScreen>([
  ['Loading', loading],
  ['Menu', menu],
  ['Game', game],
  ['Game_Complete', result],
]);

/** Lets the page read and set what the rules work on, at once. */
export function publishNames(world: World): void {
  const { globals } = world;
  publish(globals, Object.keys(globals) as (keyof Globals)[]);
  publishLayoutName((name) => {
    const next = SCREENS.get(name);
    if (next) world.go(() => next(world));
  });
}
