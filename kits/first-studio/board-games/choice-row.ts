import { Container, type Sprite } from 'pixi.js';
import type { Menu } from '../menus/menu.ts';

const GAP = 10;
const LINE_GAP = 14;
const DIM = 0.5;

/** Buttons side by side under a line, of which one is chosen. */
export class ChoiceRow extends Container {
  private readonly buttons: Sprite[];

  constructor(
    menu: Menu,
    images: readonly string[],
    /** The one that is chosen at first; null for a row that can't be used. */
    chosen: number | null,
    private readonly choose: (index: number) => void,
  ) {
    super();
    const line = menu.getBimap('separatorH', undefined, this);
    let x = 0;
    this.buttons = images.map((image, i) => {
      const button = menu.getBimap(image, chosen === null ? undefined : () => this.click(i), this);
      button.position.set(x, line.height + LINE_GAP);
      x += button.width + GAP;
      return button;
    });
    const width = x - GAP;
    line.x = (width - line.width) / 2;
    const shift = Math.max(0, -line.x);
    for (const part of this.children) part.x += shift;
    this.mark(chosen);
  }

  private click(i: number): void {
    this.mark(i);
    this.choose(i);
  }

  private mark(chosen: number | null): void {
    this.buttons.forEach((button, i) => {
      button.alpha = i === chosen ? 1 : DIM;
    });
  }
}
