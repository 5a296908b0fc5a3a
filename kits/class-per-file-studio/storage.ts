import { firstWorking, pageStore, type TextStore } from '../../platform/storage.ts';
import { globals } from './globals.ts';

/** What the page refuses to store later on is kept as long as it is open. */
let store: TextStore = firstWorking(pageStore());
let ownKeys: readonly string[] = [];

/**
 * Finds out whether the page can store anything. `keys` are all that this game stores: clearing must leave the other
 * games' values alone.
 */
export function openStorage(keys: readonly string[], textStore: TextStore = pageStore()): void {
  store = firstWorking(textStore);
  ownKeys = keys;
  const probe = '__probe__';
  globals.s_bStorageAvailable = store.write(probe, '1') && store.read(probe) === '1';
  store.remove(probe);
}

export function saveItem(key: string, value: unknown): void {
  if (globals.s_bStorageAvailable) store.write(key, String(value));
}

export function getItem(key: string): string | null {
  return globals.s_bStorageAvailable ? store.read(key) : null;
}

export function removeItem(key: string): void {
  if (globals.s_bStorageAvailable) store.remove(key);
}

export function clearAllItem(): void {
  for (const key of ownKeys) removeItem(key);
}
