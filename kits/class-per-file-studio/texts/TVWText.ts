/*
 * Lays out a text in a box, on one line or wrapped, by building new text objects at smaller and
 * smaller sizes until one fits, which then replaces the previous text in the parent.
 */
import { type Container, Graphics } from 'pixi.js';
import { GameText } from './GameText.ts';

const SMALLEST_SIZE = 8;

/** A text that is made small enough to fit into its box. */
export class TVWText {
  private text: GameText | undefined;

  constructor(
    private readonly parent: Container,
    private readonly x: number,
    private readonly y: number,
    private readonly width: number,
    private readonly height: number,
    private readonly size: number,
    private readonly align: 'left' | 'center' | 'right',
    private readonly colour: string,
    private readonly font: string,
    private readonly lineHeightFactor: number,
    private readonly marginX: number,
    private readonly marginY: number,
    text: string,
    private readonly fits: boolean,
    private readonly centred: boolean,
    private readonly multiLine: boolean,
    showsBox: boolean,
  ) {
    if (showsBox) parent.addChild(new Graphics().rect(x, y, width, height).stroke({ color: 0xff0000, width: 2 }));
    this.refreshText(text);
  }

  refreshText(text: string): void {
    const { x, y, width, height, marginX, marginY } = this;
    const room = { width: width - 2 * marginX, height: height - 2 * marginY };
    // With a width of 300 and a margin of 10, this is 10, 150 or 290.
    const left = { left: marginX, center: width / 2, right: width - marginX }[this.align];
    let size = this.size;
    let laid = this.lay(text, size, room.width);
    // A size of 80 becomes 78, 76 and so on. An odd size can end at 7. The last try is kept even
    // if it is still too large.
    while (this.fits && size > SMALLEST_SIZE && (laid.width > room.width || laid.height > room.height)) {
      laid.destroy();
      size -= 2;
      laid = this.lay(text, size, room.width);
    }
    laid.pivot.y = 0;
    laid.position.set(x + left, y + (this.centred ? (height - laid.height) / 2 : marginY));
    // The index must be read before the old text is destroyed, because that removes it from the
    // parent. The new text keeps this place among its siblings, and the very first one goes on
    // top.
    const index = this.text ? this.parent.getChildIndex(this.text) : this.parent.children.length;
    this.text?.destroy();
    this.text = this.parent.addChildAt(laid, index);
  }

  private lay(text: string, size: number, wrap: number): GameText {
    const { align, colour, font, lineHeightFactor } = this;
    const lineHeight = size * lineHeightFactor;
    return new GameText(text, 0, 0, { size, align, colour, font, lineHeight, ...(this.multiLine ? { wrap } : {}) });
  }
}
