/** Keeps objects that are no longer needed, so that they can be used again. */
export class Pool<T> {
  private readonly free: T[] = [];

  constructor(private readonly make: () => T) {}

  take(): T {
    return this.free.pop() ?? this.make();
  }

  giveBack(x: T): void {
    this.free.push(x);
  }
}
