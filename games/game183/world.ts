import type { Services } from '../../kits/event-sheet/services.ts';
import { newGlobals } from './rules/globals.ts';
import { StoredRecord } from './rules/record.ts';

export const WIDTH = 1920;
export const HEIGHT = 1080;

/** What all screens share. */
export function newWorld(services: Pick<Services, 'sound' | 'store' | 'random' | 'loaded' | 'go' | 'exit'>) {
  const { sound, store, random, loaded, go, exit } = services;
  const globals = newGlobals();
  return {
    sound,
    random,
    loaded,
    go,
    exit,
    globals,
    record: new StoredRecord(store, globals),
    /** Somebody has shot already: nobody needs to be shown how. */
    hasShot: false,
  };
}

export type World = ReturnType<typeof newWorld>;
