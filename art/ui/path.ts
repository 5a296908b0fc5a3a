import { Path2D, PathOp, StrokeCap, StrokeJoin } from '@napi-rs/canvas';
import { TAU } from '../base/maths.ts';

// Shapes, and functions that change and join them. All results use the winding rule, so they can be joined and copied.

export type Path = Path2D;
export type Point = [x: number, y: number];
export type Box = [left: number, top: number, right: number, bottom: number];

/** An empty path to draw into, or the shape of an SVG path. */
export const newPath = (svg?: string): Path => new Path2D(svg);

export function roundRect(x: number, y: number, w: number, h: number, r: number | number[]): Path {
  const path = new Path2D();
  path.roundRect(x, y, w, h, r);
  return path;
}

export function circle(x: number, y: number, r: number): Path {
  const path = new Path2D();
  path.arc(x, y, r, 0, TAU);
  path.closePath();
  return path;
}

export function ellipse(x: number, y: number, rx: number, ry: number, turn = 0): Path {
  const path = new Path2D();
  path.ellipse(x, y, rx, ry, turn, 0, TAU);
  path.closePath();
  return path;
}

/** An open line through points. */
export function polyline(points: readonly Point[]): Path {
  const path = new Path2D();
  points.forEach(([x, y], i) => {
    if (i) path.lineTo(x, y);
    else path.moveTo(x, y);
  });
  return path;
}

export function polygon(points: readonly Point[]): Path {
  const path = polyline(points);
  path.closePath();
  return path;
}

/** An open arc; angles in degrees, clockwise from the right. */
export function arc(x: number, y: number, r: number, from: number, to: number): Path {
  const path = new Path2D();
  path.arc(x, y, r, (from * TAU) / 360, (to * TAU) / 360);
  return path;
}

function combine(a: Path, b: Path, operation: PathOp): Path {
  const copy = new Path2D(a);
  copy.setFillType(a.getFillType());
  // `op` returns a path with the even-odd rule. Copies lose this rule, and their holes would be filled.
  return copy.op(b, operation).asWinding();
}

export const union = (...shapes: [Path, ...Path[]]): Path =>
  shapes.reduce((all, one) => combine(all, one, PathOp.Union));
export const cut = (from: Path, ...shapes: Path[]): Path =>
  shapes.reduce((rest, one) => combine(rest, one, PathOp.Difference), from);
export const overlap = (a: Path, b: Path): Path => combine(a, b, PathOp.Intersect);

/** All shapes in one path, without joining them. It is faster than `union`, and good for shapes that may overlap. */
export function together(shapes: readonly Path[]): Path {
  const all = new Path2D();
  for (const shape of shapes) all.addPath(shape);
  return all;
}

const CAPS = { butt: StrokeCap.Butt, round: StrokeCap.Round, square: StrokeCap.Square };

/** Turns a line into a shape that can be filled. */
export const stroke = (path: Path, width: number, cap: keyof typeof CAPS = 'round'): Path =>
  new Path2D(path).stroke({ width, cap: CAPS[cap], join: StrokeJoin.Round });

export const grow = (path: Path, by: number): Path => union(new Path2D(path), stroke(path, 2 * by));
export const shrink = (path: Path, by: number): Path => cut(new Path2D(path), stroke(path, 2 * by));
/** Rounds the outer corners. */
export const soften = (path: Path, r: number): Path => grow(shrink(path, r), r);

/** A copy that is scaled, then turned (in radians), then moved. */
export function moved(path: Path, x: number, y: number, scale = 1, turn = 0, scaleY = scale): Path {
  const c = Math.cos(turn);
  const s = Math.sin(turn);
  return new Path2D(path).transform({ a: c * scale, b: s * scale, c: -s * scaleY, d: c * scaleY, e: x, f: y });
}

/** The smallest box around all shapes. Empty shapes are ignored. */
export function boundsOf(shapes: readonly Path[]): Box {
  const box: Box = [1e9, 1e9, -1e9, -1e9];
  for (const shape of shapes) {
    const [l, t, r, b] = shape.getBounds();
    if (r <= l) continue;
    box[0] = Math.min(box[0], l);
    box[1] = Math.min(box[1], t);
    box[2] = Math.max(box[2], r);
    box[3] = Math.max(box[3], b);
  }
  return box;
}
