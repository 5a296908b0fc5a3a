import { isValue, parse, type Value } from './dictionary.ts';

/** An array of up to three dimensions, in the form that the games' data files and stored arrays have. */
export class Table {
  private cells: Value[][][] = [];

  constructor(
    public width = 0,
    public height = 1,
    public depth = 1,
  ) {
    this.fill(() => 0);
  }

  /** 0 outside the table. */
  at(x: number, y = 0, z = 0): Value {
    return this.cells[x]?.[y]?.[z] ?? 0;
  }

  set(value: Value, x: number, y = 0, z = 0): void {
    const row = this.cells[x]?.[y];
    if (row && z in row) row[z] = value;
  }

  /** All cells get the value. */
  clear(value: Value = 0): void {
    this.fill(() => value);
  }

  /** Cells that are there already keep their values. */
  resize(width: number, height = this.height, depth = this.depth): void {
    const { cells } = this;
    Object.assign(this, { width, height, depth });
    this.fill((x, y, z) => cells[x]?.[y]?.[z] ?? 0);
  }

  /** Rows are counted by x. A new one has the value in all its cells, and by default becomes the last. */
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

  /** Rows by one of their cells, the smallest first: numbers by value, texts by text. Equal ones keep their order. */
  sortRows(y = 0): void {
    const rows = this.cells.map((row, place) => ({ row, place, key: row[y]?.[0] ?? 0 }));
    // Older web views mix up what is equal.
    rows.sort((a, b) => compare(a.key, b.key) || a.place - b.place);
    this.cells = rows.map(({ row }) => row);
  }

  reverse(): void {
    this.cells.reverse();
  }

  /** The first row that has the value in this column; -1 for none. */
  rowOf(value: Value, y = 0): number {
    return this.cells.findIndex((row) => row[y]?.[0] === value);
  }

  /** Takes over size and cells of a text; one of another form changes nothing. */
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

/** A game's text from a table with a row for each and a column for each language; what one lacks is in the first. */
export const textOf = (texts: Table, row: number, language: number): string =>
  String(texts.at(row, language) || texts.at(row) || '');

function compare(a: Value, b: Value): number {
  if (typeof a === 'number' && typeof b === 'number') return a - b;
  const [first, second] = [String(a), String(b)];
  return first < second ? -1 : first > second ? 1 : 0;
}
