type Value = string | number;
// biome-ignore lint/suspicious/noConfusingVoidType: a function without a result is the usual case
type Action = (...values: never[]) => Value | void;

/** Calls functions by name, for games that put the names together while they run. Upper and lower case are the same. */
export class Functions {
  private readonly actions = new Map<string, Action>();

  constructor(actions: Record<string, Action> = {}) {
    for (const [name, action] of Object.entries(actions)) this.define(name, action);
  }

  define(name: string, action: Action): void {
    this.actions.set(name.toLowerCase(), action);
  }

  /** Returns the function's result, or 0 if it has none or doesn't exist. */
  call(name: string, ...values: Value[]): Value {
    return this.actions.get(name.toLowerCase())?.(...(values as never[])) ?? 0;
  }
}

/** Makes an object's functions global, so that the page can call and replace them. Without a result, they return 0. */
export function publishFunctions<T extends object>(
  record: T,
  names = Object.keys(record) as (keyof T & string)[],
): void {
  for (const name of names)
    Object.defineProperty(window, name, {
      configurable: true,
      enumerable: true,
      get() {
        const action = record[name] as (...values: unknown[]) => unknown;
        return (...values: unknown[]) => action.apply(record, values) ?? 0;
      },
      set: (action) => void Reflect.set(record, name, action),
    });
}
