import { Container, Sprite, type Texture } from 'pixi.js';
import { cutSheet } from '../../../platform/sheet.ts';

/** A framed picture at any size: its corners keep theirs, what lies between is stretched. */
export class Plate extends Container {
  private readonly parts: Sprite[];
  private readonly corner: number;

  /**
   * `corner` is as wide and high as what must not be stretched. A part reaches by `overlap` under the next one, or a
   * hairline would show between them where edges are drawn softly; in a plate that is seen through, that would show too.
   */
  constructor(
    picture: Texture,
    corner: number,
    private readonly overlap = 1,
  ) {
    super();
    const { frame } = picture;
    this.corner = Math.min(corner, frame.width / 3, frame.height / 3);
    const xs = this.cuts(frame.width);
    const ys = this.cuts(frame.height);
    this.parts = [0, 1, 2].flatMap((row) =>
      [0, 1, 2].map((column) => {
        const [x, y] = [xs[column]!, ys[row]!];
        const { part } = cutSheet(picture, {
          part: [frame.x + x, frame.y + y, this.lengthOf(xs, column), this.lengthOf(ys, row)],
        });
        return this.addChild(new Sprite(part));
      }),
    );
  }

  resize(width: number, height: number): this {
    const xs = this.cuts(width);
    const ys = this.cuts(height);
    this.parts.forEach((part, i) => {
      const column = i % 3;
      const row = Math.floor(i / 3);
      part.position.set(xs[column]!, ys[row]!);
      part.setSize(this.lengthOf(xs, column), this.lengthOf(ys, row));
    });
    return this;
  }

  private cuts(length: number): [number, number, number, number] {
    return [0, this.corner, length - this.corner, length];
  }

  private lengthOf(cuts: readonly number[], i: number): number {
    return cuts[i + 1]! - cuts[i]! + (i < 2 ? this.overlap : 0);
  }
}
