export type Value = number | string;

/** Values by key. Its text has the format of these games' stored records and data files. */
export class Dictionary {
  private readonly values = new Map<string, Value>();

  get size(): number {
    return this.values.size;
  }

  has(key: string): boolean {
    return this.values.has(key);
  }

  get(key: string): Value | undefined {
    return this.values.get(key);
  }

  set(key: string, value: Value): void {
    this.values.set(key, value);
  }

  /** Replaces all entries with those of a text. If the text has another format, it only returns false. */
  load(text: string): boolean {
    const data = parse(text, 'c2dictionary');
    if (!data || Array.isArray(data)) return false;
    this.values.clear();
    for (const [key, value] of Object.entries(data)) if (isValue(value)) this.values.set(key, value);
    return true;
  }

  toText(): string {
    return JSON.stringify({ c2dictionary: true, data: Object.fromEntries(this.values) });
  }
}

export const isValue = (value: unknown): value is Value => typeof value === 'number' || typeof value === 'string';

/** Returns the `data` of a JSON document. `sign` is the property that marks its format, such as `c2array`. */
export function parse(text: string, sign: string): Record<string, unknown> | unknown[] | undefined {
  try {
    const document = JSON.parse(text);
    const data = document?.[sign] === true ? document.data : undefined;
    return typeof data === 'object' && data ? data : undefined;
  } catch {
    return undefined;
  }
}
