/** Tells the first step of each unbroken run of steps on which something holds. */
export class Once {
  private step = 0;
  private readonly last = new Map<unknown, number>();

  /** A new step begins. */
  next(): void {
    this.step++;
  }

  /** `what` names the condition. A step on which it isn't asked counts as one on which it doesn't hold. */
  now(what: unknown, holds = true): boolean {
    if (!holds) return false;
    const last = this.last.get(what);
    this.last.set(what, this.step);
    return last === undefined || last < this.step - 1;
  }
}
