import type { Batching } from './batching.ts';
import { DisplayObjectBatch } from './display-object-batch.ts';

/** Returns the number in a picture's name: "01" is the digit 0, "10" the digit 9 and "11" the colon. */
function pictureOf(character: string): string {
  const number = character === ':' ? 11 : /\d/.test(character) ? Number(character) + 1 : 1;
  return String(number).padStart(2, '0');
}

/** A number made of lightweight images. A new x or y takes effect with the next change of `text` or its layout. */
export class BitmapNumFont {
  x = 0;
  y = 0;
  visible = true;
  readonly displayObjects: DisplayObjectBatch[] = [];
  private readonly pool: DisplayObjectBatch[] = [];
  private readonly look = { text: '', align: 'LEFT', width: 0, gapX: 0 };

  constructor(
    private readonly batch: Batching,
    private readonly prefix: string,
  ) {}

  get text(): string {
    return this.look.text;
  }
  set text(text: string) {
    this.change({ text });
  }
  /** Alignment within `width`. */
  set align(align: 'LEFT' | 'CENTER' | 'RIGHT') {
    this.change({ align });
  }
  set width(width: number) {
    this.change({ width });
  }
  set gapX(gapX: number) {
    this.change({ gapX });
  }

  render(): void {
    if (this.visible) for (const glyph of this.displayObjects) glyph.render();
  }

  private change(change: Partial<typeof this.look>): void {
    const before = JSON.stringify(this.look);
    if (JSON.stringify(Object.assign(this.look, change)) !== before) this.updateText();
  }

  private updateText(): void {
    const { displayObjects, pool, batch, look } = this;
    while (displayObjects.length) pool.push(displayObjects.pop()!);
    let pen = 0;
    for (const character of look.text) {
      const glyph = pool.pop() ?? new DisplayObjectBatch(batch);
      glyph.setBatchId(this.prefix + pictureOf(character));
      displayObjects.push(glyph);
      glyph.x = pen;
      glyph.y = this.y;
      pen += glyph.width + look.gapX;
    }
    const free = look.width - (pen - look.gapX);
    const shift = this.x + (look.align === 'CENTER' ? free / 2 : look.align === 'RIGHT' ? free : 0);
    for (const glyph of displayObjects) glyph.x += shift;
  }
}
