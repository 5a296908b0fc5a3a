import { serialise, unserialise } from '../../../platform/serialiser.ts';
import type { TextStore } from '../../../platform/storage.ts';

/**
 * The one record that a game keeps, as text under one key of the store. The key holds the page's whole address: a host
 * that serves the game elsewhere begins with an empty record.
 */
export class LocalSaves {
  private readonly key: string;
  private readonly record = Object.create(null) as Record<string, unknown>;
  /** What the record was last read from or written as. */
  private text: string | null = null;

  constructor(
    private readonly store: TextStore,
    readonly storeName: string,
    address: string = location.href,
  ) {
    this.key = `${address.split('?')[0]}:${storeName}`;
  }

  /** Null when nothing is stored under the name. */
  getVar(name: string): unknown {
    return this.open()[name] ?? null;
  }

  /** Keeps the value and writes the whole record. What the store refuses is kept until it is written again. */
  setVar(name: string, value: unknown): void {
    const record = this.open();
    record[name] = value;
    const text = serialise(record);
    if (this.store.write(this.key, text)) this.text = text;
  }

  /** Another window of the game may have written since: what it has stored counts. */
  private open(): Record<string, unknown> {
    const text = this.store.read(this.key);
    if (text !== null && text !== this.text) {
      this.text = text;
      Object.assign(this.record, parse(text));
    }
    return this.record;
  }
}

/** Nothing for what is no record. */
function parse(text: string): object | null {
  try {
    const record = unserialise(text);
    return typeof record === 'object' && !Array.isArray(record) ? record : null;
  } catch {
    return null;
  }
}
