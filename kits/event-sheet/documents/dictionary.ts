export type Value = number | string;

/** A table of values by key, kept as text in the form that stored records and data files of these games have. */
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

  /** Takes over all of a text's entries; one of another form changes nothing. */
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

/** The `data` of a document that is marked with `sign`. */
export function parse(text: string, sign: string): Record<string, unknown> | unknown[] | undefined {
  try {
    const document = JSON.parse(text);
    const data = document?.[sign] === true ? document.data : undefined;
    return typeof data === 'object' && data ? data : undefined;
  } catch {
    return undefined;
  }
}
