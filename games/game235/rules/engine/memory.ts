import { type Colour, P4_KING } from './board.ts';
import type { MoveList } from './generate.ts';
import { codeOf, type EnState, squareOf } from './state.ts';
import { isDecided } from './values.ts';

/** Number of positions in each table, as a power of 2, by the number of remaining plies. */
const ROOM = [0, 17, 15, 13, 11, 9];
const FIELDS = 4;
/** Kinds of stored values: the exact value of a position, a lower bound or an upper bound. */
const EXACT = 0;
const LEAST = 1;
const MOST = 2;

/** Two random numbers for each piece on each square. Combined, they are the hash of a position. */
const WORDS = new Int32Array(2 * 14 * 120);
let word = 1;
for (let i = 0; i < WORDS.length; i++) {
  word ^= word << 13;
  word ^= word >>> 17;
  word ^= word << 5;
  WORDS[i] = word;
}

/** What a search remembers: a transposition table, and which quiet moves have caused cutoffs. */
export class Memory {
  private readonly tables = ROOM.map((bits) => new Int32Array(FIELDS << bits));
  /** Points for the cutoffs that each move without a capture has caused, by colour, start and end. */
  private readonly praise = new Int32Array(2 << 14);
  private readonly ranks = new Int32Array(256);
  /** The position that was looked up last: its index in the table, and its hash. */
  place = 0;
  name = 0;

  /**
   * The value of a position for `colour`, the side to move. Null if the table has no value that is exact enough for
   * `alpha` and `beta`.
   */
  recall(
    state: EnState,
    colour: Colour,
    enpassant: number,
    count: number,
    score: number,
    alpha: number,
    beta: number,
  ): number | null {
    const rest = 1 + enpassant + 128 * (state.castles + 16 * colour);
    let place = Math.imul(rest, 0x9e3779b1);
    let name = Math.imul(rest, 0x85ebca6b);
    for (const list of state.lists)
      for (let i = 0; i < list.length; i++) {
        const at = 2 * (codeOf(list[i]!) * 120 + squareOf(list[i]!));
        place ^= WORDS[at]!;
        name ^= WORDS[at + 1]!;
      }
    const table = this.tables[count]!;
    const at = FIELDS * ((place >>> 8) & ((1 << ROOM[count]!) - 1));
    this.place = at;
    this.name = name;
    if (table[at] !== name || table[at + 1] !== score) return null;
    const value = table[at + 2]!;
    const kind = table[at + 3]!;
    return kind === EXACT || (kind === LEAST ? value >= beta : value <= alpha) ? value : null;
  }

  keep(place: number, name: number, count: number, score: number, value: number, alpha: number, beta: number): void {
    // The distance to a mate depends on the moves before it, so these values aren't stored.
    if (isDecided(value)) return;
    const table = this.tables[count]!;
    table[place] = name;
    table[place + 1] = score;
    table[place + 2] = value;
    table[place + 3] = value >= beta ? LEAST : value <= alpha ? MOST : EXACT;
  }

  /** Gives points to a move that has caused a cutoff, so that no other move had to be tried. */
  commend({ board }: EnState, colour: Colour, from: number, to: number, count: number): void {
    if (!board[to]) this.praise[(colour << 14) | (from << 7) | to]! += count * count;
  }

  /**
   * Sorts the most promising moves to the front: captures, beginning with those of a valuable piece by a cheap one,
   * then other moves by their points.
   */
  order({ board, values }: EnState, colour: Colour, moves: MoveList): void {
    const { ranks, praise } = this;
    const { scores, from, to } = moves;
    for (let i = 0; i < moves.length; i++) {
      const score = scores[i]!;
      const start = from[i]!;
      const end = to[i]!;
      const piece = board[start]!;
      const taken = board[end]!;
      const risk = (piece & 14) === P4_KING ? 0 : values[0][piece]!;
      const rank = taken ? 1e8 + 64 * values[0][taken]! - risk : praise[(colour << 14) | (start << 7) | end]!;
      let at = i;
      for (; at > 0 && ranks[at - 1]! < rank; at--) {
        ranks[at] = ranks[at - 1]!;
        scores[at] = scores[at - 1]!;
        from[at] = from[at - 1]!;
        to[at] = to[at - 1]!;
      }
      ranks[at] = rank;
      scores[at] = score;
      from[at] = start;
      to[at] = end;
    }
  }
}
