/** One call between game and host, as it happened. */
export interface HostCall {
  call: string;
  values: unknown[];
  /** Only for calls that are answered later. */
  answer?: 'waiting' | 'taken' | 'refused';
}

// Web views from before 2022 don't have `structuredClone`.
const copy = globalThis.structuredClone ?? ((value: unknown) => JSON.parse(JSON.stringify(value)));

/** A record of all calls between game and host, for tests and the panel. */
export class CallRecord {
  readonly calls: HostCall[] = [];
  /** Keys of stored texts that the game has overwritten without having read them. */
  readonly overwritten: string[] = [];
  private readonly listeners = new Set<() => void>();

  add(call: string, ...values: unknown[]): HostCall {
    // A copy, because the game may change the values later.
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
