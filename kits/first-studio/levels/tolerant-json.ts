/**
 * Reads the loose JSON of level setups: quotes and commas can be missing, and comments are allowed. Throws an error if
 * the text can't be read.
 */
export const readTolerantJson = (text: string): unknown => new Reader(text).read();

const ESCAPES: Record<string, string> = { n: '\n', r: '\r', t: '\t' };
/**
 * The flag `y` makes a pattern match exactly at `lastIndex`, not further on. Commas count as gaps
 * like spaces, which is why they can be missing or repeated.
 */
const GAP = /(?:[\s,]|\/\/[^\n]*|\/\*[\s\S]*?\*\/)*/y;
/**
 * A bare word ends at a slash, so that a comment can follow it directly. Text with a slash or a
 * colon, such as a web address, therefore needs quotes.
 */
const BARE = /[^\s,:{}[\]"'/]+/y;
const WORDS = new Map<string, unknown>([
  ['true', true],
  ['false', false],
  ['null', null],
]);

/**
 * Walks through the text with one shared position, `at`. Each method that reads a value starts on
 * its first character and leaves `at` just behind its last one.
 */
class Reader {
  private at = 0;

  constructor(private readonly text: string) {}

  read(): unknown {
    this.take(GAP);
    if (this.at === this.text.length) return '';
    const value = this.value();
    this.take(GAP);
    if (this.at < this.text.length) this.fail();
    return value;
  }

  private value(): unknown {
    const mark = this.text[this.at];
    if (mark === '{') return this.record();
    if (mark === '[') return this.list();
    if (mark === '"' || mark === "'") return this.quoted(mark);
    const word = this.bare();
    // "-5" and ".5" become numbers, while "5." and "1e3" stay strings. The words below are found
    // in any case, so "TRUE" is `true`.
    if (/^-?(\d+|\d*\.\d+)$/.test(word)) return Number(word);
    const known = word.toLowerCase();
    return WORDS.has(known) ? WORDS.get(known) : word;
  }

  private record(): Record<string, unknown> {
    const record: Record<string, unknown> = {};
    for (this.enter(); !this.leaves('}'); this.take(GAP)) {
      const mark = this.text[this.at];
      const key = mark === '"' || mark === "'" ? this.quoted(mark) : this.bare();
      this.take(GAP);
      if (this.text[this.at++] !== ':') this.fail();
      this.take(GAP);
      // Makes a key like "__proto__" an ordinary key.
      Object.defineProperty(record, key, { value: this.value(), enumerable: true, writable: true, configurable: true });
    }
    return record;
  }

  private list(): unknown[] {
    const values: unknown[] = [];
    for (this.enter(); !this.leaves(']'); this.take(GAP)) values.push(this.value());
    return values;
  }

  private quoted(mark: string): string {
    let value = '';
    // Moves first, because `at` is still on the opening quote. The other kind of quote is an
    // ordinary letter here.
    while (this.text[++this.at] !== mark) {
      const letter = this.text[this.at] ?? this.fail();
      if (letter !== '\\') value += letter;
      else value += this.escaped();
    }
    this.at++;
    return value;
  }

  private escaped(): string {
    const letter = this.text[++this.at] ?? this.fail();
    if (letter === 'u') {
      const code = this.text.slice(this.at + 1, this.at + 5);
      if (!/^[\da-f]{4}$/i.test(code)) this.fail();
      // Stops on the last of the four digits, since the loop in `quoted` moves on by one itself.
      this.at += 4;
      return String.fromCharCode(Number.parseInt(code, 16));
    }
    return ESCAPES[letter] ?? (/["'\\/]/.test(letter) ? letter : this.fail());
  }

  private bare(): string {
    return this.take(BARE) || this.fail();
  }

  private enter(): void {
    this.at++;
    this.take(GAP);
  }

  private leaves(mark: string): boolean {
    // Without this check, a list or record that isn't closed would run past the end of the text.
    if (this.at >= this.text.length) this.fail();
    if (this.text[this.at] !== mark) return false;
    this.at++;
    return true;
  }

  private take(form: RegExp): string {
    // The patterns are shared constants that keep their own position, so it has to be set before
    // each use.
    form.lastIndex = this.at;
    const found = form.exec(this.text)?.[0] ?? '';
    this.at += found.length;
    return found;
  }

  private fail(): never {
    throw new Error(`a setup can't be read at ${this.at}: ${this.text.slice(Math.max(0, this.at - 20), this.at + 20)}`);
  }
}
