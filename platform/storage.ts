/** Stores texts by key. It never throws: a text that can't be read is null, and a failed write keeps the old text. */
export interface TextStore {
  read(key: string): string | null;
  /** Returns whether the text was stored. */
  write(key: string, text: string): boolean;
  remove(key: string): void;
}

/** The methods that `localStorage` and the distribution SDK's store have in common. */
export interface RawStore {
  getItem(key: string): unknown;
  setItem(key: string, text: string): void;
  removeItem(key: string): void;
}

/**
 * Wraps a store of the host or the web view whose calls may fail. `find` is called every time, because the host's store
 * may appear late and replace another one.
 * If the game has read a key from another store, or couldn't read it, a different text that is there now isn't
 * overwritten: it may be the player's record, which the game has started without.
 */
export function guardedStore(find: () => RawStore | null | undefined): TextStore {
  /** The text that the game has read for each key, and the store it came from (undefined if reading failed). */
  const known = new Map<string, { store?: RawStore | null; text: string | null }>();

  const look = (store: RawStore | null | undefined, key: string) => {
    const value = store?.getItem(key);
    // A host's store may return a number instead of a text.
    return typeof value === 'string' || typeof value === 'number' ? String(value) : null;
  };
  /** Whether the key may be written: false if the store has a text for it that the game doesn't know. */
  const mayChange = (store: RawStore, key: string) => {
    const read = known.get(key);
    if (!read || read.store === store) return true;
    const there = look(store, key);
    return there === null || (read.store !== undefined && there === read.text);
  };
  const change = (key: string, text: string | null, act: (store: RawStore) => void): boolean => {
    try {
      const store = find();
      if (!store || !mayChange(store, key)) return false;
      act(store);
      if (known.has(key)) known.set(key, { store, text });
      return true;
    } catch {
      return false;
    }
  };

  return {
    read(key) {
      try {
        const store = find() ?? null;
        const text = look(store, key);
        known.set(key, { store, text });
        return text;
      } catch {
        known.set(key, { text: null });
        return null;
      }
    },
    write: (key, text) => change(key, text, (store) => store.setItem(key, text)),
    remove: (key) => void change(key, null, (store) => store.removeItem(key)),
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

/**
 * Combines several stores: a text is read from the first one that has it, and written to the first one that accepts it.
 * If none does, the text is kept while the page is open.
 */
export function firstWorking(...stores: TextStore[]): TextStore {
  const unsaved = new Map<string, string>();
  return {
    read(key) {
      let text = unsaved.get(key) ?? null;
      for (const store of stores) text ??= store.read(key);
      return text;
    },
    write(key, text) {
      const taker = stores.findIndex((store) => store.write(key, text));
      if (taker < 0) {
        unsaved.set(key, text);
        return false;
      }
      unsaved.delete(key);
      // Otherwise the old text in a store that refused the new one would be read first next time.
      for (const store of stores.slice(0, taker)) store.remove(key);
      return true;
    },
    remove(key) {
      unsaved.delete(key);
      for (const store of stores) store.remove(key);
    },
  };
}

/** Reads a stored whole number in plain decimal digits. Anything else, or out of bounds, gives `otherwise`. */
export function wholeNumber(text: unknown, otherwise: number, low = 0, high = Number.MAX_SAFE_INTEGER): number {
  if (typeof text !== 'string' || !/^-?\d{1,16}$/.test(text.trim())) return otherwise;
  const number = Number(text);
  return number >= low && number <= high ? number : otherwise;
}
