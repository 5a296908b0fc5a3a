import { Matrix, Rectangle } from 'pixi.js';
import type { Batching } from './batching.ts';
import type { BatchChild, DisplayObjectContainerBatch } from './display-object-container-batch.ts';

/** A light object that shows one image of a sheet, whenever its owner renders it. */
export class DisplayObjectBatch implements BatchChild {
  x = 0;
  y = 0;
  /** The spot of the image, in its own pixels, that lies on x and y. */
  tx = 0;
  ty = 0;
  scaleX = 1;
  scaleY = 1;
  /** In radians. */
  rotation = 0;
  alpha = 1;
  visible = true;
  parent: DisplayObjectContainerBatch | null = null;
  imgName = '';
  private batchId = -1;
  private readonly size = new Rectangle();
  private readonly matrix = new Matrix();
  private readonly box = new Rectangle();

  /** Without a name there is no image until `setBatchId`. */
  constructor(
    private batchAtlas: Batching,
    name = '',
  ) {
    if (name) this.setBatchId(name);
  }

  /** Shows another image, also of another sheet. The scale stays. */
  setBatchId(name: string, atlas: Batching = this.batchAtlas): number {
    if (name !== this.imgName || atlas !== this.batchAtlas) {
      this.batchAtlas = atlas;
      this.imgName = name;
      this.batchId = atlas.getImgId(name);
      this.size.copyFrom(atlas.getImgRect(name));
    }
    return this.batchId;
  }

  get width(): number {
    return this.size.width * this.scaleX;
  }
  get height(): number {
    return this.size.height * this.scaleY;
  }

  render(): void {
    if (this.visible && this.alpha !== 0) {
      this.batchAtlas.addDraw(this.batchId, this.prepareTransformMatrix(), this.alpha);
    }
  }

  /** The place of the image on the screen, in a matrix that the next call uses again. */
  prepareTransformMatrix(): Matrix {
    const { matrix, scaleX, scaleY, tx, ty, x, y, rotation, parent } = this;
    const cos = rotation ? Math.cos(rotation) : 1;
    const sin = rotation ? Math.sin(rotation) : 0;
    const a = scaleX * cos;
    const b = scaleX * sin;
    const c = -scaleY * sin;
    const d = scaleY * cos;
    matrix.set(a, b, c, d, x - (tx * a + ty * c), y - (tx * b + ty * d));
    if (!parent) return matrix;
    parent.updateMatrix();
    return matrix.prepend(parent.batchMatrix);
  }

  /** The upright box around the image, in a rectangle that the next call uses again. */
  getBounds(): Rectangle {
    const { a, b, c, d, tx, ty } = this.prepareTransformMatrix();
    const { width: w, height: h } = this.size;
    this.box.x = tx + Math.min(0, a * w) + Math.min(0, c * h);
    this.box.y = ty + Math.min(0, b * w) + Math.min(0, d * h);
    this.box.width = Math.abs(a * w) + Math.abs(c * h);
    this.box.height = Math.abs(b * w) + Math.abs(d * h);
    return this.box;
  }

  /** Whether the point lies in the box around the image, shown or not. */
  hitTestPointSimple(x: number, y: number): boolean {
    return this.getBounds().contains(x, y);
  }
}
