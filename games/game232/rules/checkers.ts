import { Game, getPieceIndex, inRange, NONE, opponentOf, PAWN, PLAYER1, PLAYER2, QUEEN, type Side } from './game.ts';
import { Move } from './move.ts';

const PREFIX = 'Draughts:';
/** Values of a king and a man of player 2, an empty cell, and a man and a king of player 1. */
export const WORTHS = [-1650, -300, 0, 300, 1650];
const HOME_ROW = 10;

/** Indexes of the 32 cells that are used, row by row. */
export const PLAYING: readonly number[] = Array.from({ length: 64 }, (_, i) => i).filter(
  (i) => ((i >> 3) + i) % 2 === 0,
);

/** Directions in which pieces move: down the board to the left and to the right, then up. */
const WAYS = [
  [-1, 1],
  [1, 1],
  [-1, -1],
  [1, -1],
] as const;
const [DOWN, UP] = [
  [0, 1],
  [2, 3],
] as const;
const BOTH = [0, 1, 2, 3] as const;
/**
 * Directions in which a chain can continue after a jump down the board, and after a jump up. Men use only the first
 * two.
 */
const ONWARD = [
  [1, 0, 3, 2],
  [3, 2, 1, 0],
] as const;
const MEN_ONWARD = ONWARD.map((ways) => ways.slice(0, 2));
/** The neighbour of each cell in each direction. −1 beyond the edge. */
const NEXT = WAYS.map(([dx, dy]) =>
  Int8Array.from({ length: 64 }, (_, i) => {
    const [x, y] = [(i % 8) + dx, (i >> 3) + dy];
    return inRange(x, y) ? getPieceIndex(x, y) : -1;
  }),
);

const homeRowOf = (side: Side) => (side === PLAYER1 ? 0 : 7);

/** Draughts. Captures are forced, men jump forward only, and a chain of jumps must be played to its end. */
export class Checkers extends Game {
  /** Number of pieces on the board, by side − 1. */
  pieceCount: [number, number] = [0, 0];
  /** The best move in this position, after a search. */
  bestMove: Move | null = null;
  private movements: Move[] | null = null;

  newGame(): void {
    this.initFromStateStr(`${PLAYER2}${'P'.repeat(12)}${' '.repeat(8)}${'p'.repeat(12)}`);
  }

  clone(): Checkers {
    const copy = new Checkers();
    copy.turn = this.turn;
    copy.pieces.set(this.pieces);
    copy.pieceCount[0] = this.pieceCount[0];
    copy.pieceCount[1] = this.pieceCount[1];
    return copy;
  }

  /** All legal moves. If captures are possible, only captures are legal. */
  getMovements(): Move[] {
    this.movements ??= this.findMovements();
    return this.movements;
  }

  /** Whether the side to move has no legal move. This is faster than a list of its moves. */
  isOver(): boolean {
    if (this.movements) return this.movements.length === 0;
    return !PLAYING.some((from) => this.isOwn(from) && this.waysOf(from).some((way) => this.canGo(from, way)));
  }

  getWinner(): Side | typeof NONE {
    return this.isOver() ? this.getOpponent() : NONE;
  }

  makeMove(move: Move): void {
    for (let step: Move | null = move; step; step = step.nextMove) this.makeStep(this.turn, step);
    this.toggleTurn();
  }

  /** Moves a piece by one step. It takes the pieces that it jumps over, and a man becomes a king on the last row. */
  makeStep(side: Side, step: Move): void {
    const { x1, y1, x2, y2 } = step;
    const dx = Math.sign(x2 - x1);
    const dy = Math.sign(y2 - y1);
    let kind = this.getPieceType(this.getPiece(x1, y1));
    this.setPiece(x1, y1, NONE, NONE);
    for (let x = x1, y = y1; x !== x2; ) {
      x += dx;
      y += dy;
      const owner = this.getPieceOwner(this.getPiece(x, y));
      if (owner) {
        this.setPiece(x, y, NONE, NONE);
        this.pieceCount[owner - 1]!--;
      }
    }
    if (kind === PAWN && y2 === homeRowOf(opponentOf(side))) {
      kind = QUEEN;
      step.wasPromotionToQween = true;
    }
    this.setPiece(x2, y2, side, kind);
    this.movements = null;
  }

  /** The position as text: the side to move, then each cell that is used. */
  override toString(): string {
    const cell = (i: number) => {
      const piece = this.pieces[i]!;
      return this.getPieceChar(this.getPieceType(piece), this.getPieceOwner(piece));
    };
    return PREFIX + (this.turn === PLAYER1 ? 1 : 2) + PLAYING.map(cell).join('');
  }

  /** Reads a position from a text in the format of `toString`. Cells that are missing or invalid stay empty. */
  initFromStateStr(text: string): void {
    const cells = text.slice(text.indexOf(':') + 1);
    this.turn = cells[0] === '1' ? PLAYER1 : PLAYER2;
    this.pieceCount = [0, 0];
    this.pieces.fill(NONE);
    PLAYING.forEach((cell, i) => {
      const letter = cells[i + 1] ?? ' ';
      const kind = this.parsePieceType(letter.toUpperCase());
      if (kind === NONE) return;
      const side = letter === letter.toUpperCase() ? PLAYER1 : PLAYER2;
      this.setPiece(cell % 8, cell >> 3, side, kind);
      this.pieceCount[side - 1]!++;
    });
    this.movements = null;
  }

  /** The value of the position for the side to move. `random` changes it a little. */
  evaluateState(depth: number, random: () => number = Math.random): number {
    if (this.isOver()) return -(10_000 + depth);
    const sign = this.turn === PLAYER1 ? 1 : -1;
    let score = 0;
    for (const cell of PLAYING) score += WORTHS[this.pieces[cell]! + QUEEN]!;
    // Each side loses points for the cells of its home row that its pieces have left.
    for (let x = 0; x < 8; x += 2) {
      if (this.getPiece(x, 0) <= 0) score -= HOME_ROW;
      if (this.getPiece(x + 1, 7) >= 0) score += HOME_ROW;
    }
    return sign * score + 4 - Math.floor(9 * random());
  }

  private findMovements(): Move[] {
    const quiet: Move[] = [];
    const jumps: Move[] = [];
    for (const from of PLAYING) {
      if (!this.isOwn(from)) continue;
      for (const way of this.waysOf(from)) {
        const to = NEXT[way]![from]!;
        if (to < 0) continue;
        if (this.pieces[to] !== NONE) jumps.push(...this.jumpsAlong(from, way));
        else if (jumps.length === 0) quiet.push(moveBetween(from, to));
      }
    }
    return jumps.length ? jumps : quiet;
  }

  /**
   * Chains of jumps that begin in one direction. The board doesn't change during this search: jumped pieces still block
   * other jumps, and the moving piece is still on its first cell.
   */
  private jumpsAlong(from: number, way: number): Move[] {
    const over = this.overWhich(from, way);
    if (over < 0) return [];
    const to = NEXT[way]![over]!;
    // Only the first jump of a king can be followed by a jump in any direction. All later jumps begin on an empty cell,
    // so they continue like those of a man.
    const isKing = Math.abs(this.pieces[from]!) === QUEEN;
    const further = (isKing ? ONWARD : MEN_ONWARD)[way >> 1]!.flatMap((next) => this.jumpsAlong(to, next));
    const men = Math.abs(this.pieces[over]!) === PAWN ? 1 : 0;
    return further.length
      ? further.reverse().map((next) => moveBetween(from, to, men, 1 - men, next))
      : [moveBetween(from, to, men, 1 - men)];
  }

  /** The cell of the piece that can be jumped in this direction, or −1. */
  private overWhich(from: number, way: number): number {
    const over = NEXT[way]![from]!;
    if (over < 0 || this.pieces[over] === NONE || this.isOwn(over)) return -1;
    const to = NEXT[way]![over]!;
    return to >= 0 && this.pieces[to] === NONE ? over : -1;
  }

  private canGo(from: number, way: number): boolean {
    const to = NEXT[way]![from]!;
    return to >= 0 && (this.pieces[to] === NONE || this.overWhich(from, way) >= 0);
  }

  private isOwn(cell: number): boolean {
    const piece = this.pieces[cell]!;
    return this.turn === PLAYER1 ? piece > 0 : piece < 0;
  }

  private waysOf(cell: number): readonly number[] {
    if (Math.abs(this.pieces[cell]!) === QUEEN) return BOTH;
    return this.turn === PLAYER1 ? DOWN : UP;
  }
}

/** One step of a move. Its numbers of taken pieces include those of all following steps. */
function moveBetween(from: number, to: number, men = 0, kings = 0, next: Move | null = null): Move {
  const killedPawns = men + (next?.killedPawns ?? 0);
  const killedQueens = kings + (next?.killedQueens ?? 0);
  return new Move(from % 8, from >> 3, to % 8, to >> 3, killedPawns, killedQueens, next);
}
