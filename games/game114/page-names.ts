import { publish } from '../../platform/page-names.ts';
import type { World } from './world.ts';

/** Publishes the state of the rules as global variables, so that scripts of the page can read and change it. */
export function publishWorld(world: World): void {
  const { globals, arrays } = world;
  publish(globals, Object.keys(globals) as (keyof typeof globals)[]);
  publish(arrays, Object.keys(arrays) as (keyof typeof arrays)[]);
  publish(world, ['ball', 'keeper', 'striker']);
  publish({ strikerView: (team: number) => world.strikerView(team) }, ['strikerView']);
}
