import { type Matrix, Rectangle, Texture } from 'pixi.js';
import type { BatchCanvas } from './batch-canvas.ts';

/** Named images for light objects. One that is lacking is an empty rectangle and draws nothing. */
export class Batching {
  private readonly textures: Texture[] = [];
  private readonly ids = new Map<string, number>();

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

  /** The untrimmed size of an image, in a rectangle of the caller's own. */
  getImgRect(name: string): Rectangle {
    const { width, height } = this.textures[this.getImgId(name)]?.orig ?? { width: 0, height: 0 };
    return new Rectangle(0, 0, width, height);
  }

  getTexture(name: string): Texture {
    return this.textures[this.getImgId(name)] ?? Texture.EMPTY;
  }

  /** Draws an image, whose untrimmed picture the matrix places. */
  addDraw(id: number, matrix: Matrix, alpha = 1): void {
    const texture = this.textures[id];
    if (texture) this.canvas.draw(texture, matrix, alpha);
  }
}
