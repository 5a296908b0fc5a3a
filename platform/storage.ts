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

/**
 * A store of the host or the web view, each call of which may fail; `find` is asked anew each time, for the host's may
 * come late and take the place of another. A key is written only to the store from which the game has read it: in one
 * that it hasn't read, or could not, a player's record may lie that the game began without.
 */
export function guardedStore(find: () => RawStore | null | undefined): TextStore {
  /** What the game has read of a key, and where; no store if that failed. */
  const known = new Map<string, { store?: RawStore | null; text: string | null }>();

  const look = (store: RawStore | null | undefined, key: string) => {
    const value = store?.getItem(key);
    // A host's store may give numbers back as such.
    return typeof value === 'string' || typeof value === 'number' ? String(value) : null;
  };
  /** Whether the store holds nothing for this key that the game doesn't know of. */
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
 * Several stores as one: a text is read from the first that has it and written to the first that takes it. What none of
 * them takes is kept for as long as the page is open.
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
      // An older text in a store that refused the new one would be read first next time.
      for (const store of stores.slice(0, taker)) store.remove(key);
      return true;
    },
    remove(key) {
      unsaved.delete(key);
      for (const store of stores) store.remove(key);
    },
  };
}

/** A stored whole number in plain decimal digits, within its bounds; anything else gives `otherwise`. */
export function wholeNumber(text: unknown, otherwise: number, low = 0, high = Number.MAX_SAFE_INTEGER): number {
  if (typeof text !== 'string' || !/^-?\d{1,16}$/.test(text.trim())) return otherwise;
  const number = Number(text);
  return number >= low && number <= high ? number : otherwise;
}
