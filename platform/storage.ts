/** Text by key. Nothing here throws; what can't be read is null, and a refused write keeps the old value. */
export interface TextStore {
  read(key: string): string | null;
  /** Whether the text is stored now. */
  write(key: string, text: string): boolean;
  remove(key: string): void;
}

/** The three calls that the web view's own store and the SDK's wrapper share. */
export interface RawStore {
  getItem(key: string): unknown;
  setItem(key: string, text: string): void;
  removeItem(key: string): void;
}

/** A store of the host or the web view, each call of which may fail; `find` is asked anew each time. */
export function guardedStore(find: () => RawStore | null | undefined): TextStore {
  return {
    read(key) {
      try {
        const text = find()?.getItem(key);
        return typeof text === 'string' ? text : null;
      } catch {
        return null;
      }
    },
    write(key, text) {
      try {
        const store = find();
        if (!store) return false;
        store.setItem(key, text);
        return true;
      } catch {
        return false;
      }
    },
    remove(key) {
      try {
        find()?.removeItem(key);
      } catch {
        // Nothing to do: the value stays.
      }
    },
  };
}

export const pageStore = (): TextStore => guardedStore(() => window.localStorage);

export function memoryStore(texts: Record<string, string> = {}): TextStore & { texts: Map<string, string> } {
  const map = new Map(Object.entries(texts));
  return {
    texts: map,
    read: (key) => map.get(key) ?? null,
    write: (key, text) => {
      map.set(key, text);
      return true;
    },
    remove: (key) => void map.delete(key),
  };
}

/** The first store that keeps a text and gives it back; the last one is taken untried. */
export function firstWorking(...stores: [TextStore, ...TextStore[]]): TextStore {
  const probe = '__probe__';
  for (const store of stores.slice(0, -1)) {
    const works = store.write(probe, '1') && store.read(probe) === '1';
    store.remove(probe);
    if (works) return store;
  }
  return stores[stores.length - 1]!;
}

/** A stored whole number in plain decimal digits, within its bounds; anything else gives `otherwise`. */
export function wholeNumber(text: unknown, otherwise: number, low = 0, high = Number.MAX_SAFE_INTEGER): number {
  if (typeof text !== 'string' || !/^-?\d{1,16}$/.test(text.trim())) return otherwise;
  const number = Number(text);
  return number >= low && number <= high ? number : otherwise;
}
