import type { Texture } from 'pixi.js';
import { drawPicture } from './pixels.ts';

/** Digits that are drawn into a picture. */
export class NumericFont {
  /** The pictures of 0 to 9, and how high a line is. */
  constructor(
    private readonly digits: readonly Texture[],
    private readonly height: number,
  ) {}

  /** Begins at x, or has its middle there. */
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
