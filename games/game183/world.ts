import type { Thing } from '../../kits/event-sheet/scene/thing.ts';
import type { Services } from '../../kits/event-sheet/services.ts';
import { type Globals, newGlobals } from './rules/globals.ts';
import { StoredRecord } from './rules/record.ts';

export const WIDTH = 1920;
export const HEIGHT = 1080;

export type ScreenName = 'Loading' | 'Menu' | 'Game' | 'Game_Complete';

/** State and services that all screens share. */
export interface World extends Pick<Services, 'sound' | 'random' | 'loaded' | 'exit'> {
  globals: Globals;
  record: StoredRecord;
  /** Whether a player has made a shot. Then the hint isn't shown again. */
  hasShot: boolean;
  /** The balls of the last game, for the page. They include the balls in the trays. */
  cue_ball?: Thing;
  balls?: readonly Thing[];
  /** Ends this screen and opens another one, or the same one again. */
  go(next: ScreenName): void;
}

export function newWorld({
  store,
  ...services
}: Omit<World, 'globals' | 'record' | 'hasShot'> & Pick<Services, 'store'>): World {
  const globals = newGlobals();
  return { ...services, globals, record: new StoredRecord(store, globals), hasShot: false };
}
