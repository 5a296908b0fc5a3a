import { linear } from '../../../../art/base/colour.ts';
import type { Vec3 } from '../../../../art/base/maths.ts';
import { box, chain, move, type Part, placed, quad, type Surface, turnX, turnY } from '../../../../art/world/index.ts';

// Houses of a small town. They stand so close together that the road looks like a street.

export interface HouseLook {
  walls: string;
  roof: string;
  door: string;
  floors: number;
}

const WIDE = 2.1;
const DEEP = 2;
const FLOOR = 0.95;
/** Slope of the roof: its rise divided by half its depth. */
const PITCH = 0.62;
const GLASS: Vec3 = linear('#4f86c6');
const FRAME: Vec3 = linear('#fbf7ea');
const PLINTH: Vec3 = linear('#8d93a8');

/** Paints windows and a door on a wall. `across` is the distance from the middle of the wall. */
function openings(s: Surface, across: number, up: number, half: number, door: Vec3 | null): void {
  const lay = (colour: Vec3) => s.colour.splice(0, 3, ...colour);
  if (up < 0.1) lay(PLINTH);
  if (door && Math.abs(across) < 0.25 && up < 0.74) {
    lay(Math.abs(across) < 0.19 && up < 0.68 ? door : FRAME);
    return;
  }
  const floor = Math.floor(up / FLOOR);
  const high = up - floor * FLOOR - 0.55;
  const places = door && floor > 0 ? [-0.6, 0, 0.6] : [-0.62, 0.62];
  for (const place of places) {
    const at = place * half;
    const [x, y] = [Math.abs(across - at), Math.abs(high)];
    if (x > 0.24 || y > 0.27) continue;
    const isPane = x > 0.022 && x < 0.19 && y < 0.22 && Math.abs(high - 0.04) > 0.02;
    lay(isPane ? GLASS : FRAME);
    return;
  }
}

/** A house beside the road, as the rider sees it. `side` is −1 on the left of the road. */
export function house(side: number, { walls, roof, door, floors }: HouseLook): Part[] {
  const high = floors * FLOOR + 0.1;
  const rise = (DEEP / 2) * PITCH;
  const slope = Math.atan(PITCH);
  const plaster = { colour: linear(walls), rough: 0.85, mirror: 0.01, selfLight: 0.05 };
  const tiles = {
    colour: linear(roof),
    rough: 0.8,
    mirror: 0.01,
    paint(s: Surface) {
      // Rows of tiles, each a little darker at its lower edge.
      const row = s.local[2] * 7;
      const dark = row - Math.floor(row) < 0.2 ? 0.78 : 1;
      for (let i = 0; i < 3; i++) s.colour[i]! *= dark;
    },
  };
  const gable = (x: number): Part => {
    const [a, b] = x > 0 ? [DEEP / 2, -DEEP / 2] : [-DEEP / 2, DEEP / 2];
    return { mesh: quad([x, high, a], [x, high, b], [x, high + rise, 0], [x, high + rise, 0]), material: plaster };
  };
  return placed(
    [
      {
        mesh: box(WIDE, high, DEEP, 0.02, 2),
        material: {
          ...plaster,
          paint(s) {
            const [x, y, z] = s.local;
            const up = y + high / 2;
            if (Math.abs(z) > DEEP / 2 - 0.03) openings(s, x, up, WIDE / 2, linear(door));
            else openings(s, z, up, DEEP / 2, null);
          },
        },
        at: move(0, high / 2, 0),
      },
      gable(WIDE / 2 - 0.01),
      gable(0.01 - WIDE / 2),
      ...[-1, 1].map((way) => ({
        mesh: box(WIDE + 0.3, 0.09, Math.hypot(DEEP / 2, rise) + 0.24, 0.02, 2),
        material: tiles,
        at: chain(move(0, high + rise / 2 - 0.03, way * (DEEP / 4 + 0.06)), turnX(way * slope)),
      })),
      {
        mesh: box(0.34, 0.7, 0.34, 0.02, 2),
        material: { ...plaster, colour: linear('#a8583f') },
        at: move(0.55, high + rise + 0.02, -0.25),
      },
    ],
    turnY(side * 0.5),
  );
}
