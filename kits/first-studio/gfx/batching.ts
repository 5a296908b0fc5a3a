import { Matrix, Rectangle, Texture } from 'pixi.js';
import type { BatchCanvas } from './batch-canvas.ts';
import { alphaAt, copyPicture, drawPicture, type Pixels, pixelsMeet, readPixels } from './pixels.ts';

/** Named images for lightweight objects. A missing image has no size and draws nothing. */
export class Batching {
  /** Scale of all images. */
  scale = 1;
  private readonly textures: Texture[] = [];
  private readonly ids = new Map<string, number>();
  private readonly copies = new Map<string, HTMLCanvasElement>();
  /** Pixels that were read for hit tests. They are valid while the image has the same source. */
  private readonly read = new Map<string, { source: unknown; pixels: Pixels }>();
  private readonly scaled = new Matrix();

  constructor(
    private readonly canvas: BatchCanvas,
    images: Record<string, Texture>,
  ) {
    for (const [name, texture] of Object.entries(images)) {
      this.ids.set(name, this.textures.length);
      this.textures.push(texture);
    }
  }

  has(name: string): boolean {
    return this.ids.has(name);
  }

  /** Returns −1 if there is no such image. */
  getImgId(name: string): number {
    return this.ids.get(name) ?? -1;
  }

  /** Finds the first image whose name contains the text. Returns −1 if there is none. */
  searchImgId(text: string): number {
    return [...this.ids.keys()].findIndex((name) => name.includes(text));
  }

  /** Returns the untrimmed size of an image, in a new rectangle. */
  getImgRect(name: string): Rectangle {
    const { width, height } = this.textures[this.getImgId(name)]?.orig ?? { width: 0, height: 0 };
    return new Rectangle(0, 0, width, height);
  }

  getTexture(name: string): Texture {
    return this.textures[this.getImgId(name)] ?? Texture.EMPTY;
  }

  /** Returns a copy of an image. With `fresh` it is a new one, otherwise all callers share it. */
  getBitmapData(name: string, fresh = true): HTMLCanvasElement | null {
    if (!this.has(name)) return null;
    if (fresh) return copyPicture(this.getTexture(name));
    const copy = this.copies.get(name) ?? copyPicture(this.getTexture(name));
    this.copies.set(name, copy);
    return copy;
  }

  drawImageTo(name: string, target: CanvasRenderingContext2D, { a, b, c, d, tx, ty }: Matrix): void {
    target.save();
    target.transform(a, b, c, d, tx, ty);
    target.imageSmoothingEnabled = false;
    drawPicture(target, this.getTexture(name));
    target.restore();
  }

  /** Whether the alpha of an image is at least `threshold` at a point of the image. */
  hittestPoint(name: string, x: number, y: number, threshold = 255): boolean {
    return this.has(name) && alphaAt(this.pixelsOf(name), x, y) >= threshold;
  }

  /** Whether two placed images overlap on the screen. Only every `step`th point is checked. */
  hittestObject(
    name1: string,
    name2: string,
    matrix1: Matrix,
    matrix2: Matrix,
    { offsetX = 0, offsetY = 0, threshold = 255, step = 1 } = {},
  ): boolean {
    const placed = [
      { pixels: this.pixelsOf(name1), place: matrix1 },
      { pixels: this.pixelsOf(name2), place: matrix2 },
    ];
    const { width, height } = this.canvas.area;
    return pixelsMeet(placed, { x: offsetX, y: offsetY, width, height }, threshold, step);
  }

  /** Draws an image. The matrix applies to its untrimmed size. */
  addDraw(id: number, matrix: Matrix, alpha = 1): void {
    const texture = this.textures[id];
    if (!texture) return;
    const { scale, scaled } = this;
    const place = scale === 1 ? matrix : scaled.set(scale, 0, 0, scale, 0, 0).prepend(matrix);
    this.canvas.draw(texture, place, alpha);
  }

  /** The pixels of an image, one per unit. */
  pixelsOf(name: string): Pixels {
    const texture = this.getTexture(name);
    const known = this.read.get(name);
    if (known?.source === texture.source) return known.pixels;
    const pixels = readPixels(texture, 1);
    this.read.set(name, { source: texture.source, pixels });
    return pixels;
  }
}
