import { linear } from '../../../base/colour.ts';
import { billiard } from '../../balls/heavy.ts';
import { ballPart } from '../../balls/material.ts';
import { timber } from '../../materials.ts';
import { common, polygon } from '../../mesh/distance.ts';
import { meshOf } from '../../mesh/skin.ts';
import { lay, line } from '../../paint.ts';
import { chain, turnX, turnY, turnZ } from '../../renderer/matrix.ts';
import type { Part } from '../../renderer/model.ts';

/** Numbers of the balls in each row, beginning at the tip. */
const ROWS = [[1], [2, 15], [5, 8, 10], [4, 7, 9, 6], [14, 12, 11, 13, 3]];
const SLOPE = Math.sqrt(3);

/** Fifteen racked balls of radius 1, the tip away from the viewer. `up` turns their numbers upwards, in radians. */
export function rackedBalls(up = 0.8): Part[] {
  return ROWS.flatMap((row, i) =>
    row.map((n, j) => {
      const own = ((n * 7) % 5) / 5 - 0.4;
      const lie = chain(turnY(own * 0.35), turnX(-up + own * 0.3), turnZ(own * 0.5));
      return ballPart(billiard(n), 1, [2 * j - i, 1, SLOPE * (i - 2.6)], lie);
    }),
  );
}

/** The wooden triangle around the balls. */
export function triangle(wood: readonly [string, string] = ['#8a3c1c', '#47180b']): Part {
  const [gap, thick, high] = [1.12, 0.5, 1.15];
  const tip = SLOPE * -2.6;
  const foot = SLOPE * 1.4;
  const inner = polygon([
    [0, tip],
    [4, foot],
    [-4, foot],
  ]);
  const grain = timber({ light: wood[0], dark: wood[1], grain: 0.25, gloss: 0.12 });
  const gold = linear('#ffc048');
  const flat = (x: number, z: number) => Math.abs(inner(x, z) - gap - thick / 2) - thick / 2;
  return {
    mesh: meshOf(
      (x, y, z) => common(flat(x, z), Math.abs(y - high / 2) - high / 2, 0.2),
      [-6.6, -0.1, tip - 3],
      [6.6, high + 0.1, foot + 2],
      0.09,
    ),
    material: {
      colour: [1, 1, 1],
      paint(s) {
        const [x, y, z] = s.local;
        if (z > foot + 0.6) grain(s, x, 0, z);
        else grain(s, z + x * 0.5, 0, x * 0.8);
        if (y > high - 0.1) lay(s.colour, gold, line(inner(x, z) - gap - thick / 2, 0.09, s.pixel));
      },
    },
  };
}
