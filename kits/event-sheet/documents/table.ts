import { isValue, parse, type Value } from './dictionary.ts';

/** An array of up to three dimensions. Its text has the format of these games' data files and stored arrays. */
export class Table {
  private cells: Value[][][] = [];

  constructor(
    public width = 0,
    public height = 1,
    public depth = 1,
  ) {
    this.fill(() => 0);
  }

  /** Returns 0 outside the table. */
  at(x: number, y = 0, z = 0): Value {
    return this.cells[x]?.[y]?.[z] ?? 0;
  }

  set(value: Value, x: number, y = 0, z = 0): void {
    const row = this.cells[x]?.[y];
    if (row && z in row) row[z] = value;
  }

  /** Sets all cells to one value. */
  clear(value: Value = 0): void {
    this.fill(() => value);
  }

  /** Existing cells keep their values. New ones are 0. */
  resize(width: number, height = this.height, depth = this.depth): void {
    const { cells } = this;
    Object.assign(this, { width, height, depth });
    this.fill((x, y, z) => cells[x]?.[y]?.[z] ?? 0);
  }

  /** Inserts a row, by default at the end. A row is all cells with the same `x`. All its cells get the value. */
  insertRow(value: Value = 0, x = this.width): void {
    const place = Math.min(this.width, Math.max(0, x));
    const row = Array.from({ length: this.height }, () => Array.from({ length: this.depth }, () => value));
    this.cells.splice(place, 0, row);
    this.width = this.cells.length;
  }

  removeRow(x: number): void {
    if (x in this.cells) this.cells.splice(x, 1);
    this.width = this.cells.length;
  }

  /**
   * Sorts the rows by their cell `y`, the smallest first: numbers by value, everything else as text. Rows with equal
   * cells keep their order.
   */
  sortRows(y = 0): void {
    const rows = this.cells.map((row, place) => ({ row, place, key: row[y]?.[0] ?? 0 }));
    // Compare the places, too, because older web views mix up equal rows.
    rows.sort((a, b) => compare(a.key, b.key) || a.place - b.place);
    this.cells = rows.map(({ row }) => row);
  }

  reverse(): void {
    this.cells.reverse();
  }

  /** Returns the index of the first row that has the value in its cell `y`, or -1. */
  rowOf(value: Value, y = 0): number {
    return this.cells.findIndex((row) => row[y]?.[0] === value);
  }

  /** Replaces size and cells with those of a text. If the text has another format, it only returns false. */
  load(text: string): boolean {
    const data = parse(text, 'c2array');
    if (!Array.isArray(data)) return false;
    const size = JSON.parse(text).size;
    const [width, height = 1, depth = 1] = Array.isArray(size)
      ? size.map((n) => Math.max(0, Math.floor(Number(n)) || 0))
      : [];
    if (width === undefined || width * height * depth > 1_000_000) return false;
    Object.assign(this, { width, height, depth });
    this.fill((x, y, z) => {
      const cell = (data as Value[][][])[x]?.[y]?.[z];
      return isValue(cell) ? cell : 0;
    });
    return true;
  }

  toText(): string {
    return JSON.stringify({ c2array: true, size: [this.width, this.height, this.depth], data: this.cells });
  }

  private fill(cell: (x: number, y: number, z: number) => Value): void {
    const list = <T>(length: number, make: (i: number) => T) => Array.from({ length }, (_, i) => make(i));
    this.cells = list(this.width, (x) => list(this.height, (y) => list(this.depth, (z) => cell(x, y, z))));
  }
}

/**
 * Returns a game's text from a table with a row for each text and a column for each language. If a language lacks the
 * text, the first language's text is used.
 */
export const textOf = (texts: Table, row: number, language: number): string =>
  String(texts.at(row, language) || texts.at(row) || '');

function compare(a: Value, b: Value): number {
  if (typeof a === 'number' && typeof b === 'number') return a - b;
  const [first, second] = [String(a), String(b)];
  return first < second ? -1 : first > second ? 1 : 0;
}
