/** Upward speed in pixels a second for a unit of impulse, and gravity. They make the ball fly as high as the aim. */
const KICK = 332;
const GRAVITY = 1500;
const DAMPING = 0.4;
const BOUNCE = 0.6;
/** The ball stays on the ground if it lands more slowly than this. */
const REST = 45;
/** Greatest height of the ball under the roof of the net. */
const ROOF = 345;
/** A ball that is higher than this at the net has gone over the goal. */
export const OVER = 324;

/** The ball's height above the ground, in pixels at full size. */
export class BallHeight {
  height = 0;
  speed = 0;
  hasRoof = false;
  /** Speed at which the ball has landed in this step, or 0 if it hasn't. */
  landed = 0;

  /** Shoots the ball up, for an aim that is `above` pixels higher than the goal line. */
  kick(above: number): void {
    this.speed += Math.floor((0.8 * Math.abs(above)) / 30) * KICK;
  }

  step(seconds: number): void {
    this.landed = 0;
    this.speed -= GRAVITY * seconds;
    this.speed /= 1 + DAMPING * seconds;
    this.height += this.speed * seconds;
    if (this.hasRoof && this.height > ROOF) {
      this.height = ROOF;
      this.speed = -Math.abs(this.speed) * BOUNCE;
    }
    if (this.height > 0) return;
    this.height = 0;
    this.landed = -this.speed;
    this.speed = -this.speed > REST ? -this.speed * BOUNCE : 0;
  }
}
