import { expo } from '../../../platform/ease.ts';
import type { Tweens } from '../../../platform/tweens.ts';
import type { Batching } from '../gfx/batching.ts';
import { DisplayObjectBatch } from '../gfx/display-object-batch.ts';
import { cornerOf, SIDE } from './cells.ts';

/** One of the two sides, counted as in `playersType`. Each game decides which side is at the bottom. */
export type Side = 0 | 1;

/** The types of pieces in a game. Each game has its own numbers for them, but 0 is always an empty cell. */
export interface PieceKinds {
  /** The chosen piece set, numbered from 1. */
  readonly curThemeChess: number;
  /** The number of the picture for a type. It is the same in each piece set, but depends on the current colours. */
  pictureOf(type: number): number;
  /** The side that owns a piece of this type. */
  sideOf(type: number): Side;
  /** Whether the piece is drawn upside down, for a player at the far side. */
  isUpsideDown?(type: number): boolean;
}

export const pieceImage = (kinds: Pick<PieceKinds, 'curThemeChess' | 'pictureOf'>, type: number): string =>
  `set${kinds.curThemeChess}_${kinds.pictureOf(type)}`;

const GLIDE = 0.5;

/** One piece on the board. */
export class Chess extends DisplayObjectBatch {
  type = 0;
  /** The cell of the piece. */
  pos = -1;

  constructor(
    batch: Batching,
    private readonly kinds: PieceKinds,
    private readonly tweens: Tweens,
  ) {
    super(batch);
    this.visible = false;
  }

  get row(): number {
    return Math.floor(this.pos / SIDE);
  }
  get col(): number {
    return this.pos % SIDE;
  }
  get isFirstPlayer(): boolean {
    return this.kinds.sideOf(this.type) === 0;
  }
  /** A piece that isn't active has been taken, or is kept for later use. */
  get isActive(): boolean {
    return this.visible;
  }
  set isActive(isActive: boolean) {
    this.visible = isActive;
    if (!isActive) this.tweens.stop(this);
  }

  /** Places the piece on a cell, without animation. */
  init(type: number, cell: number): void {
    this.tweens.stop(this);
    Object.assign(this, { type, pos: cell, ...cornerOf(cell) });
    this.visible = true;
    this.updateTheme();
  }

  glideTo(cell: number, done: () => void): void {
    this.pos = cell;
    this.tweens.to(this, cornerOf(cell), GLIDE, { ease: expo.out, done });
  }

  updateTheme(): void {
    this.setBatchId(pieceImage(this.kinds, this.type));
    const isTurned = this.kinds.isUpsideDown?.(this.type) ?? false;
    this.scaleX = this.scaleY = 1;
    const { width, height } = this;
    Object.assign(this, isTurned ? { tx: width, ty: height, scaleX: -1, scaleY: -1 } : { tx: 0, ty: 0 });
  }
}
