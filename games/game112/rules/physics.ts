import type { Point } from './levels.ts';

/** Sixtieths of a second are the cars' unit of time. */
const RATE = 60;

export interface Wall {
  p0: Point;
  p1: Point;
  /** Way from one end to the other, its length and direction. */
  vx: number;
  vy: number;
  len: number;
  dx: number;
  dy: number;
}

/** What rolls between walls: a circle. */
export interface Body {
  trackX: number;
  trackY: number;
  /** Where it is tested: half a step ahead of where it is seen. */
  p0: Point;
  vx: number;
  vy: number;
  radius: number;
  /** What is left of the speed along a wall that it has touched, and across it. */
  f: number;
  b: number;
  hitWall(speed: number): void;
}

export function wallBetween(p0: Point, p1: Point): Wall {
  const vx = p1.x - p0.x;
  const vy = p1.y - p0.y;
  const len = Math.hypot(vx, vy);
  return { p0, p1, vx, vy, len, dx: vx / len, dy: vy / len };
}

/** From the nearest point of a wall to a spot. */
function away({ p0, dx, dy, len }: Wall, { x, y }: Point): Point {
  const wx = x - p0.x;
  const wy = y - p0.y;
  const along = Math.max(0, Math.min(len, wx * dx + wy * dy));
  return { x: wx - along * dx, y: wy - along * dy };
}

/** Moves bodies among walls, which throw them back. */
export class Physics2D {
  private readonly bodies: readonly Body[];

  constructor(
    readonly aWalls: Wall[],
    bodies: readonly Body[],
  ) {
    // Those who draw the cars sort their list.
    this.bodies = [...bodies];
  }

  update(delta: number): void {
    for (const body of this.bodies) {
      const { p0 } = body;
      const advance = () => {
        p0.x += RATE * body.vx * delta;
        p0.y += RATE * body.vy * delta;
      };
      advance();
      for (const wall of this.aWalls) this.collide(body, wall);
      body.trackX = p0.x;
      body.trackY = p0.y;
      advance();
    }
  }

  private collide(body: Body, wall: Wall): void {
    const { p0 } = body;
    const way = away(wall, p0);
    const length = Math.hypot(way.x, way.y);
    if (length > body.radius) return;
    const nx = length && way.x / length;
    const ny = length && way.y / length;
    const across = body.vx * nx + body.vy * ny;
    const along = body.vx * ny - body.vy * nx;
    body.hitWall(Math.max(0, -across));
    p0.x += nx * (body.radius - length);
    p0.y += ny * (body.radius - length);
    body.vx = body.f * along * ny + body.b * Math.abs(across) * nx;
    body.vy = -body.f * along * nx + body.b * Math.abs(across) * ny;
  }
}
