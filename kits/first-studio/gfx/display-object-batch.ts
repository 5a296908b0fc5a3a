import { Matrix, Rectangle } from 'pixi.js';
import { BatchPlace } from './batch-place.ts';
import type { Batching } from './batching.ts';
import type { BatchChild } from './display-object-container-batch.ts';
import { pixelsMeet } from './pixels.ts';

/** A parent that is a group also scales and turns its children. Of any other parent, only the position counts. */
type Parent = BatchPlace | { readonly x: number; readonly y: number };

/** A lightweight object that shows one image of a sheet. Its owner must render it on every frame. */
export class DisplayObjectBatch implements BatchChild {
  x = 0;
  y = 0;
  /** Added to x and y. */
  addonX = 0;
  addonY = 0;
  /** The point of the image, in the image's own coordinates, that lies at x and y. */
  tx = 0;
  ty = 0;
  scaleX = 1;
  scaleY = 1;
  /** In radians. */
  rotation = 0;
  alpha = 1;
  visible = true;
  parent: Parent | null = null;
  /** The owner can find the object by this name. */
  name = '';
  imgName = '';
  private batchId = -1;
  private readonly size = new Rectangle();
  private readonly matrix = new Matrix();
  private readonly box = new Rectangle();

  /** Without a name, the object has no image until `setBatchId` is called. */
  constructor(
    private batchAtlas: Batching,
    name = '',
  ) {
    if (name) this.setBatchId(name);
  }

  /** Shows another image, which may be in another sheet. The scale doesn't change. */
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
  set width(width: number) {
    this.scaleX = width / this.size.width;
  }
  get height(): number {
    return this.size.height * this.scaleY;
  }
  set height(height: number) {
    this.scaleY = height / this.size.height;
  }

  render(): void {
    if (this.visible && this.alpha !== 0) this.renderWithMatrix(this.prepareTransformMatrix());
  }

  /** Draws the image at the place that the matrix describes, instead of its own. */
  renderWithMatrix(matrix: Matrix): void {
    if (this.visible && this.alpha !== 0) this.batchAtlas.addDraw(this.batchId, matrix, this.alpha);
  }

  /** The matrix of the image on the screen. The next call overwrites the returned object. */
  prepareTransformMatrix(): Matrix {
    const { matrix, scaleX, scaleY, tx, ty, rotation, parent } = this;
    const group = parent instanceof BatchPlace ? parent : null;
    const beside = group ? null : parent;
    const x = this.x + this.addonX + (beside?.x ?? 0);
    const y = this.y + this.addonY + (beside?.y ?? 0);
    const cos = rotation ? Math.cos(rotation) : 1;
    const sin = rotation ? Math.sin(rotation) : 0;
    const a = scaleX * cos;
    const b = scaleX * sin;
    const c = -scaleY * sin;
    const d = scaleY * cos;
    matrix.set(a, b, c, d, x - (tx * a + ty * c), y - (tx * b + ty * d));
    if (!group) return matrix;
    group.updateMatrix();
    return matrix.prepend(group.batchMatrix);
  }

  /** The upright rectangle around the image. The next call overwrites the returned object. */
  getBounds(): Rectangle {
    const { a, b, c, d, tx, ty } = this.prepareTransformMatrix();
    const { width: w, height: h } = this.size;
    this.box.x = tx + Math.min(0, a * w) + Math.min(0, c * h);
    this.box.y = ty + Math.min(0, b * w) + Math.min(0, d * h);
    this.box.width = Math.abs(a * w) + Math.abs(c * h);
    this.box.height = Math.abs(b * w) + Math.abs(d * h);
    return this.box;
  }

  /** Whether a point is in the upright rectangle around the image, even if the image is hidden. */
  hitTestPointSimple(x: number, y: number): boolean {
    return this.getBounds().contains(x, y);
  }

  /** Whether the alpha of the image is at least `threshold` at a point. */
  hitTestPoint(x: number, y: number, threshold = 255): boolean {
    if (!this.hitTestPointSimple(x, y)) return false;
    const at = this.prepareTransformMatrix().applyInverse({ x, y });
    return this.batchAtlas.hittestPoint(this.imgName, at.x, at.y, threshold);
  }

  /** Whether there is a point at which both images have an alpha of at least `threshold`. */
  hittestObject(other: DisplayObjectBatch, threshold = 255): boolean {
    const shared = this.getBounds().clone();
    const { x, y, right, bottom } = other.getBounds();
    const left = Math.max(shared.x, x);
    const top = Math.max(shared.y, y);
    const width = Math.floor(Math.min(shared.right, right) - left);
    const height = Math.floor(Math.min(shared.bottom, bottom) - top);
    if (width < 1 || height < 1) return false;
    const placed = [this, other].map((object) => ({
      pixels: object.batchAtlas.pixelsOf(object.imgName),
      place: object.prepareTransformMatrix(),
    }));
    return pixelsMeet(placed, { x: left, y: top, width, height }, threshold);
  }
}
