import { line } from '../paint.ts';

const WIDTH = 0.14;

/** Opacity of the white lines in front of a football goal, from 0 to 1. The middle of the goal line is at 0, 0. */
export function pitchLines(x: number, z: number, pixel: number): number {
  const a = Math.abs(x);
  const box = (half: number, deep: number) => {
    const side = z > -WIDTH / 2 && z < deep + WIDTH / 2 ? line(a - half, WIDTH, pixel) : 0;
    return a < half + WIDTH / 2 ? Math.max(side, line(z - deep, WIDTH, pixel * 2.2)) : side;
  };
  const fromSpot = Math.hypot(x, z - 11);
  if (fromSpot < 0.13) return 1;
  return Math.max(
    a < 34 ? line(z, WIDTH, pixel * 2.2) : 0,
    box(9.16, 5.5),
    box(20.16, 16.5),
    z > 16.5 ? line(fromSpot - 9.15, WIDTH, pixel * 1.8) : 0,
    z > 0 ? line(a - 34, WIDTH, pixel) : 0,
  );
}
