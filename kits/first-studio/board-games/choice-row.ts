import { Container, type Sprite } from 'pixi.js';
import type { Menu } from '../menus/menu.ts';
import { ChoiceFrame } from './choice-frame.ts';

const GAP = 14;
const LINE_GAP = 14;
/** Buttons that can't be used are pale. */
const PALE = 0.5;

/** Buttons side by side, of which one is chosen. */
export class ChoiceRow extends Container {
  private readonly buttons: Sprite[];
  private readonly frame: ChoiceFrame;

  constructor(
    menu: Menu,
    images: readonly string[],
    /** The one that is chosen at first; null for a row that can't be used. */
    chosen: number | null,
    private readonly choose: (index: number) => void,
    { hasLine = true } = {},
  ) {
    super();
    const line = hasLine ? menu.getBimap('separatorH', undefined, this) : null;
    const top = line ? line.height + LINE_GAP : 0;
    this.frame = this.addChild(new ChoiceFrame(menu));
    let x = 0;
    this.buttons = images.map((image, i) => {
      const button = menu.getBimap(image, chosen === null ? undefined : () => this.click(i), this);
      button.position.set(x, top);
      if (chosen === null) button.alpha = PALE;
      x += button.width + GAP;
      return button;
    });
    if (line) {
      line.x = (x - GAP - line.width) / 2;
      const shift = Math.max(0, -line.x);
      for (const part of [line, ...this.buttons]) part.x += shift;
    }
    if (chosen !== null) this.frame.mark(this.buttons[chosen]!);
  }

  private click(i: number): void {
    this.frame.mark(this.buttons[i]!);
    this.choose(i);
  }
}
