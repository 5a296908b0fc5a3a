import { serialise, unserialise } from '../../../platform/serialiser.ts';
import type { TextStore } from '../../../platform/storage.ts';

/**
 * The single record that a game stores, as text under one key. The key contains the page's address, so a game that
 * moves to another address starts with an empty record.
 */
export class LocalSaves {
  private readonly key: string;
  private readonly record = Object.create(null) as Record<string, unknown>;
  /** The text that the record was last read from or written as. */
  private text: string | null = null;

  constructor(
    private readonly store: TextStore,
    readonly storeName: string,
    address: string = location.href,
  ) {
    this.key = `${address.split('?')[0]}:${storeName}`;
  }

  /** Returns null if the record has no such value. */
  getVar(name: string): unknown {
    return this.open()[name] ?? null;
  }

  /**
   * Sets a value and writes the whole record. If the store refuses, the value is kept and written with the next change.
   */
  setVar(name: string, value: unknown): void {
    const record = this.open();
    record[name] = value;
    const text = serialise(record);
    if (this.store.write(this.key, text)) this.text = text;
  }

  /**
   * Reads the record again if another window of the game has changed it. Values from the store replace those in memory.
   */
  private open(): Record<string, unknown> {
    const text = this.store.read(this.key);
    if (text !== null && text !== this.text) {
      this.text = text;
      Object.assign(this.record, parse(text));
    }
    return this.record;
  }
}

/** Returns null if the text isn't a record. */
function parse(text: string): object | null {
  try {
    const record = unserialise(text);
    return typeof record === 'object' && !Array.isArray(record) ? record : null;
  } catch {
    return null;
  }
}
