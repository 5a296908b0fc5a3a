import { firstWorking, pageStore, type TextStore } from '../../platform/storage.ts';
import { globals } from './globals.ts';

/** If the page refuses to store a value, it is kept until the page closes. */
let store: TextStore = firstWorking(pageStore());
let ownKeys: readonly string[] = [];

/** Checks whether the page can store anything. `keys` are this game's keys: only these can be cleared. */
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
