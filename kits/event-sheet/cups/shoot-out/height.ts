/** Pixels a second for a unit of impulse, and what pulls the ball down: so heights match the aim. */
const KICK = 332;
const GRAVITY = 1500;
const DAMPING = 0.4;
const BOUNCE = 0.6;
/** Slower than this it stays on the ground. */
const REST = 45;
/** Above this a ball can't go while the roof of the net is on. */
const ROOF = 345;
/** Higher than this at the net, it has gone over the goal. */
export const OVER = 324;

/** How high the ball is over the ground, whatever the perspective makes of it. */
export class BallHeight {
  height = 0;
  speed = 0;
  hasRoof = false;
  /** It has just come down: how fast. */
  landed = 0;

  /** Up, for an aim that is so far above the goal line. */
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
