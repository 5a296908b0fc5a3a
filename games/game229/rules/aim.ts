import { clamp } from '../../../platform/numbers.ts';

/** Steers the sight. The farther the finger is from its first touch, the faster the sight moves. */
export class Aim {
  /** How far the sight has been moved, in canvas pixels. */
  dragX = 0;
  dragY = 0;
  /** Where the finger first touched, and where it is now. */
  startAimX = 0;
  startAimY = 0;
  targAimX = 0;
  targAimY = 0;
  /** Distance of the finger from its first touch, smoothed. */
  easeTargX = 0;
  easeTargY = 0;
  isHeld = false;
  /** True until the arrow is released. */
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

  /** Lowers the bow. The arrow stays on the string. */
  relax(): void {
    this.letGo();
    this.easeTargX = this.easeTargY = 0;
    this.isHeld = false;
  }

  /** Moves the sight by one step, at most 40 % of the canvas size away from the middle. */
  steer(seconds: number, width: number, height: number): void {
    this.easeTargX += (this.targAimX - this.startAimX - this.easeTargX) * 5 * seconds;
    this.easeTargY += (this.targAimY - this.startAimY - this.easeTargY) * 5 * seconds;
    this.dragX = clamp(this.dragX + 3 * this.easeTargX * seconds, -0.4 * width, 0.4 * width);
    this.dragY = clamp(this.dragY + 3 * this.easeTargY * seconds, -0.4 * height, 0.4 * height);
  }
}
