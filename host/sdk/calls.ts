/** One call between game and host, as it happened. */
export interface HostCall {
  call: string;
  values: unknown[];
  /** Of calls with a later answer. */
  answer?: 'waiting' | 'taken' | 'refused';
}

// Web views from before 2022 have no call for it.
const copy = globalThis.structuredClone ?? ((value: unknown) => JSON.parse(JSON.stringify(value)));

/** Everything that game and host have said to each other; tests and the panel read it. */
export class CallRecord {
  readonly calls: HostCall[] = [];
  /** Stored texts that the game has written over without having read them. */
  readonly overwritten: string[] = [];
  private readonly listeners = new Set<() => void>();

  add(call: string, ...values: unknown[]): HostCall {
    // Copied: the game may go on to use the record.
    const entry: HostCall = { call, values: copy(values.filter((value) => typeof value !== 'function')) };
    this.calls.push(entry);
    this.changed();
    return entry;
  }

  /** Notes the later answer to a call. */
  async follow<T>(entry: HostCall, answer: Promise<T>): Promise<T> {
    entry.answer = 'waiting';
    try {
      const result = await answer;
      entry.answer = 'taken';
      return result;
    } catch (error) {
      entry.answer = 'refused';
      throw error;
    } finally {
      this.changed();
    }
  }

  onChange(listener: () => void): void {
    this.listeners.add(listener);
  }

  private changed(): void {
    for (const listener of this.listeners) listener();
  }
}
