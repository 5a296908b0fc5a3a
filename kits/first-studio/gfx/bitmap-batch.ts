import { type Matrix, Sprite, Texture } from 'pixi.js';
import type { Batching } from './batching.ts';

/** The matrix of an image. Setting it changes the image's position, scale and rotation. */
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

/**
 * A node of the display list that shows one image of a sheet. Neighbouring images of one sheet are drawn in a single
 * call.
 */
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

  /** Shows another image, which may be in another sheet. A missing image draws nothing. */
  changeImName(name: string, batch: Batching | null = this.batch): void {
    this.batch = batch;
    this.imName = name;
    this.texture = batch?.getTexture(name) ?? Texture.EMPTY;
  }
}
