import type { Texture } from 'pixi.js';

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
      const { source, frame, trim, orig } = digit;
      const [k, density] = [this.height / orig.height, source.resolution];
      const from = [frame.x, frame.y, frame.width, frame.height].map((length) => length * density);
      const [left, top] = [trim?.x ?? 0, trim?.y ?? 0];
      target.drawImage(
        source.resource as CanvasImageSource,
        ...(from as [number, number, number, number]),
        pen + left * k,
        y + top * k,
        frame.width * k,
        frame.height * k,
      );
      pen += widthOf(digit);
    }
  }
}
