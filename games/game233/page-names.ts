import { publishLayoutName } from '../../kits/event-sheet/layout-name.ts';
import { publish } from '../../platform/page-names.ts';
import type { Globals } from './rules/globals.ts';
import { SCREENS, type ScreenName } from './screens/index.ts';
import type { World } from './world.ts';

export function publishNames(world: World): void {
  const { globals } = world;
  publish(globals, Object.keys(globals) as (keyof Globals)[]);
  publish(world, ['bola', 'discs', 'player']);
  publishLayoutName((name) => {
    if (Object.keys(SCREENS).includes(name)) world.go(name as ScreenName);
  });
}
