import { type Checkers, PLAYING } from './checkers.ts';
import { QUEEN } from './game.ts';

/**
 * A position is stored as two whole numbers. The first contains this many cells and the side to move, and the second
 * all other cells.
 */
const FIRST = 10;
const LEAST = 1 << 13;
/** The table grows when a larger part of it is full, because searching in a full table is slow. */
const FULL = 0.6;

/** The transposition table. It contains the value and the search depth of positions that were already searched. */
export class Memory {
  private count = 0;
  private firsts = new Float64Array(LEAST);
  private seconds = new Float64Array(LEAST);
  private depths = new Int8Array(LEAST);
  private worths = new Int32Array(LEAST);

  /** The value of a position, if it was searched at least this deep. Otherwise null. */
  recall(position: Checkers, depth: number): number | null {
    const place = this.placeOf(firstOf(position), secondOf(position));
    return this.firsts[place] !== 0 && this.depths[place]! >= depth ? this.worths[place]! : null;
  }

  keep(position: Checkers, depth: number, worth: number): void {
    if (this.count > FULL * this.firsts.length) this.grow();
    this.put(firstOf(position), secondOf(position), depth, worth);
  }

  private put(first: number, second: number, depth: number, worth: number): void {
    const place = this.placeOf(first, second);
    if (this.firsts[place] === 0) this.count++;
    this.firsts[place] = first;
    this.seconds[place] = second;
    this.depths[place] = depth;
    this.worths[place] = worth;
  }

  /** The index of a position in the table, or of the free entry where it belongs. */
  private placeOf(first: number, second: number): number {
    const { firsts, seconds } = this;
    const last = firsts.length - 1;
    const mixed = Math.imul(first, 0x9e3779b1) ^ Math.imul(second / 2 ** 32, 0x85ebca6b) ^ second;
    const hash = Math.imul(mixed, 0xc2b2ae35);
    let place = (hash ^ (hash >>> 15)) & last;
    while (firsts[place] !== 0 && (firsts[place] !== first || seconds[place] !== second)) place = (place + 1) & last;
    return place;
  }

  private grow(): void {
    const { firsts, seconds, depths, worths } = this;
    const size = 2 * firsts.length;
    this.count = 0;
    this.firsts = new Float64Array(size);
    this.seconds = new Float64Array(size);
    this.depths = new Int8Array(size);
    this.worths = new Int32Array(size);
    firsts.forEach((first, i) => {
      if (first !== 0) this.put(first, seconds[i]!, depths[i]!, worths[i]!);
    });
  }
}

/** Never 0, which marks a free entry. */
const firstOf = ({ pieces, turn }: Checkers) => told(pieces, 0, FIRST, turn);
const secondOf = ({ pieces }: Checkers) => told(pieces, FIRST, PLAYING.length, 0);

function told(pieces: Int8Array, from: number, to: number, start: number): number {
  let name = start;
  for (let i = from; i < to; i++) name = name * 5 + pieces[PLAYING[i]!]! + QUEEN;
  return name;
}
