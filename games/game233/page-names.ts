import { publishFunctions } from '../../kits/event-sheet/flow/functions.ts';
import { publish } from '../../platform/page-names.ts';
import type { Globals } from './rules/globals.ts';
import { supr } from './screens/keyboard.ts';
import type { World } from './world.ts';

export function publishNames(world: World): void {
  const { globals } = world;
  publish(globals, Object.keys(globals) as (keyof Globals)[]);
  publish(world, ['bola', 'discs', 'player']);
  publishFunctions({
    supr,
    writeKey: (field: number, key: string) => world.calls.writeKey?.(field, key),
    EndTurn: (side: string) => world.calls.EndTurn?.(side),
    SetGameState: (state: string) => world.calls.SetGameState?.(state),
  });
}
