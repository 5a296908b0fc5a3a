import type { TO_Object } from '../sprites/TO_Object.ts';

const AWAY = -10_000;
// A double tap opens a screen with its first half: the second one, so many frames later at the same place, isn't meant
// for what appears there, nor are those of who taps on.
const DOUBLE_TAP = { frames: 18, reach: 60 };
/** Frames after which a finger that is still down presses nothing any more: what appears below it isn't meant. */
const HELD = 15;

/** Where the pointer is, and whether there is a press that nothing has used yet: each one acts once, where it began. */
export class Press {
  x = AWAY;
  y = AWAY;
  isFresh = false;
  private age = 0;
  private from = { x: AWAY, y: AWAY };
  private used = { x: AWAY, y: AWAY };
  private isMouse = false;
  /** Frames since a press was used, and whether another screen has begun since. */
  private sinceUsed = 0;
  private hasOpened = false;

  /** One frame. */
  update(): void {
    this.sinceUsed++;
    if (++this.age > HELD) this.isFresh = false;
  }

  /** Another screen begins: a press that is held belongs to the last one. */
  openScreen(): void {
    this.isFresh = false;
    this.hasOpened = true;
  }

  hover(x: number, y: number): void {
    this.isMouse = true;
    this.move(x, y);
  }

  begin(x: number, y: number): void {
    const isAgain = Math.hypot(x - this.used.x, y - this.used.y) < DOUBLE_TAP.reach;
    this.isFresh = !(isAgain && this.hasOpened && this.sinceUsed < DOUBLE_TAP.frames);
    if (!this.isFresh) this.sinceUsed = 0;
    this.age = 0;
    this.from = { x, y };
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
    this.sinceUsed = 0;
    this.hasOpened = false;
    this.used = { ...this.from };
  }

  /** Where it began counts: a finger may slip while it taps, and one that strays over a button doesn't press it. */
  hits(button: TO_Object, radius: number): boolean {
    return this.isFresh && button.ACTIVE && button.testProx(this.from.x, this.from.y, radius);
  }

  /** What lies where an unused press began. */
  find(at: (x: number, y: number) => number): number {
    return this.isFresh ? at(this.from.x, this.from.y) : -1;
  }
}
