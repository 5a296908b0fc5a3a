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
