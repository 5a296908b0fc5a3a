/** A list as saved games store it: the elements in `h`, their number in `length`. */
export class ListExt<T> {
  h: T[] = [];
  length = 0;

  /** Adds an element at the end. In a pile of stones, this is the top. */
  add(x: T): void {
    this.insertAt(this.length, x);
  }

  /** Adds an element at the front. In a pile of stones, this is the bottom. */
  push(x: T): void {
    this.insertAt(0, x);
  }

  insertAt(i: number, x: T): void {
    this.h.splice(i, 0, x);
    this.length = this.h.length;
  }

  at(i: number): T {
    return this.h[i]!;
  }

  removeAt(i: number): T {
    const [x] = this.h.splice(i, 1);
    this.length = this.h.length;
    return x!;
  }

  remove(x: T): boolean {
    const i = this.h.indexOf(x);
    if (i >= 0) this.removeAt(i);
    return i >= 0;
  }

  contains(x: T): boolean {
    return this.h.includes(x);
  }

  addRange(xs: readonly T[]): void {
    for (const x of xs) this.add(x);
  }

  clear(): void {
    this.h = [];
    this.length = 0;
  }

  get count(): number {
    return this.length;
  }

  /** The top stone of a place. */
  get last(): T | undefined {
    return this.h[this.length - 1];
  }
}
