import {
  arc,
  circle,
  cut,
  grow,
  moved,
  newPath,
  type Path,
  type Point,
  polygon,
  polyline,
  roundRect,
  soften,
  stroke,
  together,
  union,
} from './path.ts';

// Icons for buttons. Each is one path in a box of 100 × 100 units around the origin, with lines 16 to 20 units thick
// and corner radii of 5 to 8.

export type Icon = () => Path;

const RADIAN = Math.PI / 180;

/** A triangle with rounded corners. It points in the direction `turn`, in degrees. */
function triangle(x: number, y: number, r: number, turn: number, corner: number): Path {
  const points = [0, 120, 240].map((angle): Point => {
    const a = (angle + turn) * RADIAN;
    return [x + (r - 2 * corner) * Math.cos(a), y + (r - 2 * corner) * Math.sin(a)];
  });
  return grow(polygon(points), corner);
}

const line = (width: number, ...points: Point[]) => stroke(polyline(points), width);

/** The curved bar of a padlock, or the handle of a bag. */
function hoop(x: number, foot: number, top: number, width: number, cap: 'butt' | 'round'): Path {
  const path = newPath();
  path.moveTo(-x, foot);
  path.lineTo(-x, top);
  path.arc(0, top, x, Math.PI, 0);
  path.lineTo(x, foot);
  return stroke(path, width, cap);
}

const speaker = () =>
  union(
    roundRect(-42, -15, 26, 30, 6),
    grow(
      polygon([
        [-26, -9],
        [-5, -28],
        [-5, 28],
        [-26, 9],
      ]),
      5,
    ),
  );

export function restart(): Path {
  const [r, from, to] = [28, 38, 312];
  const ring = stroke(arc(-2, 2, r, from, to), 17, 'butt');
  const end = to * RADIAN;
  const arrow = grow(
    polygon([
      [-17, -1],
      [17, -1],
      [0, 21],
    ]),
    5,
  );
  return union(
    ring,
    circle(-2 + r * Math.cos(from * RADIAN), 2 + r * Math.sin(from * RADIAN), 8.5),
    moved(arrow, -2 + r * Math.cos(end), 2 + r * Math.sin(end), 1, end + 0.12),
  );
}

export function settings(): Path {
  const tooth = grow(
    polygon([
      [-6.5, -38],
      [6.5, -38],
      [9, -24],
      [-9, -24],
    ]),
    3,
  );
  let wheel = circle(0, 0, 30);
  for (let i = 0; i < 8; i++) wheel = union(wheel, moved(tooth, 0, 0, 1, (i * Math.PI) / 4));
  return cut(wheel, circle(0, 0, 13));
}

export function shop(): Path {
  const body = grow(
    polygon([
      [-25, -10],
      [25, -10],
      [29, 31],
      [-29, 31],
    ]),
    7,
  );
  return cut(union(body, hoop(15, -8, -21, 9, 'round')), stroke(arc(0, 1, 15, 10, 170), 8));
}

export function more(): Path {
  const grip = roundRect(-15, -22, 30, 50, 14);
  const body = union(roundRect(-34, -24, 68, 38, 17), moved(grip, -27, 4, 1, 0.26), moved(grip, 27, 4, 1, -0.26));
  const cross = union(roundRect(-33, -8.5, 25, 8.4, 2.4), roundRect(-24.7, -16.8, 8.4, 25, 2.4));
  return cut(soften(body, 3), cross, circle(15, 1, 5.4), circle(26, -9, 5.4));
}

export function home(): Path {
  const roof = grow(
    polygon([
      [0, -34],
      [36, -2],
      [-36, -2],
    ]),
    6,
  );
  return cut(union(roof, roundRect(-26, -8, 52, 44, 8)), roundRect(-9, 10, 18, 30, [7, 7, 0, 0]));
}

export function back(): Path {
  const head = grow(
    polygon([
      [-33, 0],
      [-3, -28],
      [-3, 28],
    ]),
    7,
  );
  return union(head, roundRect(-12, -11, 50, 22, 8));
}

export function lock(): Path {
  const body = union(roundRect(-31, -8, 62, 46, 11), hoop(18, 0, -16, 13, 'butt'));
  return cut(body, union(circle(0, 10, 7.5), roundRect(-3.6, 10, 7.2, 17, 3.6)));
}

/** A rubbish bin, for the button that deletes all progress. */
export function bin(): Path {
  const body = grow(
    polygon([
      [-20, -10],
      [20, -10],
      [16, 32],
      [-16, 32],
    ]),
    6,
  );
  const slots = [-9, 0, 9].map((x) => roundRect(x - 2.2, -1, 4.4, 26, 2.2));
  return union(cut(body, ...slots), roundRect(-33, -30, 66, 11, 5), roundRect(-11, -40, 22, 14, 5));
}

export function info(): Path {
  const stem = union(roundRect(-10, -11, 20, 50, 5), roundRect(-17, -11, 20, 14, 5), roundRect(-19, 27, 38, 14, 5));
  return union(circle(0, -30, 11.5), soften(stem, 3));
}

export function trophy(): Path {
  const cup = newPath('M-23 -38 L23 -38 C23 -10 16 6 0 10 C-16 6 -23 -10 -23 -38 Z');
  const ears = stroke(newPath('M-22 -28 C-44 -32 -42 -4 -16 -4 M22 -28 C44 -32 42 -4 16 -4'), 9);
  return union(grow(cup, 4), ears, roundRect(-7, 4, 14, 24, 3), roundRect(-22, 24, 44, 14, 6));
}

export const play = (): Path => triangle(-7, 0, 50, 0, 8);
export const pause = (): Path => union(roundRect(-32, -36, 24, 72, 8), roundRect(8, -36, 24, 72, 8));
export const next = (): Path => union(triangle(-15, 0, 43, 0, 7), roundRect(23, -34, 17, 68, 7));
export const forward = (): Path => moved(back(), 0, 0, 1, Math.PI);
export const up = (): Path => moved(back(), 0, 0, 1, Math.PI / 2);
export const sound = (): Path =>
  union(speaker(), stroke(arc(-2, 0, 20, -42, 42), 10), stroke(arc(-2, 0, 38, -42, 42), 10));
export const mute = (): Path => union(speaker(), line(11, [14, -13], [38, 13]), line(11, [38, -13], [14, 13]));
export const plus = (): Path => union(roundRect(-34, -10.5, 68, 21, 7), roundRect(-10.5, -34, 21, 68, 7));
export const minus = (): Path => roundRect(-34, -10.5, 68, 21, 7);
export const check = (): Path => line(20, [-28, 2], [-8, 22], [30, -20]);
export const close = (): Path => union(line(20, [-24, -24], [24, 24]), line(20, [24, -24], [-24, 24]));
export const menu = (): Path =>
  union(roundRect(-34, -34, 68, 17, 7), roundRect(-34, -8.5, 68, 17, 7), roundRect(-34, 17, 68, 17, 7));

/** The four corners of a screen. `away`: their distance from the middle. */
function corners(away: number, turn: number): Path {
  const corner = stroke(
    moved(
      polyline([
        [-15, 1.5],
        [-15, -15],
        [1.5, -15],
      ]),
      0,
      0,
      1,
      turn,
    ),
    15,
  );
  return together([0, 1, 2, 3].map((k) => moved(moved(corner, -away, -away), 0, 0, 1, (k * Math.PI) / 2)));
}
/** Icons that turn the full-screen mode on and off. */
export const expand = (): Path => corners(21, 0);
export const shrink = (): Path => corners(24, Math.PI);
