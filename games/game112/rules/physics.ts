import type { Point } from './levels.ts';

/** Speeds are in units per 1/60 second. */
const RATE = 60;

/** A vector with its length, its direction (`dx`, `dy`), and the directions to its right and to its left. */
interface Vector {
  vx: number;
  vy: number;
  len: number;
  dx: number;
  dy: number;
  rx: number;
  ry: number;
  lx: number;
  ly: number;
}

/** A straight wall from `p0` to `p1`. */
export interface Wall extends Vector {
  p0: Point;
  p1: Point;
}

type Way = Pick<Vector, 'vx' | 'vy'>;

/** A circle that moves between walls. */
export interface Body {
  trackX: number;
  trackY: number;
  /**
   * The point that is tested against walls, half a step ahead of the visible place. `p0` and `p1` are the same object.
   */
  p0: Point;
  p1: Point;
  vx: number;
  vy: number;
  radius: number;
  /** Share of the speed that is left after a collision with a wall: along the wall (`f`) and away from it (`b`). */
  f: number;
  b: number;
  hitWall(speed: number): void;
}

export function wallBetween(p0: Point, p1: Point): Wall {
  return Object.assign(vectorOf({ vx: p1.x - p0.x, vy: p1.y - p0.y }), { p0, p1 });
}

function vectorOf({ vx, vy }: Way): Vector {
  const len = Math.hypot(vx, vy);
  const dx = len && vx / len;
  const dy = len && vy / len;
  return { vx, vy, len, dx, dy, rx: -dy, ry: dx, lx: dy, ly: -dx };
}

/** Moves bodies between walls, and lets them bounce off the walls. */
export class Physics2D {
  private readonly bodies: readonly Body[];

  constructor(
    readonly aWalls: Wall[],
    bodies: readonly Body[],
  ) {
    // Copy the list, because the drawing code sorts the original.
    this.bodies = [...bodies];
  }

  update(delta: number): void {
    for (const body of this.bodies) {
      this.updateVector(body, delta);
      for (const wall of this.aWalls) this.collide(body, wall);
    }
    this.drawAll(delta);
  }

  /** Measures the vector from `p0` to `p1`, or moves `p1` by the vector. */
  updateVector(record: Way & { p0: Point; p1: Point }, delta = 0.016, fromPoints = false): void {
    const { p0, p1 } = record;
    if (fromPoints) Object.assign(record, { vx: p1.x - p0.x, vy: p1.y - p0.y });
    else Object.assign(p1, { x: p0.x + RATE * record.vx * delta, y: p0.y + RATE * record.vy * delta });
    this.makeVector(record);
  }

  makeVector(record: Way): void {
    Object.assign(record, vectorOf(record));
  }

  /** The part of a vector that points in the direction (`x`, `y`), which has the length 1. */
  projectVector({ vx, vy }: Way, x: number, y: number): Way {
    const part = vx * x + vy * y;
    return { vx: part * x, vy: part * y };
  }

  /** The vector from the nearest point of a wall to a body. */
  findIntersection({ p0 }: Pick<Body, 'p0'>, wall: Wall): Vector {
    const fromStart = { vx: p0.x - wall.p0.x, vy: p0.y - wall.p0.y };
    const fromEnd = { vx: p0.x - wall.p1.x, vy: p0.y - wall.p1.y };
    const along = ({ vx, vy }: Way) => vx * wall.dx + vy * wall.dy;
    if (along(fromStart) < 0) return vectorOf(fromStart);
    if (along(fromEnd) > 0) return vectorOf(fromEnd);
    return vectorOf(this.projectVector(fromStart, wall.lx, wall.ly));
  }

  /** The velocity after a collision. `dx` and `dy` point away from the wall. */
  bounce(body: Way & Pick<Body, 'f' | 'b'>, { dx, dy }: Pick<Vector, 'dx' | 'dy'>): Way {
    const along = this.projectVector(body, dy, -dx);
    const across = Math.abs(body.vx * dx + body.vy * dy);
    return { vx: body.f * along.vx + body.b * across * dx, vy: body.f * along.vy + body.b * across * dy };
  }

  /** Sets the visible place of each body, and moves the body on to the place of its next test. */
  drawAll(delta: number): void {
    for (const body of this.bodies) {
      body.trackX = body.p0.x;
      body.trackY = body.p0.y;
      this.updateVector(body, delta);
    }
  }

  private collide(body: Body, wall: Wall): void {
    // Skip the slower test below for walls that are far away.
    const fromMiddle = Math.hypot(body.p0.x - (wall.p0.x + wall.p1.x) / 2, body.p0.y - (wall.p0.y + wall.p1.y) / 2);
    if (fromMiddle > wall.len / 2 + body.radius) return;
    const way = this.findIntersection(body, wall);
    if (way.len > body.radius) return;
    body.hitWall(Math.max(0, -(body.vx * way.dx + body.vy * way.dy)));
    body.p0.x += way.dx * (body.radius - way.len);
    body.p0.y += way.dy * (body.radius - way.len);
    Object.assign(body, this.bounce(body, way));
  }
}
