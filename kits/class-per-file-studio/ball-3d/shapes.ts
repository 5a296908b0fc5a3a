import { length, minus, times, type Vec3, vec } from './vectors.ts';

/** Distance of a point from a solid (below zero inside), and the direction out of the solid at its nearest surface. */
interface Gap {
  distance: number;
  out: Vec3;
}

/** A convex solid. `point` is relative to the centre of its body. Called often, so it creates no arrays. */
export type Shape = (point: Vec3) => Gap;

const side = (at: number) => (at < 0 ? -1 : 1);
const UP = vec(0, 0, 1);

/** Everything below the centre of its body. */
export const ground: Shape = ({ z }) => ({ distance: z, out: UP });

/** `half` is half of the box's size along each axis. */
export const box =
  (half: Vec3, at = vec()): Shape =>
  (point) => {
    const x = point.x - at.x;
    const y = point.y - at.y;
    const z = point.z - at.z;
    // How far the point lies beyond each pair of faces.
    const dx = Math.abs(x) - half.x;
    const dy = Math.abs(y) - half.y;
    const dz = Math.abs(z) - half.z;
    if (dx <= 0 && dy <= 0 && dz <= 0) {
      if (dx >= dy && dx >= dz) return { distance: dx, out: vec(side(x)) };
      return dy >= dz ? { distance: dy, out: vec(0, side(y)) } : { distance: dz, out: vec(0, 0, side(z)) };
    }
    const way = vec(dx > 0 ? side(x) * dx : 0, dy > 0 ? side(y) * dy : 0, dz > 0 ? side(z) * dz : 0);
    const distance = length(way);
    return { distance, out: times(way, 1 / distance) };
  };

/** A round post that stands along z. */
export const upright =
  (radius: number, height: number, at = vec()): Shape =>
  (point) => {
    const x = point.x - at.x;
    const y = point.y - at.y;
    const z = point.z - at.z;
    const from = Math.sqrt(x * x + y * y);
    const unit = from || 1;
    // How far the point lies beyond the round side, and beyond the ends.
    const around = from - radius;
    const along = Math.abs(z) - height / 2;
    if (around <= 0 && along <= 0)
      return around >= along
        ? { distance: around, out: vec(x / unit, y / unit) }
        : { distance: along, out: vec(0, 0, side(z)) };
    const aside = Math.max(0, around) / unit;
    const way = vec(x * aside, y * aside, along > 0 ? side(z) * along : 0);
    const distance = length(way);
    return { distance, out: times(way, 1 / distance) };
  };

/** A round bar that lies along x. */
export const lying = (radius: number, width: number, at = vec()): Shape => {
  const post = upright(radius, width);
  return (point) => {
    const { x, y, z } = minus(point, at);
    const { distance, out } = post(vec(y, z, x));
    return { distance, out: vec(out.z, out.x, out.y) };
  };
};
