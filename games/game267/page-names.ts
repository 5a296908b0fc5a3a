import { publish } from '../../platform/page-names.ts';
import { gameTextArray } from './texts.ts';
import type { World } from './world.ts';

/** Lets the page read and set what the rules work on, at once. */
export function publishWorld(world: World, page: object = window): void {
  const { globals, stars } = world;
  publish(globals, Object.keys(globals) as (keyof typeof globals)[], page);
  publish({ gameTextArray }, ['gameTextArray'], page);
  publish(stars, ['starsArray'], page);
  const buttons = {
    /** Those that show. */
    get button() {
      return world.buttons?.shown ?? [];
    },
  };
  publish(buttons, ['button'], page);
}
