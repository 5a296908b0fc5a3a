import { expo } from '../../../platform/ease.ts';
import type { Tweens } from '../../../platform/tweens.ts';
import type { Batching } from '../gfx/batching.ts';
import { DisplayObjectBatch } from '../gfx/display-object-batch.ts';
import { cornerOf, SIDE } from './cells.ts';

/** Sides count as in `playersType`. Which of them sits at the bottom is the game's own. */
export type Side = 0 | 1;

/** How a game numbers its pieces. Their types are its own; 0 is an empty cell. */
export interface PieceKinds {
  /** The piece set, from 1. */
  readonly curThemeChess: number;
  /** The number of a type's picture in each set, with the colours as they are now. */
  pictureOf(type: number): number;
  /** Whose piece it is, as `playersType` counts. */
  sideOf(type: number): Side;
  /** For a player who sits at the far side. */
  isUpsideDown?(type: number): boolean;
}

export const pieceImage = (kinds: Pick<PieceKinds, 'curThemeChess' | 'pictureOf'>, type: number): string =>
  `set${kinds.curThemeChess}_${kinds.pictureOf(type)}`;

const GLIDE = 0.5;

/** One piece on the board. */
export class Chess extends DisplayObjectBatch {
  type = 0;
  /** Its cell. */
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
  /** One that isn't has been taken, or waits to be used again. */
  get isActive(): boolean {
    return this.visible;
  }
  set isActive(isActive: boolean) {
    this.visible = isActive;
    if (!isActive) this.tweens.stop(this);
  }

  /** Stands on a cell at once. */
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
