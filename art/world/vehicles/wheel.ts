import { linear } from '../../base/colour.ts';
import { TAU } from '../../base/maths.ts';
import { box, lathe } from '../mesh/solids.ts';
import { chain, move, turnX, turnZ } from '../renderer/matrix.ts';
import type { Part } from '../renderer/model.ts';
import type { Material } from '../surface.ts';
import { ALLOY, DARK, TYRE } from './finish.ts';

interface WheelOptions {
  rim?: Material;
  /** Colour of the brake behind the spokes. */
  brake?: string | false;
  /** Whether there are spokes on both sides, as on motorbikes. */
  bothSides?: boolean;
}

const SPOKES = 5;

/** A wheel with its centre at the origin. The axle lies along z, and the outer side faces +z. */
export function wheel(r: number, width: number, options: WheelOptions = {}): Part[] {
  const { rim = ALLOY, brake = '#e02020', bothSides = false } = options;
  const inner = r * 0.7;
  const half = width / 2;
  const axle = turnX(Math.PI / 2);
  const tyre = lathe(
    [
      [inner, 0.01 - half, 0.01],
      [inner + 0.02, -half, 0.02],
      [r * 0.93, -half, r * 0.08],
      [r, -width * 0.36, r * 0.05],
      [r, width * 0.36, r * 0.05],
      [r * 0.93, half, r * 0.08],
      [inner + 0.02, half, 0.02],
      [inner, half - 0.01, 0.01],
    ],
    40,
    4,
  );
  const bed = lathe(
    [
      [inner - 0.035, half - 0.06],
      [inner - 0.035, half - 0.012, 0.01],
      [inner + 0.012, half + 0.004, 0.01],
      [inner + 0.012, -half - 0.004, 0.01],
      [inner - 0.035, 0.01 - half, 0.01],
      [inner - 0.035, 0.06 - half],
    ],
    40,
    3,
  );
  const disc = lathe(
    [
      [0.001, 0],
      [inner, 0],
    ],
    32,
  );
  const parts: Part[] = [
    { mesh: tyre, material: TYRE, at: axle },
    { mesh: bed, material: { ...rim, twoSided: true }, at: axle },
    { mesh: disc, material: { ...DARK, twoSided: true }, at: axle },
  ];
  const spoke = box(inner * 0.92, r * 0.12, 0.05, 0.015, 2);
  const hub = lathe(
    [
      [0.001, 0.03],
      [r * 0.16, 0.03, 0.02],
      [r * 0.2, 0, 0.01],
    ],
    20,
    3,
  );
  for (const side of bothSides ? [1, -1] : [1]) {
    const z = side * (half - 0.045);
    for (let i = 0; i < SPOKES; i++)
      for (const apart of [-0.13, 0.13])
        parts.push({
          mesh: spoke,
          material: rim,
          at: chain(turnZ((i / SPOKES) * TAU + 0.3 + apart), move(inner * 0.5, 0, z)),
        });
    parts.push({ mesh: hub, material: rim, at: chain(move(0, 0, z), turnX((side * Math.PI) / 2)) });
    if (brake)
      parts.push({
        mesh: box(r * 0.2, r * 0.5, 0.05, 0.02, 2),
        material: { colour: linear(brake), rough: 0.3 },
        at: chain(turnZ(0.5), move(-inner * 0.62, 0, z * 0.45)),
      });
  }
  return parts;
}
