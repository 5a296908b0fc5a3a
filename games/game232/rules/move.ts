/** One step of a move. A chain of jumps is its first step, and `nextMove` leads to the others. */
export class Move {
  wasPromotionToQween = false;

  constructor(
    readonly x1 = -1,
    readonly y1 = -1,
    readonly x2 = -1,
    readonly y2 = -1,
    /** Numbers of men and kings that this step and all following steps take. */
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

  /** The index of the cell where the whole move ends. */
  getFullDestIndex(): number {
    return this.nextMove ? this.nextMove.getFullDestIndex() : this.getDestIndex();
  }
}
