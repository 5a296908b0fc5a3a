/**
 * Lets the page read and set fields of a record under page-wide names, as getters and setters, while the game's own
 * code works on the record. `names` maps a name on the page to the record's field; a list uses the fields' own names.
 */
export function publish<T extends object>(
  record: T,
  names: readonly (keyof T & string)[] | Record<string, keyof T>,
  page: object = window,
): void {
  const pairs = Array.isArray(names) ? names.map((name) => [name, name] as const) : Object.entries(names);
  for (const [name, field] of pairs) {
    Object.defineProperty(page, name, {
      configurable: true,
      enumerable: true,
      get: () => record[field as keyof T],
      // What the record only tells stays as it is; the page's script goes on.
      set: (value) => void Reflect.set(record, field, value),
    });
  }
}

/** Lets the page read and set what parts of an object have, as if it was the object's own. `object` may be a prototype. */
export function publishParts(object: object, parts: Partial<Record<string, string[]>>): void {
  for (const [part, names] of Object.entries(parts))
    for (const name of names!)
      Object.defineProperty(object, name, {
        configurable: true,
        get(this: Record<string, Record<string, unknown>>) {
          const owner = this[part]!;
          const value = owner[name];
          return typeof value === 'function' ? value.bind(owner) : value;
        },
        set(this: Record<string, Record<string, unknown>>, value) {
          Reflect.set(this[part]!, name, value);
        },
      });
}

/** Lets the page call on an object what these functions do with it. `object` may be a prototype. */
export function publishCalls<T extends object>(
  object: T,
  calls: Record<string, (object: T, ...values: never[]) => unknown>,
): void {
  for (const [name, call] of Object.entries(calls))
    Object.assign(object, {
      [name](this: T, ...values: never[]) {
        return call(this, ...values);
      },
    });
}

type PageClass<Values extends unknown[]> = new (...values: Values) => object;

/** A class as scripts of the page know it: `new` gives what `make` makes of its values, which belongs to the class. */
export function pageClass<Values extends unknown[]>(
  { prototype }: { prototype: object },
  make: (...values: Values) => object,
): PageClass<Values> {
  function Made(...values: Values): object {
    return make(...values);
  }
  Made.prototype = prototype;
  return Made as unknown as PageClass<Values>;
}

/** Puts classes on the page, in groups whose names they share with those that are there already. */
export function publishClasses(page: object, groups: Record<string, object>): void {
  const shared = page as Record<string, object>;
  for (const [name, classes] of Object.entries(groups)) shared[name] = Object.assign(shared[name] ?? {}, classes);
}
