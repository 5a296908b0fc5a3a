export interface TrailPoint {
  x: number;
  y: number;
  height: number;
  scale: number;
}

const LENGTH = 5;
/**
 * Least seconds between two points. On a faster display, the newest point moves with the ball until the next one is
 * due.
 */
const STEP = 1 / 75;

/** The last positions of the ball, the oldest first. */
export class Trail {
  points: TrailPoint[] = [];
  private sincePoint = 0;

  add({ x, y, height, scale }: TrailPoint, delta: number): void {
    this.sincePoint += delta;
    if (this.sincePoint < STEP) this.points.pop();
    else this.sincePoint = 0;
    this.points.push({ x, y, height, scale });
    if (this.points.length > LENGTH) this.points.shift();
  }

  clear(): void {
    this.points = [];
  }
}
