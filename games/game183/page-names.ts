import { publish } from '../../platform/page-names.ts';
import type { Globals } from './rules/globals.ts';
import type { World } from './world.ts';

/** Lets the page read and change the rules' values. Changes take effect at once. */
export function publishNames(world: World): void {
  const { globals } = world;
  publish(globals, Object.keys(globals) as (keyof Globals)[]);
  publish(world, ['cue_ball', 'balls']);
}
