import type { Services } from '../../kits/event-sheet/services.ts';
import { wholeNumber } from '../../platform/storage.ts';

const KEY = 'exampleKicks';

/** State and services that all screens share. */
export function newWorld({ sound, store }: Pick<Services, 'sound' | 'store'>) {
  /** Global variables: scripts of the page read and set them by these names. */
  const globals = { kicks: wholeNumber(store.read(KEY), 0) };
  const count = (kicks: number) => {
    globals.kicks = kicks;
    store.write(KEY, String(kicks));
  };
  return { sound, globals, count };
}

export type World = ReturnType<typeof newWorld>;
