import { publish } from '../../platform/page-names.ts';
import type { Globals } from './rules/globals.ts';
import { SCREENS, type ScreenName } from './screens/index.ts';
import type { World } from './world.ts';

export function publishNames(world: World): void {
  const { globals } = world;
  publish(globals, Object.keys(globals) as (keyof Globals)[]);
  publish(world, ['bola', 'discs', 'player']);
  const shown = Object.getOwnPropertyDescriptor(window, 'LayoutName')!;
  const page = {
    get LayoutName(): string {
      return shown.get!();
    },
    /** Goes to that screen. */
    set LayoutName(name: string) {
      if (Object.keys(SCREENS).includes(name)) world.go(name as ScreenName);
    },
  };
  publish(page, ['LayoutName']);
}
