import { Game, getPieceIndex, inRange, NONE, opponentOf, PAWN, PLAYER1, PLAYER2, QUEEN, type Side } from './game.ts';
import { Move } from './move.ts';

const PREFIX = 'Draughts:';
/** Of each value of a cell: from a king of the second player to one of the first. */
export const WORTHS = [-1650, -300, 0, 300, 1650];
const HOME_ROW = 10;

/** Cells on which pieces stand, row by row. */
export const PLAYING: readonly number[] = Array.from({ length: 64 }, (_, i) => i).filter(
  (i) => ((i >> 3) + i) % 2 === 0,
);

/** Ways that a piece can go: down the board to the left and right, then up. */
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
/** What is tried after a jump down the board, and after one up: a man has only the first two. */
const ONWARD = [
  [1, 0, 3, 2],
  [3, 2, 1, 0],
] as const;
const MEN_ONWARD = ONWARD.map((ways) => ways.slice(0, 2));
/** For each way and cell the next cell; −1 beyond the edge. */
const NEXT = WAYS.map(([dx, dy]) =>
  Int8Array.from({ length: 64 }, (_, i) => {
    const [x, y] = [(i % 8) + dx, (i >> 3) + dy];
    return inRange(x, y) ? getPieceIndex(x, y) : -1;
  }),
);

const homeRowOf = (side: Side) => (side === PLAYER1 ? 0 : 7);

/** Draughts: captures are forced, men jump forward only, and a chain of jumps is played to its end. */
export class Checkers extends Game {
  /** Pieces on the board, by side − 1. */
  pieceCount: [number, number] = [0, 0];
  /** What the last search has chosen here. */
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

  /** All that may be played: captures, if there are any. */
  getMovements(): Move[] {
    this.movements ??= this.findMovements();
    return this.movements;
  }

  /** The side to move can't. This is quicker to tell than what it could play. */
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

  /** Moves one piece one step; what it passes over is taken, and a man on his last row is crowned. */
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

  /** The position in one line: whose turn it is, then each playing cell. */
  override toString(): string {
    const cell = (i: number) => {
      const piece = this.pieces[i]!;
      return this.getPieceChar(this.getPieceType(piece), this.getPieceOwner(piece));
    };
    return PREFIX + (this.turn === PLAYER1 ? 1 : 2) + PLAYING.map(cell).join('');
  }

  /** Reads such a line; what is missing or unknown leaves its cell empty. */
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

  /** The position's worth for the side to move; `random` blurs it a little. */
  evaluateState(depth: number, random: () => number = Math.random): number {
    if (this.isOver()) return -(10_000 + depth);
    const sign = this.turn === PLAYER1 ? 1 : -1;
    let score = 0;
    for (const cell of PLAYING) score += WORTHS[this.pieces[cell]! + QUEEN]!;
    // Each playing cell of a home row that its owner has left.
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
   * Chains of jumps that begin in one direction. The board stays as it is meanwhile: what has been jumped still blocks,
   * and the piece itself still stands where it set out.
   */
  private jumpsAlong(from: number, way: number): Move[] {
    const over = this.overWhich(from, way);
    if (over < 0) return [];
    const to = NEXT[way]![over]!;
    // A king turns back only after his first jump: from then on he sets out from an empty cell.
    const isKing = Math.abs(this.pieces[from]!) === QUEEN;
    const further = (isKing ? ONWARD : MEN_ONWARD)[way >> 1]!.flatMap((next) => this.jumpsAlong(to, next));
    const men = Math.abs(this.pieces[over]!) === PAWN ? 1 : 0;
    return further.length
      ? further.reverse().map((next) => moveBetween(from, to, men, 1 - men, next))
      : [moveBetween(from, to, men, 1 - men)];
  }

  /** The cell of the piece that can be jumped in one direction; −1 for none. */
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

/** One step, with what it takes and what those after it take. */
function moveBetween(from: number, to: number, men = 0, kings = 0, next: Move | null = null): Move {
  const killedPawns = men + (next?.killedPawns ?? 0);
  const killedQueens = kings + (next?.killedQueens ?? 0);
  return new Move(from % 8, from >> 3, to % 8, to >> 3, killedPawns, killedQueens, next);
}
