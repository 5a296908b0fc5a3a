type Value = string | number;
// biome-ignore lint/suspicious/noConfusingVoidType: a function without a result is the usual case
type Action = (...values: never[]) => Value | void;

/** Functions that are called by a name worked out while the game runs; upper and lower case are the same. */
export class Functions {
  private readonly actions = new Map<string, Action>();

  constructor(actions: Record<string, Action> = {}) {
    for (const [name, action] of Object.entries(actions)) this.define(name, action);
  }

  define(name: string, action: Action): void {
    this.actions.set(name.toLowerCase(), action);
  }

  /** The function's result, 0 where it has none or doesn't exist. */
  call(name: string, ...values: Value[]): Value {
    return this.actions.get(name.toLowerCase())?.(...(values as never[])) ?? 0;
  }
}

/**
 * Lets the page call a record's functions by their names, and put others in their place. One without a result answers 0,
 * as the rules have it.
 */
export function publishFunctions<T extends object>(
  record: T,
  names = Object.keys(record) as (keyof T & string)[],
  page: object = window,
): void {
  for (const name of names)
    Object.defineProperty(page, name, {
      configurable: true,
      enumerable: true,
      get() {
        const action = record[name] as (...values: unknown[]) => unknown;
        return (...values: unknown[]) => action.apply(record, values) ?? 0;
      },
      set: (action) => void Reflect.set(record, name, action),
    });
}
