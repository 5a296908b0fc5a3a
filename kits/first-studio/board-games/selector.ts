import { Container, type Sprite } from 'pixi.js';
import type { Menu } from '../menus/menu.ts';
import { BoardMain } from './board-main.ts';
import { NumFontFromBatch } from './num-font-from-batch.ts';

const WIDTH = 300;
/** Opacity of parts that can't be used. */
const PALE = 0.5;
const ARROWS = { top: 72, fromMiddle: 56 };
/** The value is drawn larger than the digit pictures. */
const VALUE = { top: 95, scale: 1.7 };

/** Lets the player choose a number, with an arrow on each side and an icon above. */
export class Selector extends Container {
  private readonly digits: NumFontFromBatch;
  private readonly arrows: readonly [Sprite, Sprite];

  constructor(
    menu: Menu,
    icon: string,
    private readonly values: readonly number[],
    private value: number,
    private readonly isActive: boolean,
    private readonly chosen: (value: number) => void,
  ) {
    super();
    const { batch } = BoardMain.current;
    const picture = menu.getBimap(icon, undefined, this);
    picture.x = (WIDTH - picture.width) / 2;
    const left = menu.getBimap('arrowBot1_copy', () => this.step(-1), this);
    const right = menu.getBimap('arrowUp1_copy', () => this.step(1), this);
    this.arrows = [left, right];
    left.position.set(WIDTH / 2 - ARROWS.fromMiddle - left.width, ARROWS.top);
    right.position.set(WIDTH / 2 + ARROWS.fromMiddle, ARROWS.top);
    // The frame around the value, between the arrows.
    const slot = menu.getBimap('slot', undefined, this);
    slot.position.set((WIDTH - slot.width) / 2, ARROWS.top + (left.height - slot.height) / 2);
    this.digits = this.addChild(new NumFontFromBatch(batch, 'digBright_')).centerIn(WIDTH / VALUE.scale);
    this.digits.scale.set(VALUE.scale);
    if (!isActive) for (const part of this.children) part.alpha = PALE;
    this.show();
  }

  /** Selects the next value, or the one before. */
  step(by: 1 | -1): void {
    const next = this.values[this.values.indexOf(this.value) + by];
    if (!this.isActive || next === undefined) return;
    this.value = next;
    this.chosen(next);
    this.show();
  }

  private show(): void {
    this.digits.text = String(this.value);
    if (this.isActive) {
      const at = this.values.indexOf(this.value);
      this.arrows[0].alpha = at > 0 ? 1 : PALE;
      this.arrows[1].alpha = at < this.values.length - 1 ? 1 : PALE;
    }
    this.digits.y = VALUE.top - (this.digits.height * (1 - 1 / VALUE.scale)) / 2;
  }
}
