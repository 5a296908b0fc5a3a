import { type Frames, framesOf } from '../../../kits/event-sheet/scene/frames.ts';
import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import { Thing, type ThingOptions } from '../../../kits/event-sheet/scene/thing.ts';
import men from '../assets/tables/men.json';
import things from '../assets/tables/things.json';
import { LETTERS } from '../letters.ts';

const TABLE: Record<string, readonly number[]> = { ...men, ...things };
const sizes = new Map<string, Frames>();

function sizesOf(name: string): Frames {
  const known = sizes.get(name) ?? framesOf(TABLE, name);
  sizes.set(name, known);
  return known;
}

/** Adds a picture of the sheets in its original size. */
export const piece = (layer: Layer, name: string, x: number, y: number, options: ThingOptions = {}): Thing =>
  layer.add(new Thing(name, x, y, { frames: sizesOf(name), ...options }));

const SPACE = 4;
const widthOf = (letter: string) => (sizesOf('letter')['']?.[LETTERS.indexOf(letter)]?.width ?? SPACE + 1) - 1;

/** A line of text. Its middle is at x, y, and its letters are on whole pixels. */
export class Words {
  private written = '';
  private letters: Thing[] = [];

  constructor(
    private readonly layer: Layer,
    private readonly x: number,
    private readonly y: number,
    text = '',
  ) {
    this.text = text;
  }

  get text(): string {
    return this.written;
  }

  set text(text: string) {
    if (text === this.written) return;
    this.written = text;
    for (const letter of this.letters) letter.remove();
    const signs = [...text];
    let x = Math.round(this.x - signs.reduce((sum, sign) => sum + widthOf(sign), 0) / 2);
    this.letters = signs.flatMap((sign) => {
      const at = x;
      x += widthOf(sign);
      const frame = LETTERS.indexOf(sign);
      return frame < 0 ? [] : [piece(this.layer, 'letter', at, this.y, { frame, originX: 0 })];
    });
  }
}
