import type { TO_Object } from '../sprites/TO_Object.ts';

const AWAY = -10_000;

/** Where the pointer is, and whether there is a press that nothing has used yet: each one acts once, where it began. */
export class Press {
  x = AWAY;
  y = AWAY;
  isFresh = false;
  private from = { x: AWAY, y: AWAY };
  private isMouse = false;

  hover(x: number, y: number): void {
    this.isMouse = true;
    this.move(x, y);
  }

  begin(x: number, y: number): void {
    this.from = { x, y };
    this.isFresh = true;
    this.move(x, y);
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

  /** A finger that only strays over a button doesn't press it. */
  hits(button: TO_Object, radius: number): boolean {
    return (
      this.isFresh &&
      button.ACTIVE &&
      button.testProx(this.x, this.y, radius) &&
      button.testProx(this.from.x, this.from.y, radius)
    );
  }
}
