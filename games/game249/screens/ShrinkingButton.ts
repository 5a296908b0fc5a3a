import type { Press } from '../root/Press.ts';
import { getBase } from '../sprites/frame-groups.ts';
import { TO_Object } from '../sprites/TO_Object.ts';

/** A button that grows in, and turns and shrinks away when it is pressed: only then the screen hands over. */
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

  /** A fifth of the way to a scale. */
  grow(target: number): void {
    this.scale(this.myScaleX + (target - this.myScaleX) / 5);
  }

  /** One frame of going; true when it has gone. */
  shrink(): boolean {
    this.myAngle += 0.1;
    this.scale(Math.max(0.1, this.myScaleX - 0.1));
    return this.myScaleX <= 0.1;
  }
}
