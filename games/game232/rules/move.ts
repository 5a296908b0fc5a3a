/** One step of a move. A chain of jumps is the first step with those that follow it. */
export class Move {
  wasPromotionToQween = false;

  constructor(
    readonly x1 = -1,
    readonly y1 = -1,
    readonly x2 = -1,
    readonly y2 = -1,
    /** Men and kings taken by this step and all after it. */
    readonly killedPawns = 0,
    readonly killedQueens = 0,
    readonly nextMove: Move | null = null,
  ) {}

  /** Above 0 for a capture. */
  getPriority(): number {
    const { killedPawns, killedQueens } = this;
    return 100 * (killedPawns + killedQueens) + killedQueens;
  }

  getSourceIndex(): number {
    return 8 * this.y1 + this.x1;
  }

  getDestIndex(): number {
    return 8 * this.y2 + this.x2;
  }

  /** Where the whole move ends. */
  getFullDestIndex(): number {
    return this.nextMove ? this.nextMove.getFullDestIndex() : this.getDestIndex();
  }
}
