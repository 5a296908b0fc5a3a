/** Rounds a number to four decimals, like all numbers of the table. Halves are rounded up, and NaN becomes 0. */
export const fixNumber = (value: number): number => Math.round(value * 10_000) / 10_000 || 0;

export interface Spot {
  x: number;
  y: number;
}

/** A point without the methods of a vector. */
export class Point implements Spot {
  constructor(
    public x = 0,
    public y = 0,
  ) {}

  equals({ x, y }: Spot): boolean {
    return this.x === x && this.y === y;
  }

  /** The point between `a` (`part` 0) and `b` (`part` 1). */
  static interpolate(a: Spot, b: Spot, part: number): Point {
    return new Point(fixNumber((1 - part) * a.x + part * b.x), fixNumber((1 - part) * a.y + part * b.y));
  }
}

/** A vector whose components are always rounded, also when a script sets them. Its methods return new vectors. */
export class Vector2D implements Spot {
  private across = 0;
  private down = 0;

  constructor(x = 0, y = 0) {
    this.set(x, y);
  }

  get x(): number {
    return this.across;
  }
  set x(value: number) {
    this.across = fixNumber(value);
  }
  get y(): number {
    return this.down;
  }
  set y(value: number) {
    this.down = fixNumber(value);
  }
  set(x: number, y: number): void {
    this.across = fixNumber(x);
    this.down = fixNumber(y);
  }

  get magnitude(): number {
    return fixNumber(Math.hypot(this.across, this.down));
  }
  get magnitudeSquared(): number {
    return fixNumber(this.across * this.across + this.down * this.down);
  }

  /** The direction in degrees, −180 to 180. Setting it turns the vector. */
  get angle(): number {
    return findBearing(this.across, this.down);
  }
  set angle(degrees: number) {
    const { x, y } = directionOf(degrees);
    this.set(this.magnitude * x, this.magnitude * y);
  }

  plus({ x, y }: Spot): Vector2D {
    return new Vector2D(this.across + x, this.down + y);
  }
  minus({ x, y }: Spot): Vector2D {
    return new Vector2D(this.across - x, this.down - y);
  }
  times(by: number | Spot): Vector2D {
    const { x, y } = typeof by === 'number' ? { x: by, y: by } : by;
    return new Vector2D(this.across * x, this.down * y);
  }
  /** The vector with length 1. A zero vector stays zero. */
  normalize(): Vector2D {
    return this.times(1 / this.magnitude);
  }
  dot({ x, y }: Spot): number {
    return fixNumber(this.across * x + this.down * y);
  }
  getRightNormal(): Vector2D {
    return new Vector2D(this.down, -this.across);
  }
  getLeftNormal(): Vector2D {
    return new Vector2D(-this.down, this.across);
  }
  rotate(degrees: number): Vector2D {
    const { x, y } = directionOf(degrees);
    return new Vector2D(this.across * x - this.down * y, this.across * y + this.down * x);
  }
  invert(): Vector2D {
    return this.times(-1);
  }
  swap(): Vector2D {
    return new Vector2D(this.down, this.across);
  }
  /** The part of this vector along another one. */
  project(onto: Vector2D): Vector2D {
    const along = onto.normalize();
    return along.times(this.dot(along));
  }
  /** The vector after a bounce off a wall with this normal. */
  reflect(normal: Vector2D): Vector2D {
    return this.minus(this.project(normal).times(2));
  }
  /** The area of the parallelogram between two vectors. */
  cross({ x, y }: Spot): number {
    return fixNumber(Math.abs(this.across * y - this.down * x));
  }
  /** The sine of the angle between two vectors. */
  sin(other: Vector2D): number {
    return fixNumber(this.cross(other) / (this.magnitude * other.magnitude));
  }
  cos(other: Vector2D): number {
    return fixNumber(this.dot(other) / (this.magnitude * other.magnitude));
  }
  isPerpendicularTo(other: Spot): boolean {
    return this.dot(other) === 0;
  }
  equals({ x, y }: Spot): boolean {
    return this.across === x && this.down === y;
  }
  /** The angle between two vectors in degrees. It is 0 if one of them is zero. */
  angleBetween(other: Vector2D): number {
    const cosine = (this.across * other.x + this.down * other.y) / (this.magnitude * other.magnitude);
    return fixNumber((Math.acos(Math.max(-1, Math.min(1, cosine))) * 180) / Math.PI);
  }
}

/** How a straight line with two ends meets a circle. */
interface Crossing {
  intersects: boolean;
  /** Whether the whole line is inside the circle. */
  inside: boolean;
  tangent: boolean;
  enter: Point | null;
  exit: Point | null;
}

const MISSED: Readonly<Crossing> = { intersects: false, inside: false, tangent: false, enter: null, exit: null };
const onWay = (part: number) => part >= 0 && part <= 1;

function lineIntersectCircle(a: Spot, b: Spot, c: Spot, r: number): Readonly<Crossing> {
  const dx = b.x - a.x;
  const dy = b.y - a.y;
  const square = dx * dx + dy * dy;
  const half = 2 * (dx * (a.x - c.x) + dy * (a.y - c.y));
  const rest = c.x * c.x + c.y * c.y + a.x * a.x + a.y * a.y - 2 * (c.x * a.x + c.y * a.y) - r * r;
  const found = fixNumber(half * half - 4 * square * rest);
  if (found <= 0) return MISSED;
  const root = fixNumber(Math.sqrt(found));
  const first = fixNumber((-half - root) / (2 * square));
  const last = fixNumber((-half + root) / (2 * square));
  const enter = onWay(first) ? Point.interpolate(a, b, first) : null;
  const exit = onWay(last) ? Point.interpolate(a, b, last) : null;
  if (!enter && !exit) return { ...MISSED, inside: first < 0 && last > 1 };
  return { intersects: true, inside: false, tangent: Boolean(enter && exit?.equals(enter)), enter, exit };
}

/**
 * Where the lines through a, b and through c, d cross: shares of the way from a to b and from c to d. Null for parallel
 * lines.
 */
export function crossing(a: Spot, b: Spot, c: Spot, d: Spot): { first: number; second: number } | null {
  const [px, py, qx, qy] = [b.x - a.x, b.y - a.y, d.x - c.x, d.y - c.y];
  const across = px * qy - py * qx;
  if (across === 0) return null;
  const [ox, oy] = [c.x - a.x, c.y - a.y];
  return { first: (ox * qy - oy * qx) / across, second: (ox * py - oy * px) / across };
}

const within = (value: number, a: number, b: number) => value >= Math.min(a, b) && value <= Math.max(a, b);

function lineIntersectLine(a: Spot, b: Spot, c: Spot, d: Spot): Point | null {
  const met = crossing(a, b, c, d);
  if (!met) return null;
  const point = Point.interpolate(a, b, met.first);
  const inBounds = (from: Spot, to: Spot) => within(point.x, from.x, to.x) && within(point.y, from.y, to.y);
  return inBounds(a, b) && inBounds(c, d) ? point : null;
}

/** Does the same as `lineIntersectLine`, but calculates in the coordinates of the first line. */
function lineIntersectLine2(a: Spot, b: Spot, c: Spot, d: Spot): Point | null {
  const long = Math.hypot(b.x - a.x, b.y - a.y);
  const [ux, uy] = [(b.x - a.x) / long, (b.y - a.y) / long];
  const turned = ({ x, y }: Spot) => ({
    x: (x - a.x) * ux + (y - a.y) * uy,
    y: (y - a.y) * ux - (x - a.x) * uy,
  });
  const [from, to] = [turned(c), turned(d)];
  if (from.y === to.y) return null;
  const part = from.y / (from.y - to.y);
  const x = from.x + (to.x - from.x) * part;
  return onWay(part) && x >= 0 && x <= long ? Point.interpolate(c, d, part) : null;
}

/**
 * Does the same as `lineIntersectCircle`, but also counts a line that only touches the circle, and reports it on the
 * console.
 */
function lineIntersectCircle2(a: Spot, b: Spot, c: Spot, r: number): Readonly<Crossing> {
  const way = new Vector2D(b.x - a.x, b.y - a.y);
  const half = way.dot({ x: a.x - c.x, y: a.y - c.y });
  const rest = (a.x - c.x) ** 2 + (a.y - c.y) ** 2 - r * r;
  if (fixNumber(half * half - way.magnitudeSquared * rest) !== 0) return lineIntersectCircle(a, b, c, r);
  const part = -half / way.magnitudeSquared;
  if (!onWay(part)) return MISSED;
  console.log('! TANGENT !');
  const point = Point.interpolate(a, b, part);
  return { intersects: true, inside: false, tangent: true, enter: point, exit: point };
}

function circleIntersectCircle(x1: number, y1: number, r1: number, x2: number, y2: number, r2: number) {
  const apart = Math.hypot(x2 - x1, y2 - y1);
  if (r1 < 0 || r2 < 0 || apart > r1 + r2) return null;
  const along = (r1 * r1 - r2 * r2 + apart * apart) / (2 * apart);
  const aside = Math.sqrt(Math.max(0, r1 * r1 - along * along));
  const [ux, uy] = [(x2 - x1) / apart, (y2 - y1) / apart];
  const [x, y] = [x1 + ux * along, y1 + uy * along];
  return {
    x3: fixNumber(x - uy * aside),
    y3: fixNumber(y + ux * aside),
    x4: fixNumber(x + uy * aside),
    y4: fixNumber(y - ux * aside),
  };
}

/** An angle that rounds to 90 degrees with four decimals counts as 90 degrees. */
const HARDLY = Math.sin((0.00005 * Math.PI) / 180);

/** Whether two moving objects come closer to each other. */
function checkObjectsConverging(a: Spot, b: Spot, speedA: Spot, speedB: Spot): boolean {
  const [vx, vy, dx, dy] = [speedB.x - speedA.x, speedB.y - speedA.y, b.x - a.x, b.y - a.y];
  const dot = vx * dx + vy * dy;
  return dot < 0 && dot < -HARDLY * Math.sqrt((vx * vx + vy * vy) * (dx * dx + dy * dy));
}

const findBearing = (dx: number, dy: number): number => fixNumber((Math.atan2(dy, dx) * 180) / Math.PI);
const wrapValue = (degrees: number): number => (degrees > 360 ? degrees - 360 : degrees < 0 ? degrees + 360 : degrees);

export const Maths = {
  fixNumber,
  lineIntersectCircle,
  lineIntersectLine,
  lineIntersectCircle2,
  lineIntersectLine2,
  circleIntersectCircle,
  createVectorFrom2Points: (from: Spot, to: Spot) => new Vector2D(to.x - from.x, to.y - from.y),
  checkObjectsConverging,
  /** Converts a vector to its direction in degrees, −180 to 180. */
  findBearing,
  wrapValue,
  /** The difference a − b in degrees, between −180 and 180. */
  angleDiff: (a: number, b: number) => fixNumber(wrapValue(a + 180 - b) - 180),
};

/** The unit vector in a direction of this many degrees. */
export const directionOf = (degrees: number): Vector2D =>
  new Vector2D(Math.cos((degrees * Math.PI) / 180), Math.sin((degrees * Math.PI) / 180));
