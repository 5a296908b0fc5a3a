import { away, between, HOME, type Point } from './goal.ts';

/** How far left and right of the finger they are while a ball comes; before that they are open, and one sees the shooter. */
const APART = 30;
const OPEN = 78;
/** Pixels a second. */
const CLOSES = 420;
/** A finger that drags is slower than this: the gloves are where it is. Only after a tap far away they have to fly. */
const SPEED = 2600;
/** A hand that rests still trembles. */
const TREMOR = 7;

/** Both gloves, left and right of the finger. */
export class Gloves {
  readonly left: Point = { x: HOME.x - OPEN, y: HOME.y };
  readonly right: Point = { x: HOME.x + OPEN, y: HOME.y };
  /** For how many seconds they have waited where they are. */
  rested = 0;
  private rest: Point = HOME;
  private apart = OPEN;

  move({ x, y }: Point, seconds: number, isOpen = false): void {
    const closes = CLOSES * seconds;
    this.apart = isOpen ? Math.min(OPEN, this.apart + closes) : Math.max(APART, this.apart - closes);
    this.bring(this.left, { x: x - this.apart, y }, seconds);
    this.bring(this.right, { x: x + this.apart, y }, seconds);
    const middle = { x: (this.left.x + this.right.x) / 2, y: (this.left.y + this.right.y) / 2 };
    this.rested += seconds;
    if (away(middle, this.rest) <= TREMOR) return;
    this.rest = middle;
    this.rested = 0;
  }

  private bring(glove: Point, to: Point, seconds: number): void {
    const far = away(glove, to);
    const part = far > SPEED * seconds ? (SPEED * seconds) / far : 1;
    glove.x = between(glove.x, to.x, part);
    glove.y = between(glove.y, to.y, part);
  }
}
