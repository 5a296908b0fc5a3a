import { away, between, HOME, type Point } from './goal.ts';

/** Pixels from the finger to each glove during a shot, and before a shot, when the player has to see the shooter. */
const APART = 30;
const OPEN = 78;
/** Speed at which the gloves move closer together, in pixels per second. */
const CLOSES = 420;
/** Highest speed of a glove in pixels per second. It is only slower than the finger after a tap far away. */
const SPEED = 2600;
/** Gloves that move less than this many pixels count as resting, because a resting hand still trembles. */
const TREMOR = 7;

/** Both gloves, left and right of the finger. */
export class Gloves {
  readonly left: Point = { x: HOME.x - OPEN, y: HOME.y };
  readonly right: Point = { x: HOME.x + OPEN, y: HOME.y };
  /** Seconds for which the gloves have rested. */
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
