import { Sprite, Texture } from 'pixi.js';
import type { Batching } from './batching.ts';

/** A node of the display list that shows one image of a sheet. Neighbours of one sheet are drawn in one go. */
export class BitmapBatch extends Sprite {
  imName = '';

  constructor(
    public batch: Batching | null,
    name = '',
  ) {
    super(Texture.EMPTY);
    this.changeImName(name);
  }

  /** Shows another image, also of another sheet. One that is lacking draws nothing. */
  changeImName(name: string, batch: Batching | null = this.batch): void {
    this.batch = batch;
    this.imName = name;
    this.texture = batch?.getTexture(name) ?? Texture.EMPTY;
  }
}
