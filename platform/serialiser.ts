// The text format in which games on the display list save their records. It must not change by a single character, or
// players lose what they have saved.

const LONGEST_WHOLE = 2147483647;

/**
 * One instance writes one value, because the text and the string numbers pile up in its fields.
 * Keys and values share one numbering, in order of first appearance, and `Reader` rebuilds the
 * same numbers while it reads.
 */
class Writer {
  private text = '';
  private readonly strings = new Map<string, number>();

  write(value: unknown): string {
    this.value(value);
    return this.text;
  }

  /**
   * `undefined` is written like `null` and so comes back as `null`. Any other object is written by
   * its own enumerable keys, in their order.
   */
  private value(value: unknown): void {
    if (value === null || value === undefined) this.text += 'n';
    else if (typeof value === 'boolean') this.text += value ? 't' : 'f';
    else if (typeof value === 'number') this.text += numberText(value);
    else if (typeof value === 'string') this.string(value);
    else if (Array.isArray(value)) this.list(value);
    else {
      this.text += 'o';
      for (const [key, member] of Object.entries(value as object)) {
        this.string(key);
        this.value(member);
      }
      this.text += 'g';
    }
  }

  /**
   * A string is spelled out once and later named by its number: `{ a: 'a' }` becomes `oy1:aR0g`.
   */
  private string(value: string): void {
    const known = this.strings.get(value);
    if (known !== undefined) {
      this.text += `R${known}`;
      return;
    }
    this.strings.set(value, this.strings.size);
    const encoded = encodeURIComponent(value);
    // The length counts the encoded characters, not those of the value: "é" is stored as
    // `y6:%C3%A9`.
    this.text += `y${encoded.length}:${encoded}`;
  }

  private list(values: unknown[]): void {
    this.text += 'a';
    let missing = 0;
    // Gaps are counted until the next value or the end of the list: `[1, null, null, 2]` becomes
    // `ai1u2i2h`, while a single gap is `n`.
    const writeMissing = () => {
      if (missing > 0) this.text += missing === 1 ? 'n' : `u${missing}`;
      missing = 0;
    };
    for (let i = 0; i < values.length; i++) {
      if (values[i] === null || values[i] === undefined) {
        missing++;
        continue;
      }
      writeMissing();
      this.value(values[i]);
    }
    // Without this, a list would lose the gaps at its end, and with them its length.
    writeMissing();
    this.text += 'h';
  }
}

/**
 * Negative zero also equals 0, so its sign is lost. 2147483647 is written with `i`, 2147483648 and
 * 1.5 with `d`; `Reader` treats both letters alike.
 */
function numberText(value: number): string {
  if (value === 0) return 'z';
  if (Number.isNaN(value)) return 'k';
  if (!Number.isFinite(value)) return value > 0 ? 'p' : 'm';
  return Number.isInteger(value) && Math.abs(value) <= LONGEST_WHOLE ? `i${value}` : `d${value}`;
}

/**
 * All methods share the position `at`: each begins reading there and leaves it just behind what it
 * has read.
 */
class Reader {
  private at = 0;
  private readonly strings: string[] = [];

  constructor(private readonly text: string) {}

  read(): unknown {
    const value = this.value();
    if (this.at !== this.text.length) throw new Error('text behind the record');
    return value;
  }

  private value(): unknown {
    const kind = this.text[this.at++];
    switch (kind) {
      case 'n':
        return null;
      case 't':
        return true;
      case 'f':
        return false;
      case 'z':
        return 0;
      case 'k':
        return Number.NaN;
      case 'p':
        return Number.POSITIVE_INFINITY;
      case 'm':
        return Number.NEGATIVE_INFINITY;
      case 'i':
      case 'd':
        return this.number(/-?\d+(\.\d+)?(e[+-]?\d+)?/y);
      case 'y':
      case 'R':
        return this.string(kind);
      case 'a':
        return this.list();
      case 'o':
        return this.record();
      default:
        throw new Error(`no value begins with ${kind}`);
    }
  }

  /**
   * `form` must be sticky (`y`), so that it matches exactly at `lastIndex` and doesn't skip ahead
   * to a later number.
   */
  private number(form: RegExp): number {
    form.lastIndex = this.at;
    const found = form.exec(this.text)?.[0];
    if (!found) throw new Error('a number is missing');
    this.at += found.length;
    return Number(found);
  }

  private string(kind: string): string {
    const number = this.number(/\d+/y);
    if (kind === 'R') {
      const known = this.strings[number];
      if (known === undefined) throw new Error('a string is missing');
      return known;
    }
    // `at` is at the colon here. `slice` silently returns less at the end of the text, hence the
    // comparison of lengths.
    const from = this.at + 1;
    const encoded = this.text.slice(from, from + number);
    if (this.text[this.at] !== ':' || encoded.length < number) throw new Error('a string is cut off');
    this.at = from + number;
    const value = decodeURIComponent(encoded);
    // The index in this array is the number that a later `R` refers to, so strings must be added
    // in reading order.
    this.strings.push(value);
    return value;
  }

  private list(): unknown[] {
    const values: unknown[] = [];
    while (!this.ends('h')) {
      if (this.text[this.at] === 'u') {
        this.at++;
        for (let n = this.number(/\d{1,6}/y); n > 0; n--) values.push(null);
      } else values.push(this.value());
    }
    return values;
  }

  private record(): Record<string, unknown> {
    // Without a prototype, a stored key such as `__proto__` has no special meaning.
    const record: Record<string, unknown> = Object.create(null);
    // JavaScript evaluates the key before the right-hand side, which matches the order in the
    // text.
    while (!this.ends('g')) record[this.string(this.text[this.at++]!)] = this.value();
    return record;
  }

  /**
   * Steps over the mark only if it is next; otherwise the position stays, for the caller to read a
   * value there.
   */
  private ends(mark: string): boolean {
    if (this.at >= this.text.length) throw new Error('the record is cut off');
    if (this.text[this.at] !== mark) return false;
    this.at++;
    return true;
  }
}

export const serialise = (value: unknown): string => new Writer().write(value);

/** Throws if the text isn't in this format. */
export const unserialise = (text: string): unknown => new Reader(text).read();
