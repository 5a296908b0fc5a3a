import { Container, type Sprite } from 'pixi.js';
import type { Menu } from '../menus/menu.ts';
import { ChoiceFrame } from './choice-frame.ts';

const GAP = 14;
const LINE_GAP = 14;
/** Opacity of buttons that can't be used. */
const PALE = 0.5;

/** Buttons side by side. One of them is chosen. */
export class ChoiceRow<Value> extends Container {
  private readonly frame: ChoiceFrame;
  /** The buttons that can be used, by value. */
  private readonly buttons = new Map<Value, Sprite>();

  constructor(
    menu: Menu,
    /** The value of each button, by the name of its picture. */
    values: Readonly<Record<string, Value>>,
    /** The value that is chosen at first. Null for a row that can't be used. */
    first: Value | null,
    private readonly chosen: (value: Value) => void,
    { hasLine = true } = {},
  ) {
    super();
    const line = hasLine ? menu.getBimap('separatorH', undefined, this) : null;
    const top = line ? line.height + LINE_GAP : 0;
    this.frame = this.addChild(new ChoiceFrame(menu));
    let x = 0;
    const row = Object.entries(values).map(([image, value]) => {
      const button = menu.getBimap(image, first === null ? undefined : () => this.choose(value), this);
      button.position.set(x, top);
      if (first === null) button.alpha = PALE;
      else this.buttons.set(value, button);
      x += button.width + GAP;
      return button;
    });
    if (line) {
      line.x = (x - GAP - line.width) / 2;
      const shift = Math.max(0, -line.x);
      for (const part of [line, ...row]) part.x += shift;
    }
    if (first !== null) this.frame.mark(this.buttons.get(first)!);
  }

  choose(value: Value): void {
    const button = this.buttons.get(value);
    if (!button) return;
    this.frame.mark(button);
    this.chosen(value);
  }
}
