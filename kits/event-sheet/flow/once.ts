/** Finds out when a condition becomes true, for rules that run on every step. */
export class Once {
  private step = 0;
  private readonly last = new Map<unknown, number>();

  /** Call it at the start of each step. */
  next(): void {
    this.step++;
  }

  /**
   * Returns whether the condition `what` holds on this step, but didn't on the step before. A step without this call
   * counts as one on which the condition didn't hold.
   */
  now(what: unknown, holds = true): boolean {
    if (!holds) return false;
    const last = this.last.get(what);
    this.last.set(what, this.step);
    return last === undefined || last < this.step - 1;
  }
}
