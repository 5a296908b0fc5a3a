// The board is a list of 120 squares, with ten in each row. Edge squares surround the 64 real ones: two rows above and
// below, and one column on each side. So every step from a real square ends inside the list. The lowest bit of a piece
// is its colour.

export const P4_PAWN = 2;
export const P4_ROOK = 4;
export const P4_KNIGHT = 6;
export const P4_BISHOP = 8;
export const P4_KING = 10;
export const P4_QUEEN = 12;
export const P4_EDGE = 16;

/** White is 0, black 1. */
export type Colour = 0 | 1;
export const otherOf = (colour: Colour): Colour => (1 - colour) as Colour;
/** The step of a pawn of this colour in the list. */
export const forwardOf = (colour: Colour) => 10 - 20 * colour;

const STRAIGHT = [1, 10, -1, -10];
const DIAGONAL = [11, 9, -11, -9];
const ALL = [1, 10, 11, 9, -1, -10, -11, -9];

/** Steps of a piece by its kind. */
export const P4_MOVES: readonly (readonly number[])[] = Array.from(
  { length: 14 },
  (_, kind) =>
    ({
      [P4_ROOK]: STRAIGHT,
      [P4_KNIGHT]: [21, 19, 12, 8, -21, -19, -12, -8],
      [P4_BISHOP]: DIAGONAL,
      [P4_KING]: ALL,
      [P4_QUEEN]: ALL,
    })[kind] ?? [],
);

export const P4_PIECE_LUT: Record<string, number> = {
  P: 2,
  p: 3,
  R: 4,
  r: 5,
  N: 6,
  n: 7,
  B: 8,
  b: 9,
  K: 10,
  k: 11,
  Q: 12,
  q: 13, // biome-ignore format: a table
};
export const P4_ENCODE_LUT = '  PPRRNNBBKKQQ';
export const FEN_LETTERS = '  PpRrNnBbKkQq';

const P4_ZEROS: number[] = [];
export function p4_zero_array(): number[] {
  if (P4_ZEROS.length === 0) for (let i = 0; i < 120; i++) P4_ZEROS.push(0);
  return P4_ZEROS.slice();
}

/** The 64 real squares. Rows 2 to 9 are the ranks, columns 1 to 8 the files. */
export const SQUARES: readonly number[] = Array.from({ length: 64 }, (_, i) => 21 + 10 * (i >> 3) + (i & 7));

export const p4_stringify_point = (square: number) => ` abcdefgh`[square % 10]! + (Math.floor(square / 10) - 1);

/** The square with a name such as "e4". Undefined for other texts. */
export function p4_destringify_point(name: string): number | undefined {
  const column = parseInt(name[0] ?? '', 19) - 9;
  const row = parseInt(name[1] ?? '', 10) + 1;
  return column >= 1 && column <= 8 && row >= 2 && row <= 9 ? 10 * row + column : undefined;
}
