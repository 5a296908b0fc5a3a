import { type Matrix, Sprite, Texture } from 'pixi.js';
import type { Batching } from './batching.ts';

/** Where an image lies, as one matrix: its position, scale and turn follow. */
class MyTransform {
  constructor(private readonly dobj: BitmapBatch) {}

  get matrix(): Matrix {
    this.dobj.updateLocalTransform();
    return this.dobj.localTransform.clone();
  }
  set matrix(matrix: Matrix) {
    this.dobj.setFromMatrix(matrix);
  }
}

/** A node of the display list that shows one image of a sheet. Neighbours of one sheet are drawn in one go. */
export class BitmapBatch extends Sprite {
  imName = '';
  readonly transform = new MyTransform(this);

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
