import { length, minus, plus, times, type Vec3, vec } from './vectors.ts';

/** How far a point lies from a solid, less than zero inside, and the shortest way out of it or on from it. */
interface Gap {
  distance: number;
  out: Vec3;
}

/** A solid without hollows, asked from the middle of its body. */
export type Shape = (point: Vec3) => Gap;

/** How far a point lies beyond a face, and which way the face looks. */
type Face = readonly [beyond: number, out: Vec3];

function gapOf(...faces: readonly Face[]): Gap {
  let way = vec();
  for (const [beyond, out] of faces) if (beyond > 0) way = plus(way, times(out, beyond));
  const distance = length(way);
  if (distance > 0) return { distance, out: times(way, 1 / distance) };
  const [inside, out] = faces.reduce((nearest, face) => (face[0] > nearest[0] ? face : nearest));
  return { distance: inside, out };
}

const side = (at: number) => (at < 0 ? -1 : 1);

/** All that lies below the middle of its body. */
export const ground: Shape = ({ z }) => gapOf([z, vec(0, 0, 1)]);

/** By its half extents. */
export const box =
  (half: Vec3, at = vec()): Shape =>
  (point) => {
    const { x, y, z } = minus(point, at);
    return gapOf(
      [Math.abs(x) - half.x, vec(side(x))],
      [Math.abs(y) - half.y, vec(0, side(y))],
      [Math.abs(z) - half.z, vec(0, 0, side(z))],
    );
  };

/** A round post that stands along z. */
export const upright =
  (radius: number, height: number, at = vec()): Shape =>
  (point) => {
    const { x, y, z } = minus(point, at);
    const from = Math.hypot(x, y) || 1;
    return gapOf([Math.hypot(x, y) - radius, vec(x / from, y / from)], [Math.abs(z) - height / 2, vec(0, 0, side(z))]);
  };

/** A round bar that lies along x. */
export const lying =
  (radius: number, width: number, at = vec()): Shape =>
  (point) => {
    const { x, y, z } = minus(point, at);
    const from = Math.hypot(y, z) || 1;
    return gapOf([Math.hypot(y, z) - radius, vec(0, y / from, z / from)], [Math.abs(x) - width / 2, vec(side(x))]);
  };
