import type { Press } from '../root/Press.ts';
import { getBase } from '../sprites/frame-groups.ts';
import { TO_Object } from '../sprites/TO_Object.ts';

/** A button that grows when it appears. After a press it turns and shrinks, and only then the screen changes. */
export class ShrinkingButton extends TO_Object {
  SHRINK_BUT = false;

  constructor(
    x: number,
    y: number,
    picture: string,
    private readonly radius: number,
  ) {
    super(x, y, 48, 48, getBase(picture), 0, 0, 0, 0);
  }

  isPressed(press: Press): boolean {
    return !this.SHRINK_BUT && press.hits(this, this.radius);
  }

  /** Moves the scale a fifth of the way to `target`. */
  grow(target: number): void {
    this.scale(this.myScaleX + (target - this.myScaleX) / 5);
  }

  /** Runs one frame of the shrinking. Returns true at the end. */
  shrink(): boolean {
    this.myAngle += 0.1;
    this.scale(Math.max(0.1, this.myScaleX - 0.1));
    return this.myScaleX <= 0.1;
  }
}
