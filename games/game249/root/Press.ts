import { presses, type Touch } from '../../../platform/pointers.ts';
import type { TO_Object } from '../sprites/TO_Object.ts';

const AWAY = -10_000;

/**
 * The position of the pointer, and its current press. A press counts where it began, and only until `use` is called.
 */
export class Press {
  x = AWAY;
  y = AWAY;
  private isFresh = false;
  private from: Touch = { id: 0, x: AWAY, y: AWAY };
  private isMouse = false;

  hover(x: number, y: number): void {
    this.isMouse = true;
    this.move(x, y);
  }

  begin(touch: Touch): void {
    this.isFresh = true;
    this.from = touch;
    this.move(touch.x, touch.y);
  }

  move(x: number, y: number): void {
    this.x = x;
    this.y = y;
  }

  /** After a press, a finger has no position any more, but the mouse has. */
  end(): void {
    this.isFresh = false;
    if (!this.isMouse) this.x = this.y = AWAY;
  }

  use(): void {
    this.isFresh = false;
  }

  /**
   * Whether an unused press began on the button. It doesn't matter where the finger is now: it may slip during a tap,
   * and a finger that slides onto a button doesn't press it.
   */
  hits(button: TO_Object, radius: number): boolean {
    const { isFresh, from } = this;
    return isFresh && button.ACTIVE && button.testProx(from.x, from.y, radius) && presses(from, button);
  }

  /** Whether there is an unused press, no matter where. */
  get isAnywhere(): boolean {
    return this.isFresh && presses(this.from, null);
  }

  /** Returns what `at` finds where an unused press began, or −1 if there is nothing. */
  find(at: (x: number, y: number) => number): number {
    const { isFresh, from } = this;
    const found = isFresh ? at(from.x, from.y) : -1;
    return found >= 0 && presses(from, found) ? found : -1;
  }
}
