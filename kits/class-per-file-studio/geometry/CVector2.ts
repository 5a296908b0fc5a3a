/** A vector, or an object with a position on the canvas. */
export interface Point2 {
  getX(): number;
  getY(): number;
}

/** A mutable 2D vector: all methods except the queries change the vector itself. */
export class CVector2 implements Point2 {
  private x: number;
  private y: number;

  constructor(x = 0, y = 0) {
    this.x = x;
    this.y = y;
  }

  set(x: number, y: number): void {
    this.x = x;
    this.y = y;
  }

  setV(v: Point2): void {
    this.set(v.getX(), v.getY());
  }

  getX(): number {
    return this.x;
  }

  getY(): number {
    return this.y;
  }

  add(dx: number, dy: number): void {
    this.x += dx;
    this.y += dy;
  }

  addV(v: Point2): void {
    this.add(v.getX(), v.getY());
  }

  subtract(v: Point2): void {
    this.add(-v.getX(), -v.getY());
  }

  subtractV(v: Point2): void {
    this.subtract(v);
  }

  scalarProduct(k: number): void {
    this.x *= k;
    this.y *= k;
  }

  scalarDivision(k: number): void {
    this.x /= k;
    this.y /= k;
  }

  invert(): void {
    // Written as a subtraction, because `-this.x` would turn 0 into −0. The methods below do the same.
    this.set(0 - this.x, 0 - this.y);
  }

  dotProduct(v: Point2): number {
    return this.x * v.getX() + this.y * v.getY();
  }

  length(): number {
    return Math.hypot(this.x, this.y);
  }

  length2(): number {
    return this.x * this.x + this.y * this.y;
  }

  /** Scales the vector to length 1. A zero vector doesn't change. */
  normalize(): void {
    const length = this.length();
    if (length > 0) this.scalarDivision(length);
  }

  getNormalize(out: CVector2): void {
    out.setV(this);
    out.normalize();
  }

  /** Unsigned angle between the two vectors, from 0 to π. It is 0 if one of them has no length. */
  angleBetweenVectors(v: CVector2): number {
    const lengths = this.length() * v.length();
    if (!(lengths > 0)) return 0;
    // Rounding can make the cosine of parallel vectors slightly larger than 1 or smaller than −1.
    return Math.acos(Math.max(-1, Math.min(1, this.dotProduct(v) / lengths)));
  }

  /** Counter-clockwise if y points up. On the screen y points down, so right becomes down. */
  rot90CCW(): void {
    this.set(0 - this.y, this.x);
  }

  rot90CW(): void {
    this.set(this.y, 0 - this.x);
  }

  getRotCCW(out: CVector2): void {
    out.setV(this);
    out.rot90CCW();
  }

  getRotCW(out: CVector2): void {
    out.setV(this);
    out.rot90CW();
  }

  /** Turns the vector by an angle in radians. On the screen, a positive angle turns it clockwise. */
  rotate(angle: number): void {
    const cos = Math.cos(angle);
    const sin = Math.sin(angle);
    this.set(this.x * cos - this.y * sin, this.x * sin + this.y * cos);
  }

  ceil(): void {
    this.set(Math.ceil(this.x), Math.ceil(this.y));
  }

  round(): void {
    this.set(Math.round(this.x), Math.round(this.y));
  }

  toString(): string {
    return `Vector2: ${this.x}, ${this.y}`;
  }

  print(): void {
    console.log(this.toString());
  }
}
