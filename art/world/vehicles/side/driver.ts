import { linear } from '../../../base/colour.ts';
import { smooth, type Vec3 } from '../../../base/maths.ts';
import { inside, lay } from '../../paint.ts';

/** A driver, seen through dark glass. */
export interface Driver {
  /** Centre and radius of the helmet. */
  x: number;
  y: number;
  r: number;
}

/** Distance from the mirror back to the seat, and the largest radius of a helmet. */
const BEHIND_MIRROR = 40;
const LARGEST = 16;

/**
 * Puts a driver under the roof of a body. `outline` is negative inside the body. `sill`: height of the windows' lower
 * edge.
 */
export function seated(
  mirror: readonly [number, number],
  sill: number,
  outline: (x: number, y: number) => number,
): Driver {
  const x = mirror[0] - BEHIND_MIRROR;
  let roof = sill;
  while (outline(x, roof) < 0) roof++;
  const r = Math.min(LARGEST, (roof - sill) * 0.4);
  return { x, y: roof - 6 - r, r };
}

const [HELMET, VISOR, SUIT] = ['#ff8a3c', '#0f1730', '#39508c'].map(linear) as [Vec3, Vec3, Vec3];

export function paintDriver(colour: Vec3, driver: Driver, x: number, y: number): void {
  const u = (x - driver.x) / driver.r;
  const v = (y - driver.y) / driver.r;
  const soft = 0.5 / driver.r;
  const shoulders = Math.hypot((u + 0.3) / 1.45, (v + 2.1) / 1.4) - 1;
  lay(colour, SUIT, inside(shoulders, soft) * 0.85);
  const helmet = Math.hypot(u, v) - 1;
  if (helmet > soft) return;
  // The helmet is lit from above, and has a dark visor at the front.
  lay(colour, HELMET, inside(helmet, soft) * (0.55 + 0.4 * smooth(-0.6, 0.9, v)));
  const visor = Math.hypot((u - 0.85) / 0.95, (v + 0.02) / 0.44) - 1;
  lay(colour, VISOR, inside(visor, soft) * inside(helmet + 0.06, soft) * 0.9);
}
