import type { Thing } from '../../kits/event-sheet/scene/thing.ts';
import type { Services } from '../../kits/event-sheet/services.ts';
import { type Globals, newGlobals } from './rules/globals.ts';
import { StoredRecord } from './rules/record.ts';

export const WIDTH = 1920;
export const HEIGHT = 1080;

export type ScreenName = 'Loading' | 'Menu' | 'Game' | 'Game_Complete';

/** What all screens share. */
export interface World extends Pick<Services, 'sound' | 'random' | 'loaded' | 'exit'> {
  globals: Globals;
  record: StoredRecord;
  /** Somebody has shot already: nobody needs to be shown how. */
  hasShot: boolean;
  /** The balls of the last game, as the page finds them: those in the trays, too. */
  cue_ball?: Thing;
  balls?: readonly Thing[];
  /** Ends this screen and begins another, or the same one anew. */
  go(next: ScreenName): void;
}

export function newWorld({
  store,
  ...services
}: Omit<World, 'globals' | 'record' | 'hasShot'> & Pick<Services, 'store'>): World {
  const globals = newGlobals();
  return { ...services, globals, record: new StoredRecord(store, globals), hasShot: false };
}
