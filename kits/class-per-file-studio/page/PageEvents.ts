type Listener = (...values: unknown[]) => void;

/** A library that binds events to any object. Its listeners get an event object first, then the values. */
type Facility = (target: object) => { trigger(name: string, values: readonly unknown[]): unknown };

/**
 * Named events for the page. A listener gets exactly the event's values, and an error in it doesn't harm the game. A
 * page with jQuery can also use that library to listen.
 */
export class PageEvents {
  private readonly listeners = new Map<string, Listener[]>();

  on(name: string, listener: Listener): void {
    this.listeners.set(name, [...(this.listeners.get(name) ?? []), listener]);
  }

  /** Without `listener`, all listeners of the event are removed. */
  off(name: string, listener?: Listener): void {
    const left = listener ? (this.listeners.get(name) ?? []).filter((one) => one !== listener) : [];
    this.listeners.set(name, left);
  }

  trigger(name: string, values: readonly unknown[] = []): void {
    const { jQuery: facility } = globalThis as { jQuery?: Facility };
    const bound = facility ? [() => void facility(this).trigger(name, values)] : [];
    for (const listener of [...(this.listeners.get(name) ?? []), ...bound]) {
      try {
        listener(...values);
      } catch (error) {
        console.error(`a listener of ${name} failed`, error);
      }
    }
  }
}
