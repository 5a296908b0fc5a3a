import { Container, Sprite, Texture } from 'pixi.js';
import { cutSheet } from '../../../platform/sheet.ts';

/** Each part extends under the next one, because a thin gap would be visible between soft edges. */
const OVERLAP = 1;

/** A framed picture at any size: its corners keep their size, and the parts between them are stretched. */
export class Plate extends Container {
  /** The nine parts, row by row. */
  private readonly parts = Array.from({ length: 9 }, () => this.addChild(new Sprite()));
  private readonly corner: number;

  /** `corner` is the width and height of the corners, which are never stretched. */
  constructor(picture: Texture, corner: number) {
    super();
    const { width, height } = picture.frame;
    this.corner = Math.min(corner, width / 3, height / 3);
    this.cut(picture);
  }

  resize(width: number, height: number): this {
    this.places(width, height).forEach(([x, y, w, h], i) => {
      this.parts[i]!.position.set(x, y);
      this.parts[i]!.setSize(w, h);
    });
    return this;
  }

  private cut(picture: Texture): void {
    const { frame } = picture;
    this.places(frame.width, frame.height).forEach(([x, y, w, h], i) => {
      this.parts[i]!.texture = cutSheet(picture, { part: [frame.x + x, frame.y + y, w, h] }).part!;
    });
    // Cut the picture again when it is loaded.
    if (picture.source === Texture.EMPTY.source) picture.once('update', () => this.destroyed || this.cut(picture));
  }

  /** The places of the nine parts in a plate of this size. */
  private places(width: number, height: number): (readonly [x: number, y: number, w: number, h: number])[] {
    const xs = this.cuts(width);
    const ys = this.cuts(height);
    return this.parts.map((_, i) => {
      const column = i % 3;
      const row = Math.floor(i / 3);
      return [xs[column]!, ys[row]!, this.lengthOf(xs, column), this.lengthOf(ys, row)];
    });
  }

  private cuts(length: number): [number, number, number, number] {
    return [0, this.corner, length - this.corner, length];
  }

  private lengthOf(cuts: readonly number[], i: number): number {
    return cuts[i + 1]! - cuts[i]! + (i < 2 ? OVERLAP : 0);
  }
}
