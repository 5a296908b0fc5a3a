import { minus, type Vec3, vec } from './vectors.ts';

/** How far a point lies from a solid, less than zero inside, and the shortest way out of it or on from it. */
interface Gap {
  distance: number;
  out: Vec3;
}

/**
 * A solid without hollows, asked from the middle of its body. That happens some thirty times a tick: all is reckoned
 * without lists and vectors on the way.
 */
export type Shape = (point: Vec3) => Gap;

const side = (at: number) => (at < 0 ? -1 : 1);
const UP = vec(0, 0, 1);

/** All that lies below the middle of its body. */
export const ground: Shape = ({ z }) => ({ distance: z, out: UP });

/** By its half extents. */
export const box =
  (half: Vec3, at = vec()): Shape =>
  (point) => {
    const [x, y, z] = [point.x - at.x, point.y - at.y, point.z - at.z];
    // How far the point lies beyond each pair of faces.
    const [dx, dy, dz] = [Math.abs(x) - half.x, Math.abs(y) - half.y, Math.abs(z) - half.z];
    const [ox, oy, oz] = [Math.max(0, dx), Math.max(0, dy), Math.max(0, dz)];
    const distance = Math.sqrt(ox * ox + oy * oy + oz * oz);
    if (distance > 0)
      return { distance, out: vec((side(x) * ox) / distance, (side(y) * oy) / distance, (side(z) * oz) / distance) };
    if (dx >= dy && dx >= dz) return { distance: dx, out: vec(side(x)) };
    return dy >= dz ? { distance: dy, out: vec(0, side(y)) } : { distance: dz, out: vec(0, 0, side(z)) };
  };

/** A round post that stands along z. */
export const upright =
  (radius: number, height: number, at = vec()): Shape =>
  (point) => {
    const [x, y, z] = [point.x - at.x, point.y - at.y, point.z - at.z];
    const from = Math.sqrt(x * x + y * y);
    // How far the point lies beyond its round side, and beyond its ends.
    const [around, along] = [from - radius, Math.abs(z) - height / 2];
    const [oa, oz] = [Math.max(0, around), Math.max(0, along)];
    const distance = Math.sqrt(oa * oa + oz * oz);
    const unit = from || 1;
    if (distance > 0) {
      const aside = oa / distance / unit;
      return { distance, out: vec(x * aside, y * aside, (side(z) * oz) / distance) };
    }
    return around >= along
      ? { distance: around, out: vec(x / unit, y / unit) }
      : { distance: along, out: vec(0, 0, side(z)) };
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
