import { type Colour, P4_KING } from './board.ts';
import type { MoveList } from './generate.ts';
import { codeOf, type EnState, squareOf } from './state.ts';
import { isDecided } from './values.ts';

/** Room for positions by the plies that are left to try: 2 to the power of these. */
const ROOM = [0, 17, 15, 13, 11, 9];
const FIELDS = 4;
/** What a kept value says: that the position is worth exactly so much, at least so much or at most. */
const EXACT = 0;
const LEAST = 1;
const MOST = 2;

/** Two random words for each piece on each square: together they name a position. */
const WORDS = new Int32Array(2 * 14 * 120);
let word = 1;
for (let i = 0; i < WORDS.length; i++) {
  word ^= word << 13;
  word ^= word >>> 17;
  word ^= word << 5;
  WORDS[i] = word;
}

/** What a search has learnt: positions are reached in many ways, and good moves are good elsewhere too. */
export class Memory {
  private readonly tables = ROOM.map((bits) => new Int32Array(FIELDS << bits));
  /** How often a move that takes nothing was too good, by colour, start and end. */
  private readonly praise = new Int32Array(2 << 14);
  private readonly ranks = new Int32Array(256);
  /** The name of the position that was looked up last: a part of it gives its place. */
  place = 0;
  name = 0;

  /** The worth of a position for `colour`, who moves, as far as the limits ask for it; null when it isn't known. */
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
    // How far off a mate is depends on the way there.
    if (isDecided(value)) return;
    const table = this.tables[count]!;
    table[place] = name;
    table[place + 1] = score;
    table[place + 2] = value;
    table[place + 3] = value >= beta ? LEAST : value <= alpha ? MOST : EXACT;
  }

  /** A move was so good that no other had to be tried. */
  commend({ board }: EnState, colour: Colour, from: number, to: number, count: number): void {
    if (!board[to]) this.praise[(colour << 14) | (from << 7) | to]! += count * count;
  }

  /** Puts the likely ones first: whatever takes much with little, then what was good before. */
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
