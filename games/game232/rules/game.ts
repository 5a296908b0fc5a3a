export const NONE = 0;
/** This player moves towards row 7. */
export const PLAYER1 = 1;
/** This player moves towards row 0, and begins the game. */
export const PLAYER2 = 2;
export type Side = typeof PLAYER1 | typeof PLAYER2;

export const PAWN = 1;
export const QUEEN = 2;
/** The letter of each kind of piece, by its number. */
const PIECE_CHARS = ' PQKBNR';

export const opponentOf = (side: Side): Side => (side === PLAYER1 ? PLAYER2 : PLAYER1);
export const getPieceIndex = (x: number, y: number) => 8 * y + x;
export const inRange = (x: number, y: number) => x >= 0 && x < 8 && y >= 0 && y < 8;

/** A board of 8 × 8 cells for two players. A cell contains the kind of its piece, as a negative number for player 2. */
export class Game {
  turn: Side = PLAYER2;
  pieces = new Int8Array(64);

  getTurn(): Side {
    return this.turn;
  }

  getOpponent(): Side {
    return opponentOf(this.turn);
  }

  toggleTurn(): Side {
    this.turn = this.getOpponent();
    return this.turn;
  }

  setPiece(x: number, y: number, side: number, kind: number): void {
    this.pieces[getPieceIndex(x, y)] = side === PLAYER1 ? kind : side === PLAYER2 ? -kind : NONE;
  }

  getPiece(x: number, y: number): number {
    return this.pieces[getPieceIndex(x, y)]!;
  }

  getPieceType(value: number): number {
    return Math.abs(value);
  }

  getPieceOwner(value: number): Side | typeof NONE {
    return value > 0 ? PLAYER1 : value < 0 ? PLAYER2 : NONE;
  }

  getPieceChar(kind: number, side: number): string {
    const letter = PIECE_CHARS[kind]!;
    return side === PLAYER2 ? letter.toLowerCase() : letter;
  }

  parsePieceType(letter: string): number {
    return Math.max(NONE, PIECE_CHARS.indexOf(letter));
  }
}
