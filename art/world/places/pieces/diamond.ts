import { linear } from '../../../base/colour.ts';
import { smooth } from '../../../base/maths.ts';
import { layeredNoise, noise } from '../../../base/noise.ts';
import { dim, inside, lay, line, seenDetail, set } from '../../paint.ts';
import type { Surface } from '../../surface.ts';

// A baseball diamond on level ground, in metres. Home plate is at 0, 0. Second base is in the direction of −z, first
// base to the right.

/** Distance from base to base, and from home plate to the pitcher. */
export const BASES = 27.4;
export const MOUND = 18.4;

const CHALK = linear('#fbfaf4');
const EARTH = linear('#d69a68');
const DEEP = linear('#b5774a');
const LIGHT_GRASS = linear('#74b94c');
const DARK_GRASS = linear('#5aa33f');

interface DiamondLook {
  /** Width of chalk lines, plate and bases, compared with real ones. In small pictures they must be wider. */
  bold?: number;
  /** Radius of the bare earth around home plate, and around the mound. */
  home?: number;
  mound?: number;
  /** Width of a mown stripe. */
  stripe?: number;
  /** Distance from a point on the field to the wall. A track of earth runs along the wall. */
  wall?: (x: number, z: number) => number;
}

const box = (x: number, z: number, halfX: number, halfZ: number) => Math.max(Math.abs(x) - halfX, Math.abs(z) - halfZ);

/** Home plate: a square with its rear corners cut to a point. */
function plateEdge(x: number, z: number, size: number): number {
  const half = size / 2;
  return Math.max(Math.abs(x) - half, -half - z, (Math.abs(x) + z - half) * Math.SQRT1_2 * 1.2);
}

/** Distance from a point to the bare earth of the infield, negative on the earth. */
function earthEdge(x: number, z: number, { home = 3.9, mound = 2.9 }: DiamondLook): number {
  const toFirst = (x - z) * Math.SQRT1_2;
  const toThird = (-x - z) * Math.SQRT1_2;
  const skin = Math.max(Math.hypot(x, z + MOUND) - 29, -1 - toFirst, -1 - toThird);
  const lawn = Math.max(1 - Math.min(toFirst, toThird), Math.max(toFirst, toThird) - BASES + 1);
  const corners = Math.min(
    Math.hypot(toFirst - BASES, toThird) - 4,
    Math.hypot(toFirst, toThird - BASES) - 4,
    Math.hypot(toFirst - BASES, toThird - BASES) - 4,
  );
  const infield = Math.max(skin, -Math.min(lawn, 99));
  return Math.min(infield, Math.max(corners, skin), Math.hypot(x, z) - home, Math.hypot(x, z + MOUND) - mound);
}

/** White lines: foul lines, batter's boxes, the catcher's box. */
function chalk(x: number, z: number, pixel: number, bold: number): number {
  const width = 0.075 * bold;
  const toFirst = (x - z) * Math.SQRT1_2;
  const toThird = (-x - z) * Math.SQRT1_2;
  const foul = Math.max(
    toFirst > 1.6 ? line(toThird, width * 1.25, pixel * 1.4) : 0,
    toThird > 1.6 ? line(toFirst, width * 1.25, pixel * 1.4) : 0,
  );
  const side = Math.abs(x) - 0.98;
  const batters = line(box(side, z - 0.05, 0.56, 0.98), width, pixel * 1.4);
  const catcher = z > 0.9 ? line(Math.max(Math.abs(x) - 0.62, z - 2.3), width, pixel * 1.4) : 0;
  return Math.max(foul, batters, catcher);
}

/** Grass, earth and chalk of a whole park. */
export function diamond(look: DiamondLook = {}): (s: Surface) => void {
  const { bold = 1, stripe = 5, wall } = look;
  return (s) => {
    const [x, , z] = s.place;
    const soft = Math.max(s.pixel, 0.03);
    const mown =
      Math.sin(((x - z) * Math.SQRT1_2 * Math.PI) / stripe) * Math.sin(((x + z) * Math.SQRT1_2 * Math.PI) / stripe);
    set(s.colour, LIGHT_GRASS);
    lay(s.colour, DARK_GRASS, smooth(-0.08, 0.08, mown));
    dim(s.colour, 0.93 + layeredNoise(x * 0.3, z * 0.3, 3, 3) * 0.14);
    dim(s.colour, 1 + (noise(x * 11, z * 5) - 0.5) * 0.2 * seenDetail(s, 12));
    dim(s.colour, 1 + (noise(x * 44, z * 17) - 0.5) * 0.22 * seenDetail(s, 36));
    s.rough = 1;
    s.mirror = 0;

    const ragged = (noise(x * 5, z * 5) - 0.5) * 0.07 * seenDetail(s, 4);
    let earth = earthEdge(x, z, look) + ragged;
    if (wall) earth = Math.min(earth, Math.abs(wall(x, z) - 1.5) - 3);
    const cover = inside(earth, soft);
    if (cover > 0) {
      const [r, g, b] = s.colour;
      set(s.colour, EARTH);
      lay(s.colour, DEEP, smooth(0.35, 0.8, layeredNoise(x * 0.9, z * 0.9, 5, 4)) * 0.34);
      dim(s.colour, 1 + (noise(x * 16, z * 16) - 0.5) * 0.12 * seenDetail(s, 14));
      dim(s.colour, 1 + (noise(x * 60, z * 60) - 0.5) * 0.14 * seenDetail(s, 50));
      // The lawn is higher than the earth and shades its edge.
      dim(s.colour, 1 - 0.24 * smooth(-0.16 - soft, 0, earth));
      s.colour[0] += (r - s.colour[0]) * (1 - cover);
      s.colour[1] += (g - s.colour[1]) * (1 - cover);
      s.colour[2] += (b - s.colour[2]) * (1 - cover);
    }
    const white = chalk(x, z, s.pixel, bold);
    const worn = 0.96 - 0.3 * smooth(0.5, 0.85, layeredNoise(x * 3, z * 3, 8, 3)) * seenDetail(s, 4);
    lay(s.colour, CHALK, white * worn);
    const plate = plateEdge(x, z, 0.5 * (0.5 + bold / 2));
    lay(s.colour, DEEP, inside(plate - 0.035, soft * 0.6) * 0.8);
    const rubber = inside(plate, soft * 0.5);
    lay(s.colour, CHALK, rubber);
    for (let k = 0; k < 3; k++) s.glow[k] = 0.1 * Math.max(white * worn, rubber);
  };
}
