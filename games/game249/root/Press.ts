import { presses, type Touch } from '../../../platform/pointers.ts';
import type { TO_Object } from '../sprites/TO_Object.ts';

const AWAY = -10_000;

/** Where the pointer is, and whether there is a press that nothing has used yet: each one acts once, where it began. */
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

  /** A lifted finger points nowhere, a mouse still does. */
  end(): void {
    this.isFresh = false;
    if (!this.isMouse) this.x = this.y = AWAY;
  }

  use(): void {
    this.isFresh = false;
  }

  /** Where it began counts: a finger may slip while it taps, and one that strays over a button doesn't press it. */
  hits(button: TO_Object, radius: number): boolean {
    const { isFresh, from } = this;
    return isFresh && button.ACTIVE && button.testProx(from.x, from.y, radius) && presses(from, button);
  }

  /** A press that counts wherever it is. */
  get isAnywhere(): boolean {
    return this.isFresh && presses(this.from, null);
  }

  /** What lies where an unused press began; −1 for nothing. */
  find(at: (x: number, y: number) => number): number {
    const { isFresh, from } = this;
    const found = isFresh ? at(from.x, from.y) : -1;
    return found >= 0 && presses(from, found) ? found : -1;
  }
}
