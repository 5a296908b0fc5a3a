import { Game, inRange, NONE, opponentOf, PAWN, PLAYER1, PLAYER2, QUEEN, type Side } from './game.ts';
import { Move } from './move.ts';

const PREFIX = 'Draughts:';
const MEN = 30;
const KINGS = 165;
const HOME_ROW = 10;

/** Cells on which pieces stand, row by row. */
const PLAYING = Array.from({ length: 64 }, (_, i) => ({ x: i % 8, y: i >> 3 })).filter(({ x, y }) => (x + y) % 2 === 0);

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
    copy.pieces = this.pieces.slice();
    copy.pieceCount = [this.pieceCount[0], this.pieceCount[1]];
    return copy;
  }

  /** All that may be played: captures, if there are any. */
  getMovements(): Move[] {
    this.movements ??= this.findMovements();
    return this.movements;
  }

  isOver(): boolean {
    return this.getMovements().length === 0;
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
    const cell = ({ x, y }: { x: number; y: number }) => {
      const piece = this.getPiece(x, y);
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
    PLAYING.forEach(({ x, y }, i) => {
      const letter = cells[i + 1] ?? ' ';
      const kind = this.parsePieceType(letter.toUpperCase());
      if (kind === NONE) return;
      const side = letter === letter.toUpperCase() ? PLAYER1 : PLAYER2;
      this.setPiece(x, y, side, kind);
      this.pieceCount[side - 1]!++;
    });
    this.movements = null;
  }

  /** The position's worth for the side to move; `random` blurs it a little. */
  evaluateState(depth: number, random: () => number): number {
    if (this.isOver()) return -(10_000 + depth);
    const sign = this.turn === PLAYER1 ? 1 : -1;
    let score = 0;
    for (let i = 0; i < 64; i++) {
      const piece = this.pieces[i]!;
      if (piece) score += Math.sign(piece) * (Math.abs(piece) === PAWN ? MEN : KINGS) * 10;
    }
    // Each playing cell of a home row that its owner has left.
    for (let x = 0; x < 8; x += 2) {
      if (this.getPiece(x, 0) <= 0) score -= HOME_ROW;
      if (this.getPiece(x + 1, 7) >= 0) score += HOME_ROW;
    }
    return sign * score + 4 - Math.floor(9 * random());
  }

  private findMovements(): Move[] {
    const list: Move[] = [];
    const forward = this.turn === PLAYER1 ? 1 : -1;
    for (const { x, y } of PLAYING) {
      const piece = this.getPiece(x, y);
      if (this.getPieceOwner(piece) !== this.turn) continue;
      const isKing = this.getPieceType(piece) === QUEEN;
      for (const dy of isKing ? [1, -1] : [forward])
        for (const dx of [-1, 1]) for (const move of this.movesAlong(x, y, dx, dy, true)) offer(list, move);
    }
    return list;
  }

  /**
   * Moves from a cell in one direction. The board stays as it is meanwhile: what has been jumped still blocks, and the
   * piece itself still stands where it set out.
   */
  private movesAlong(x: number, y: number, dx: number, dy: number, isFirst: boolean): Move[] {
    const nearX = x + dx;
    const nearY = y + dy;
    if (!inRange(nearX, nearY)) return [];
    const met = this.getPiece(nearX, nearY);
    if (met === NONE) return isFirst ? [new Move(x, y, nearX, nearY)] : [];
    const toX = nearX + dx;
    const toY = nearY + dy;
    const isJump = this.getPieceOwner(met) !== this.turn && inRange(toX, toY) && this.getPiece(toX, toY) === NONE;
    if (!isJump) return [];

    // A king turns back only after his first jump: from then on he sets out from an empty cell.
    const isKing = this.getPieceType(this.getPiece(x, y)) === QUEEN;
    const further = (isKing ? [dy, -dy] : [dy]).flatMap((way) =>
      [1, -1].flatMap((side) => this.movesAlong(toX, toY, side, way, false)),
    );
    const men = this.getPieceType(met) === PAWN ? 1 : 0;
    const jump = (next: Move | null) =>
      new Move(x, y, toX, toY, men + (next?.killedPawns ?? 0), 1 - men + (next?.killedQueens ?? 0), next);
    return further.length ? further.reverse().map(jump) : [jump(null)];
  }
}

/** Once there is a capture, only captures count. */
function offer(list: Move[], move: Move): void {
  const isCapture = move.getPriority() > 0;
  const haveCaptures = list.length > 0 && list[0]!.getPriority() > 0;
  if (isCapture && !haveCaptures) list.length = 0;
  if (isCapture || !haveCaptures) list.push(move);
}
