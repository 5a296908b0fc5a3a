/** Place of a level in the grid of its page. */
interface LevelPlace {
  index: number;
  column: number;
  row: number;
}

interface Fit {
  /** Space for the levels: the canvas without its margins and corner buttons. */
  width: number;
  height: number;
  /** Space for one button, including the gap. */
  stepX: number;
  stepY: number;
}

/** As many rows and columns as begin inside the space, but at most `rows` and `columns`. */
export function fitGrid(rows: number, columns: number, { width, height, stepX, stepY }: Fit) {
  const most = (room: number, step: number) => Math.max(0, Math.ceil(room / step));
  return { rows: Math.min(rows, most(height, stepY)), columns: Math.min(columns, most(width, stepX)) };
}

/** Lays levels out from left to right and top to bottom, page after page. */
export function levelPages(levels: number, rows: number, columns: number): LevelPlace[][] {
  const inRow = Math.max(1, columns);
  const perPage = Math.max(1, rows) * inRow;
  const pages: LevelPlace[][] = [];
  for (let first = 0; first < levels; first += perPage) {
    const count = Math.min(perPage, levels - first);
    pages.push(
      Array.from({ length: count }, (_, i) => ({
        index: first + i,
        column: i % inRow,
        row: Math.floor(i / inRow),
      })),
    );
  }
  return pages;
}
