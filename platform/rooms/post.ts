/** This many letters are kept for a line that is cut. */
const KEPT = 256;

/** Letters between two ends of a line that may be cut: each has a number, and what got lost goes over the next line. */
export class Post<Letter> {
  /** The number of the newest letter that has come here. */
  heard = 0;
  private last = 0;
  private readonly kept: (readonly [number: number, letter: Letter])[] = [];

  /** Keeps a letter, and gives it its number. */
  number(letter: Letter): number {
    this.kept.push([++this.last, letter]);
    if (this.kept.length > KEPT) this.kept.shift();
    return this.last;
  }

  /** What the other end hasn't heard yet. */
  after(heard: number): readonly (readonly [number: number, letter: Letter])[] {
    return this.kept.filter(([number]) => number > heard);
  }

  /** Whether a letter that comes is new. Those without a number come anew all the time. */
  takes(number: number): boolean {
    if (number === 0) return true;
    if (!(number > this.heard)) return false;
    this.heard = number;
    return true;
  }
}
