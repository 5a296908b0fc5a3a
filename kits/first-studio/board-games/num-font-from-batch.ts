import { Container, Sprite } from 'pixi.js';
import type { Batching } from '../gfx/batching.ts';

// Negative, because the pictures have transparent margins beside the digit.
const GAP = -4;
/** Pictures of the characters that aren't digits. */
const SIGNS: Record<string, string> = { '.': '11' };

/** A short row of digit pictures. */
export class NumFontFromBatch extends Container {
  /** "CENTER" centres the row within `widthToAlign`. Otherwise the row starts at the origin. */
  align: '' | 'CENTER' = '';
  widthToAlign = 0;
  private shown = '';

  constructor(
    private readonly batch: Batching,
    private readonly prefix: string,
  ) {
    super();
  }

  get text(): string {
    return this.shown;
  }
  set text(text: string) {
    if (text === this.shown) return;
    this.shown = text;
    this.layout();
  }

  /** Centres the row within a width. */
  centerIn(width: number): this {
    this.align = 'CENTER';
    this.widthToAlign = width;
    this.layout();
    return this;
  }

  private layout(): void {
    for (const old of this.removeChildren()) old.destroy();
    let x = 0;
    for (const character of this.shown) {
      const texture = this.batch.getTexture(`${this.prefix}${SIGNS[character] ?? character}`);
      const digit = this.addChild(new Sprite(texture));
      digit.x = x;
      x += texture.width + GAP;
    }
    const shift = this.align === 'CENTER' ? (this.widthToAlign - (x - GAP)) / 2 : 0;
    for (const digit of this.children) digit.x += shift;
  }
}
