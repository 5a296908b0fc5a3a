import { type Colour, otherOf, P4_BISHOP, P4_KING, P4_KNIGHT, P4_PAWN, P4_QUEEN, P4_ROOK, SQUARES } from './board.ts';
import { generate, MoveList } from './generate.ts';
import { p4_random_int } from './random.ts';
import { codeOf, type EnState, packed, squareOf } from './state.ts';
import { P4_VALUES, P4_WIN } from './values.ts';

// The search never evaluates a whole position. Instead, each move changes a running score by the value of the taken
// piece and the weight of the new square. `p4_prepare` calculates these values and weights before each search.

const { trunc, abs, max, sqrt } = Math;
const rowOf = (square: number) => trunc(square / 10);
/** 1 for true, 0 for false. */
const one = (holds: boolean) => (holds ? 1 : 0);

const table = (weigh: (across: number, along: number, row: number) => number): readonly number[] =>
  Array.from({ length: 120 }, (_, n) => weigh(abs((n % 10) - 4.5), abs(rowOf(n) - 5.5), rowOf(n)));

export const P4_CENTRALISING_WEIGHTS = table((a, b) => trunc(6 - (1.5 * (a * a + b * b)) ** 0.6));
export const P4_KNIGHT_WEIGHTS = table((a, b) => trunc(one(a < 2) + 1.5 * one(b < 2) + one(a < 3) + one(b < 3)) - 2);
export const P4_BASE_PAWN_WEIGHTS = table((_a, _b, row) => Number('000012347000'[row]));

/** Facts about one side of a position. */
interface Side {
  king: number;
  /** Above 1 for the side that is behind in material. */
  multiplier: number;
  /** Row of the most advanced pawn in each column. Undefined in columns without a pawn. */
  pawns: (number | undefined)[];
}

interface Situation {
  opening: number;
  moves: number;
  isEndgame: boolean;
  sparseness: number;
  isDrawLikely: boolean;
  sides: readonly [Side, Side];
}

function openingFactor(moves: number): number {
  return moves > 50 ? 0 : trunc(6 * Math.exp(-0.07 * moves));
}

/** Creates the piece lists, and collects facts about the position. */
function survey(state: EnState): Situation {
  const { board } = state;
  const queen = P4_VALUES[P4_QUEEN]!;
  const material = [0, 0];
  const kings = [0, 0];
  const pawns: [Side['pawns'], Side['pawns']] = [[], []];
  state.lists = [[], []];
  state.best_pieces = [0, 0];
  for (const square of SQUARES) {
    const code = board[square]!;
    if (!code) continue;
    const colour = (code & 1) as Colour;
    state.lists[colour].push(packed(code, square));
    const value = P4_VALUES[code]!;
    if ((code & 14) === P4_KING) kings[colour] = square;
    else {
      material[colour]! += value;
      state.best_pieces[colour] = max(state.best_pieces[colour], value);
    }
    // The loop goes up row by row. So the most advanced white pawn of a column comes last, and the most advanced black
    // pawn first.
    if ((code & 14) === P4_PAWN) {
      const column = square % 10;
      pawns[colour][column] = colour ? (pawns[colour][column] ?? rowOf(square)) : rowOf(square);
    }
  }
  const sum = material[0]! + material[1]! + 2 * queen;
  const moves = state.moveno >> 1;
  const side = (colour: Colour): Side => ({
    king: kings[colour]!,
    multiplier: (2 * (material[otherOf(colour)]! + queen)) / sum,
    pawns: pawns[colour],
  });
  const isDrawLikely = state.draw_timeout > 90 || state.current_repetitions >= 2;
  if (isDrawLikely) console.log('draw likely', state.current_repetitions, state.draw_timeout);
  return {
    opening: openingFactor(moves),
    moves,
    isEndgame: moves >= 20 || sum < 5 * queen,
    sparseness: 48 / sum,
    isDrawLikely,
    sides: [side(0), side(1)],
  };
}

/** The weight of one square for each kind of piece of a colour. */
function weigh(
  state: EnState,
  { opening, moves, isEndgame, sparseness, sides }: Situation,
  colour: Colour,
  at: number,
) {
  const x = at % 10;
  const y = rowOf(at);
  const own = sides[colour];
  const foe = sides[otherOf(colour)];
  const isVeryEarly = moves < 5;
  const isEarly = moves < 12;
  const isCentral = x === 4 || x === 5;
  const centre = P4_CENTRALISING_WEIGHTS[at]! * opening;
  const knightly = P4_KNIGHT_WEIGHTS[at]!;
  const dx = abs(x - (foe.king % 10));
  const dy = abs(y - rowOf(foe.king));
  const distance = max(sqrt(dx * dx + dy * dy), 1) + 1;
  const isBack = y === 2 + 7 * colour;
  const penalty = isVeryEarly && isBack ? -5 : 0;
  const cubed = own.multiplier ** 3;

  let knight = trunc(0.3 * centre) + 2 * knightly + penalty;
  let bishop = trunc(0.6 * centre) + knightly + penalty;
  let rook = trunc(0.3 * centre);
  if (isBack) {
    if (isCentral) rook += opening + one(!isEndgame);
    else if (moves > 10 && moves < 20) rook += x === 1 || x === 8 ? -3 : x === 2 || x === 7 ? -1 : 0;
  }
  let queen = trunc(0.5 * knightly + centre * (0.5 - one(isVeryEarly)));
  let king = isEarly && isBack ? 2 * opening : 0;
  if (isEndgame) {
    knight += 2 * trunc((8 * own.multiplier) / distance);
    bishop += 3 * one(abs(dx - dy) < 2);
    rook += 2 * (one(dx < 2) + one(dy < 2));
    queen += 2 * trunc(8 / distance) + one(dx * dy === 0) + one(dx === dy);
    king += trunc((150 * sparseness) / (cubed * distance) + 8 * sparseness * P4_CENTRALISING_WEIGHTS[at]! * cubed);
  }

  let pawn = trunc(max(2 * sparseness, 1) * P4_BASE_PAWN_WEIGHTS[colour ? 119 - at : at]!);
  if (isVeryEarly) {
    if (y >= 4 && y <= 7) pawn += trunc(0.1 * ((y === 5 || y === 6 ? 4 : 1) + p4_random_int(state, 4)) * centre);
    if (isCentral) pawn += 3 * one(y === 5 + colour) - 3 * one(y === 3 + 5 * colour);
  }
  const values = state.values[colour];
  if (y === 9 - 7 * colour) pawn += values[P4_QUEEN]! - values[P4_PAWN]!;
  const kingColumn = own.king % 10;
  if (y === 3 && rowOf(own.king) === 2 && abs(x - kingColumn) < 2 && kingColumn !== 5 && !isCentral) pawn += 4;
  const guard = foe.pawns[x];
  if (guard === undefined || (colour ? guard > y : guard < y)) pawn += 2;

  return {
    [P4_PAWN]: pawn,
    [P4_ROOK]: rook,
    [P4_KNIGHT]: knight,
    [P4_BISHOP]: bishop,
    [P4_KING]: king,
    [P4_QUEEN]: queen,
  };
}

/** Calculates the tables that `generate` reads. */
export function p4_prepare(state: EnState): void {
  const situation = survey(state);
  const queen = P4_VALUES[P4_QUEEN]!;
  for (const colour of [0, 1] as const) {
    const { multiplier } = situation.sides[colour];
    const scaled = (value: number) => (value < P4_WIN ? trunc(value * multiplier + 0.5) : value);
    state.stalemate_scores[colour] = trunc(0.5 + 2 * (multiplier - 1) * queen);
    state.values[colour] = P4_VALUES.map(scaled);
    state.best_pieces[colour] = scaled(state.best_pieces[colour]);
  }
  for (const at of SQUARES)
    for (const colour of [0, 1] as const) {
      const { multiplier } = situation.sides[colour];
      // If a draw is near, random weights make the side that is ahead try other moves.
      const restless = situation.isDrawLikely && multiplier < 1 ? trunc(3 / multiplier ** 3) : 0;
      for (const [kind, weight] of Object.entries(weigh(state, situation, colour, at)))
        state.weights[Number(kind) + colour]![at] = weight + (restless && p4_random_int(state, restless));
    }
  state.prepared = true;
}

export function p4_maybe_prepare(state: EnState): void {
  if (!state.prepared) p4_prepare(state);
}

/** Sorts the piece lists: the most promising pieces come last, because move generation begins at the end. */
export function p4_optimise_piece_list(state: EnState): void {
  const moves: readonly [MoveList, MoveList] = [new MoveList(), new MoveList()];
  for (const colour of [0, 1] as const) generate(state, colour, 0, 0, moves[colour]);
  for (const colour of [0, 1] as const) {
    const marks = new Map(state.lists[colour].map((piece) => [squareOf(piece), 0]));
    const own = moves[colour];
    for (let i = 0; i < own.length; i++)
      if (!state.board[own.to[i]!]) marks.set(own.from[i]!, max(marks.get(own.from[i]!)!, own.scores[i]!));
    const threatened = new Set(moves[otherOf(colour)].to.subarray(0, moves[otherOf(colour)].length));
    const markOf = (piece: number) =>
      marks.get(squareOf(piece))! + (threatened.has(squareOf(piece)) ? 0.01 * state.values[colour][codeOf(piece)]! : 0);
    state.lists[colour].sort((a, b) => markOf(a) - markOf(b) || squareOf(a) - squareOf(b));
  }
}
