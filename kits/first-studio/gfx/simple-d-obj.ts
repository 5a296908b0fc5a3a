/*
 * Draws one image of a batch, combining its fixed matrix with the parent's `batchMatrix` on each
 * render.
 */
import { Matrix } from 'pixi.js';
import type { Batching } from './batching.ts';

/** A lightweight image with a fixed place in its parent. */
export class SimpleDObj {
  parent: { readonly batchMatrix: Matrix } | null = null;
  private readonly batchId: number;
  private readonly hm = new Matrix();

  constructor(
    private readonly batch: Batching,
    name: string,
    private readonly matrix: Matrix,
  ) {
    this.batchId = batch.getImgId(name);
  }

  render(): void {
    this.hm.copyFrom(this.matrix);
    // Prepending to the copy leaves `matrix` unchanged, so the parent's transform doesn't pile up
    // over several renders.
    if (this.parent) this.hm.prepend(this.parent.batchMatrix);
    this.batch.addDraw(this.batchId, this.hm, 1);
  }
}
