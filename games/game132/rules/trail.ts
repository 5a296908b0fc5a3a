export interface TrailPoint {
  x: number;
  y: number;
  height: number;
  scale: number;
}

const LENGTH = 5;
/** Seconds between two points: one frame of a usual display. On a faster display the newest point moves until then. */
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
