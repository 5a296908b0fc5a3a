/**
 * Publishes fields of a record as global variables (getters and setters) for scripts of the host's page, while the
 * game's own code works on the record. `names` maps each global name to a field; a list uses the fields' own names.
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
      // Unlike an assignment, this doesn't throw in the page's script if the field is read-only.
      set: (value) => void Reflect.set(record, field, value),
    });
  }
}

/** Lets the page use members of an object's parts as if they were the object's own. `object` may be a prototype. */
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

/** Adds methods for scripts of the page. Each calls a function with the object first. `object` may be a prototype. */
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

/**
 * A constructor for scripts of the page: `new` returns what `make` creates from the arguments. `instanceof` works too,
 * if `make` creates an instance of the given class.
 */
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

/** Publishes classes on the page in named groups. A group that exists already is extended. */
export function publishClasses(page: object, groups: Record<string, object>): void {
  const shared = page as Record<string, object>;
  for (const [name, classes] of Object.entries(groups)) shared[name] = Object.assign(shared[name] ?? {}, classes);
}
