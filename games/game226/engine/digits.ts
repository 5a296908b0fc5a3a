import { Container, Sprite } from 'pixi.js';
import { pictureInfo, SIGNS } from '../picture-list.ts';
import type { Pictures } from './pictures.ts';

/** Widths of the signs, as shares of the text's size. All digits are equally wide, so that a clock doesn't jitter. */
const WIDTHS: Record<string, number> = { ':': 0.3, '-': 0.5, x: 0.56 };
const DIGIT = 0.54;
/** Height of a line, as a share of the text's size. */
const LINE = 1.18;

/** A number in the game's own font. */
export class Digits extends Container {
  private shown = '';

  constructor(
    private readonly pictures: Pictures,
    private readonly textSize: number,
    /** The point of the text that is at the text's position: 0 is its left or top edge, 1 its right or bottom edge. */
    private readonly anchor: { x: number; y: number } = { x: 0.5, y: 0.5 },
    private readonly colour = 0xffffff,
  ) {
    super();
  }

  get text(): string {
    return this.shown;
  }
  set text(text: string) {
    if (text === this.shown) return;
    this.shown = text;
    for (const sign of this.removeChildren()) sign.destroy();
    const widths = [...text].map((sign) => (WIDTHS[sign] ?? DIGIT) * this.textSize);
    let x = -this.anchor.x * widths.reduce((sum, width) => sum + width, 0);
    const y = (0.5 - this.anchor.y) * LINE * this.textSize;
    [...text].forEach((sign, i) => {
      const frame = SIGNS.indexOf(sign);
      if (frame >= 0) {
        const picture = new Sprite({ texture: this.pictures.get('font6', frame), anchor: 0.5, tint: this.colour });
        picture.scale.set(this.textSize / pictureInfo('font6').h);
        picture.position.set(x + widths[i]! / 2, y);
        this.addChild(picture);
      }
      x += widths[i]!;
    });
  }
}

/** Converts frames to minutes and seconds. */
export function clockText(frames: number): string {
  const seconds = Math.floor(frames / 60);
  return `${Math.floor(seconds / 60)}:${String(seconds % 60).padStart(2, '0')}`;
}
