import type { TextStore } from '../../../platform/storage.ts';
import { serialise, unserialise } from './serialiser.ts';

/**
 * The one record that a game keeps, as text under one key of the store. The key holds the page's whole address: a host
 * that serves the game elsewhere begins with an empty record.
 */
export class LocalSaves {
  private readonly key: string;
  private record: Record<string, unknown> | null = null;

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
    this.store.write(this.key, serialise(record));
  }

  private open(): Record<string, unknown> {
    return (this.record ??= this.read());
  }

  private read(): Record<string, unknown> {
    const empty = () => Object.create(null) as Record<string, unknown>;
    try {
      const record = unserialise(this.store.read(this.key) ?? 'og');
      return typeof record === 'object' && record !== null && !Array.isArray(record)
        ? (record as Record<string, unknown>)
        : empty();
    } catch {
      return empty();
    }
  }
}
