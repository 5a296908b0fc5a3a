import { clamp } from '../../../platform/numbers.ts';

/** How the archer steers: the finger's way from where it was put down sets the speed of the sight. */
export class Aim {
  /** Where the sight has been steered to, in canvas pixels. */
  dragX = 0;
  dragY = 0;
  /** Where the finger was put down, and where it is. */
  startAimX = 0;
  startAimY = 0;
  targAimX = 0;
  targAimY = 0;
  /** Follows the finger's way. */
  easeTargX = 0;
  easeTargY = 0;
  isHeld = false;
  /** Until the arrow is let go. */
  isAiming = true;

  press(x: number, y: number): void {
    this.startAimX = this.targAimX = x;
    this.startAimY = this.targAimY = y;
    this.isHeld = true;
  }

  drag(x: number, y: number): void {
    this.targAimX = x;
    this.targAimY = y;
  }

  letGo(): void {
    this.startAimX = this.startAimY = this.targAimX = this.targAimY = 0;
  }

  /** The bow is lowered, the arrow still on its string. */
  relax(): void {
    this.letGo();
    this.easeTargX = this.easeTargY = 0;
    this.isHeld = false;
  }

  /** One step on a canvas of this size; the sight stays over its middle four fifths. */
  steer(seconds: number, width: number, height: number): void {
    this.easeTargX += (this.targAimX - this.startAimX - this.easeTargX) * 5 * seconds;
    this.easeTargY += (this.targAimY - this.startAimY - this.easeTargY) * 5 * seconds;
    this.dragX = clamp(this.dragX + 3 * this.easeTargX * seconds, -0.4 * width, 0.4 * width);
    this.dragY = clamp(this.dragY + 3 * this.easeTargY * seconds, -0.4 * height, 0.4 * height);
  }
}
