import { cross, mix3, unit3, type Vec3 } from '../../base/maths.ts';

/**
 * A position and an orientation in space: the origin and three unit axes.
 * For a figure, x points to its left, y up and z forward.
 */
export interface Frame {
  o: Vec3;
  x: Vec3;
  y: Vec3;
  z: Vec3;
}

export const frame = (o: Vec3 = [0, 0, 0]): Frame => ({ o, x: [1, 0, 0], y: [0, 1, 0], z: [0, 0, 1] });

const RADIANS = Math.PI / 180;
const blend = (a: Vec3, b: Vec3, ka: number, kb: number): Vec3 => [
  a[0] * ka + b[0] * kb,
  a[1] * ka + b[1] * kb,
  a[2] * ka + b[2] * kb,
];

/** Turns a frame about its own x axis. The origin stays where it is. */
export function turnX(f: Frame, degrees: number): Frame {
  const c = Math.cos(degrees * RADIANS);
  const s = Math.sin(degrees * RADIANS);
  return { o: f.o, x: f.x, y: blend(f.y, f.z, c, s), z: blend(f.y, f.z, -s, c) };
}
export function turnY(f: Frame, degrees: number): Frame {
  const c = Math.cos(degrees * RADIANS);
  const s = Math.sin(degrees * RADIANS);
  return { o: f.o, x: blend(f.z, f.x, -s, c), y: f.y, z: blend(f.z, f.x, c, s) };
}
export function turnZ(f: Frame, degrees: number): Frame {
  const c = Math.cos(degrees * RADIANS);
  const s = Math.sin(degrees * RADIANS);
  return { o: f.o, x: blend(f.x, f.y, c, s), y: blend(f.x, f.y, -s, c), z: f.z };
}

/** Converts a direction from the frame's coordinates to the model's. */
export const direction = (f: Frame, x: number, y: number, z: number): Vec3 => [
  f.x[0] * x + f.y[0] * y + f.z[0] * z,
  f.x[1] * x + f.y[1] * y + f.z[1] * z,
  f.x[2] * x + f.y[2] * y + f.z[2] * z,
];

/** Converts a point from the frame's coordinates to the model's. */
export function point(f: Frame, x: number, y: number, z: number): Vec3 {
  const d = direction(f, x, y, z);
  return [f.o[0] + d[0], f.o[1] + d[1], f.o[2] + d[2]];
}

export const moved = (f: Frame, x: number, y: number, z: number): Frame => ({ ...f, o: point(f, x, y, z) });

/** Blends two frames: `share` 0 returns `a`, 1 returns `b`. */
export function between(a: Frame, b: Frame, share: number): Frame {
  const y = unit3(mix3(a.y, b.y, share));
  const x = unit3(cross(y, mix3(a.z, b.z, share)));
  return { o: mix3(a.o, b.o, share), x, y, z: cross(x, y) };
}

/** Converts a point from the model's coordinates to the frame's. */
export function local(f: Frame, p: Vec3): Vec3 {
  const a = p[0] - f.o[0];
  const b = p[1] - f.o[1];
  const c = p[2] - f.o[2];
  return [
    a * f.x[0] + b * f.x[1] + c * f.x[2],
    a * f.y[0] + b * f.y[1] + c * f.y[2],
    a * f.z[0] + b * f.z[1] + c * f.z[2],
  ];
}
