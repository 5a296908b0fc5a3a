/*
 * Plays a short list of moves on a decorative board, over and over, first in order and then in
 * reverse. The constructor puts a sprite on each listed cell, and `dress` has to be called before
 * the board and the pieces get their pictures. After that, the calls of `update` add to a clock
 * that covers one pause and one glide, and the end of a glide picks the next move.
 */
import { Container, Sprite } from 'pixi.js';
import { quad } from '../../../platform/ease.ts';
import { boardShadow } from '../board-games/board-shadow.ts';
import type { IdleBoard } from '../board-games/surroundings.ts';
import type { Batching } from '../gfx/batching.ts';
import { BOARD_SIZE, cornerOf } from './cells.ts';

export interface IdleGame {
  /** The number of the piece's picture on each cell. */
  pieces: Readonly<Record<number, number>>;
  /** Moves that are played in this order, and then backwards. No piece is taken. */
  moves: readonly (readonly [from: number, to: number])[];
}

const PAUSE = 1.6;
const GLIDE = 0.8;

/** A decorative board, on which the same few moves are played forwards and backwards. */
export class IdleSquareBoard extends Container implements IdleBoard {
  private readonly desk: Sprite;
  private readonly pieces = new Map<number, Sprite>();
  /**
   * Keyed by sprite and not by cell, so `dress` still finds the right picture after pieces have
   * moved.
   */
  private readonly numbers = new Map<Sprite, number>();
  private next = 0;
  private isBack = false;
  private time = 0;

  constructor(
    private readonly batch: Batching,
    private readonly game: IdleGame,
    wait = 0,
  ) {
    super();
    this.pivot.set(BOARD_SIZE / 2);
    this.time = -wait;
    this.addChild(boardShadow(BOARD_SIZE, BOARD_SIZE));
    this.desk = this.addChild(new Sprite());
    for (const [cell, number] of Object.entries(game.pieces)) {
      const piece = this.addChild(new Sprite(cornerOf(Number(cell))));
      this.pieces.set(Number(cell), piece);
      this.numbers.set(piece, number);
    }
  }

  dress(theme: number, set: number): void {
    this.desk.texture = this.batch.getTexture(`chess_bg_${theme}`);
    for (const [piece, number] of this.numbers) piece.texture = this.batch.getTexture(`set${set}_${number}`);
  }

  update(seconds: number): void {
    const { moves } = this.game;
    if (moves.length === 0) return;
    this.time += seconds;
    if (this.time < PAUSE) return;
    const [first, second] = moves[this.next]!;
    const [from, to] = this.isBack ? [second, first] : [first, second];
    const piece = this.addChild(this.pieces.get(from)!);
    const part = Math.min(1, (this.time - PAUSE) / GLIDE);
    const [a, b, way] = [cornerOf(from), cornerOf(to), quad.inOut(part)];
    piece.position.set(a.x + (b.x - a.x) * way, a.y + (b.y - a.y) * way);
    if (part < 1) return;
    this.pieces.delete(from);
    this.pieces.set(to, piece);
    this.time = 0;
    this.next += this.isBack ? -1 : 1;
    // With two moves, `next` runs 0, 1, 2. There is no move 2, so the direction turns and `next`
    // goes back to 1, which takes back the move just played.
    if (moves[this.next]) return;
    this.isBack = !this.isBack;
    this.next += this.isBack ? -1 : 1;
  }
}
