/** How many sent messages are kept in case the connection is lost. */
const KEPT = 256;

/** Numbers the messages of a connection and keeps the last ones, to repeat those that were lost with the connection. */
export class Post<Letter> {
  /** Number of the newest message received. */
  heard = 0;
  private last = 0;
  private readonly kept: (readonly [number: number, letter: Letter])[] = [];

  /** Keeps a message that is being sent, and returns its number. */
  number(letter: Letter): number {
    this.kept.push([++this.last, letter]);
    if (this.kept.length > KEPT) this.kept.shift();
    return this.last;
  }

  /** The messages after number `heard`, which the other end hasn't received. */
  after(heard: number): readonly (readonly [number: number, letter: Letter])[] {
    return this.kept.filter(([number]) => number > heard);
  }

  /** Whether a received message is new, not a repetition. Streamed messages have number 0 and are never repeated. */
  takes(number: number): boolean {
    if (number === 0) return true;
    if (!(number > this.heard)) return false;
    this.heard = number;
    return true;
  }
}
