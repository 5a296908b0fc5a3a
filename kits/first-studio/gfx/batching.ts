import { Matrix, Rectangle, Texture } from 'pixi.js';
import type { BatchCanvas } from './batch-canvas.ts';
import { alphaAt, copyPicture, drawPicture, type Pixels, pixelsMeet, readPixels } from './pixels.ts';

/** Named images for light objects. One that is lacking is an empty rectangle and draws nothing. */
export class Batching {
  /** All images are drawn this many times as large. */
  scale = 1;
  private readonly textures: Texture[] = [];
  private readonly ids = new Map<string, number>();
  private readonly copies = new Map<string, HTMLCanvasElement>();
  /** What was read for hit tests, for as long as the image lies in that file. */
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

  /** −1 when there is no such image. */
  getImgId(name: string): number {
    return this.ids.get(name) ?? -1;
  }

  /** The first image that has the text in its name, or −1. */
  searchImgId(text: string): number {
    return [...this.ids.keys()].findIndex((name) => name.includes(text));
  }

  /** The untrimmed size of an image, in a rectangle of the caller's own. */
  getImgRect(name: string): Rectangle {
    const { width, height } = this.textures[this.getImgId(name)]?.orig ?? { width: 0, height: 0 };
    return new Rectangle(0, 0, width, height);
  }

  getTexture(name: string): Texture {
    return this.textures[this.getImgId(name)] ?? Texture.EMPTY;
  }

  /** A copy of an image: the caller's own, or one that all callers share. */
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

  /** Whether an image is at least so opaque at a point of it. */
  hittestPoint(name: string, x: number, y: number, threshold = 255): boolean {
    return this.has(name) && alphaAt(this.pixelsOf(name), x, y) >= threshold;
  }

  /** Whether two placed images overlap somewhere on the screen. Of its points each `step`th is looked at. */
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

  /** Draws an image, whose untrimmed picture the matrix places. */
  addDraw(id: number, matrix: Matrix, alpha = 1): void {
    const texture = this.textures[id];
    if (!texture) return;
    const { scale, scaled } = this;
    const place = scale === 1 ? matrix : scaled.set(scale, 0, 0, scale, 0, 0).prepend(matrix);
    this.canvas.draw(texture, place, alpha);
  }

  /** One pixel to a unit. */
  pixelsOf(name: string): Pixels {
    const texture = this.getTexture(name);
    const known = this.read.get(name);
    if (known?.source === texture.source) return known.pixels;
    const pixels = readPixels(texture, 1);
    this.read.set(name, { source: texture.source, pixels });
    return pixels;
  }
}
