import type { Texture } from 'pixi.js';
import { drawPicture } from './pixels.ts';

/** Draws numbers with pictures of digits. */
export class NumericFont {
  /** `digits` are the pictures of 0 to 9, and `height` is the height at which they are drawn. */
  constructor(
    private readonly digits: readonly Texture[],
    private readonly height: number,
  ) {}

  /** Draws a text that begins at x, or is centred there. */
  drawTo(target: CanvasRenderingContext2D, text: string, x: number, y: number, isCentred = false): void {
    const digits = [...text].flatMap((character) => this.digits[Number(character)] ?? []);
    const shown = digits.filter(({ source }) => source.resource);
    const widthOf = ({ orig }: Texture) => (orig.width * this.height) / orig.height;
    const whole = shown.reduce((sum, digit) => sum + widthOf(digit), 0);
    let pen = isCentred ? x - whole / 2 : x;
    for (const digit of shown) {
      drawPicture(target, digit, pen, y, this.height / digit.orig.height);
      pen += widthOf(digit);
    }
  }
}
