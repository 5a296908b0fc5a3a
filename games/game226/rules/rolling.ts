// How a ball is turned, and how flat pictures show this: the ball's colours turn, and its number slides over them.

/** A quaternion: x, y, z, w. */
export type Turn = [x: number, y: number, z: number, w: number];

/** Turns a ball by the way that it has rolled, in pixels, and by its side spin. */
export function roll(turn: Turn, vx: number, vy: number, spin: number, radius: number): Turn {
  const r = Math.hypot(spin, vx, vy);
  if (r <= 0.01) return turn;
  const s = Math.sin(r / radius / 2) / r;
  const c = Math.cos(r / radius / 2);
  const [ax, ay, az] = [spin * s, -vx * s, vy * s];
  const [x, y, z, w] = turn;
  const next: Turn = [
    x * c + y * az - z * ay + w * ax,
    -x * az + y * c + z * ax + w * ay,
    x * ay - y * ax + z * c + w * az,
    -x * ax - y * ay - z * az + w * c,
  ];
  const length = Math.hypot(...next);
  return next.map((part) => part / length) as Turn;
}

export interface Pose {
  /** Rotation of the whole ball on the screen, in radians. */
  turn: number;
  /** Frame in the sheet of the striped ball. */
  frame: number;
  /** The number's place in ball radii, before the ball is rotated. */
  spot: { x: number; y: number };
  /** The visible share of the number's height, and the direction in which the number is flattened, in radians. */
  flat: number;
  towards: number;
}

/** Converts a rotation to a pose. It is null near the poles, where the ball keeps its last picture. */
export function poseOf([x, y, z, w]: Turn): Pose | null {
  const pole = y * x + z * w;
  if (Math.abs(pole) > 0.499) return null;
  const turn = Math.atan2(2 * x * w - 2 * y * z, 1 - 2 * x * x - 2 * z * z) + Math.PI;
  const b = Math.asin(2 * pole) + Math.PI;
  const c = Math.atan2(2 * y * w - 2 * x * z, 1 - 2 * y * y - 2 * z * z) + Math.PI;
  const near = c > Math.PI / 2 && c < Math.PI * 1.5 ? -1 : 1;
  const spot = { x: near * Math.sin(c), y: near * Math.cos(c) * Math.sin(b) };
  return {
    turn,
    frame: 41 - Math.round((41 * (b - Math.PI / 2)) / Math.PI),
    spot,
    flat: Math.cos((Math.hypot(spot.x, spot.y) * Math.PI) / 2),
    towards: Math.atan2(spot.y, spot.x),
  };
}
