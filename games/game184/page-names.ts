import { publish } from '../../platform/page-names.ts';
import type { Globals } from './rules/globals.ts';
import type { World } from './world.ts';

/** The game's only layout. Opening it again restarts it. */
export const LAYOUT = 'Layout 2';

export function publishNames(world: World): void {
  const { globals } = world;
  publish(globals, Object.keys(globals) as (keyof Globals)[]);
  publish(world, ['menu_button', 'player_', 'ball']);
}
