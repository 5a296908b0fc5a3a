import { linear } from '../../base/colour.ts';
import { lathe } from '../mesh/solids.ts';
import { cycle, dim, glow, lay, line } from '../paint.ts';
import type { Part } from '../renderer/model.ts';

/** An air hockey mallet, 21 cm wide. */
export const mallet = (colour = '#ff2f4e'): Part => ({
  mesh: lathe(
    [
      [0.001, 0],
      [0.1, 0, 0.012],
      [0.104, 0.03, 0.014],
      [0.092, 0.044, 0.01],
      [0.064, 0.036, 0.02],
      [0.045, 0.05, 0.02],
      [0.04, 0.085, 0.02],
      [0.03, 0.104, 0.02],
      [0.001, 0.108],
    ],
    48,
  ),
  material: { colour: linear(colour), rough: 0.1, mirror: 0.06 },
});

/** Its flat puck, 16 cm wide. */
export const airPuck = (colour = '#c9f02c'): Part => ({
  mesh: lathe(
    [
      [0.001, 0.002],
      [0.074, 0.002, 0.006],
      [0.08, 0.01, 0.008],
      [0.074, 0.022, 0.006],
      [0.062, 0.022, 0.004],
      [0.058, 0.018, 0.004],
      [0.001, 0.018],
    ],
    44,
  ),
  material: { colour: linear(colour), rough: 0.15, mirror: 0.05, paint: (s) => glow(s, s.colour, 0.1) },
});

/** An ice hockey puck, 66 cm wide and 21 cm high (scale it to its scene). */
export function icePuck({ colour = '#262833', ring = '#5a6072' } = {}): Part {
  const circle = linear(ring);
  return {
    mesh: lathe(
      [
        [0.001, 0],
        [0.33, 0, 0.02],
        [0.33, 0.21, 0.02],
        [0.001, 0.21],
      ],
      56,
    ),
    material: {
      colour: linear(colour),
      rough: 0.35,
      mirror: 0.05,
      paint(s) {
        const [x, y, z] = s.local;
        if (s.normal[1] > 0.8) lay(s.colour, circle, line(Math.hypot(x, z) - 0.24, 0.014, s.pixel));
        else if (Math.abs(s.normal[1]) < 0.3 && y > 0.03 && y < 0.18) {
          // Knurled: two sets of slanting grooves.
          const a = (Math.atan2(z, x) * 16) / (2 * Math.PI);
          const b = (y * 45) / (2 * Math.PI);
          dim(s.colour, cycle(a + b) > 0 === cycle(a - b) > 0 ? 2 : 0.9);
        }
      },
    },
  };
}
