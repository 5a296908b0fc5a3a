import { linear } from '../../../../art/base/colour.ts';
import { smooth, type Vec3 } from '../../../../art/base/maths.ts';
import { layeredNoise, noise } from '../../../../art/base/noise.ts';
import type { BallSkin } from '../../../../art/world/balls/skin.ts';
import { cells } from '../../../../art/world/cells.ts';
import { glow, lay, set } from '../../../../art/world/paint.ts';

// Balls that look like objects in space.

/** A planet with seas, beaches, woods, icy poles and clouds. */
export function planet(): BallSkin {
  const [deep, sea, sand, wood, hill, ice] = ['#0b4fd8', '#1f9df5', '#ffe08a', '#3fc24a', '#1f8a3c', '#ffffff'].map(
    linear,
  ) as Vec3[];
  const land = (x: number, y: number, z: number) => layeredNoise(x * 1.5 + 4, y * 1.5 + 9, z * 1.5 + 2, 5) + 0.035;
  return {
    rough: 0.2,
    mirror: 0.04,
    height: (x, y, z) => 0.05 * smooth(0.5, 0.56, land(x, y, z)),
    paint(s, x, y, z) {
      const height = land(x, y, z);
      set(s.colour, deep!);
      lay(s.colour, sea!, smooth(0.4, 0.51, height));
      lay(s.colour, sand!, smooth(0.515, 0.525, height));
      lay(s.colour, wood!, smooth(0.535, 0.55, height));
      lay(s.colour, hill!, smooth(0.6, 0.68, height));
      lay(s.colour, ice!, smooth(0.8, 0.84, Math.abs(y) + 0.12 * noise(x * 6, y * 6, z * 6)));
      lay(s.colour, ice!, smooth(0.6, 0.7, layeredNoise(x * 1.8 + 20, y * 4.2, z * 1.8, 4)) * 0.8);
    },
  };
}

/** A moon with craters of three sizes. */
export function moon(): BallSkin {
  const [light, sea, floor] = ['#e9ecf5', '#a9b1ca', '#8e97b5'].map(linear) as Vec3[];
  const crater = (x: number, y: number, z: number) => {
    let depth = 0;
    for (const [fine, size] of [
      [1.5, 0.42],
      [3.1, 0.36],
      [6, 0.3],
    ] as const) {
      const d = cells(x * fine + 7, y * fine + 3, z * fine).near / size;
      depth += (smooth(1.25, 1, d) * 0.4 - smooth(1, 0.75, d)) / fine;
    }
    return depth;
  };
  return {
    rough: 0.9,
    mirror: 0.01,
    height: (x, y, z) => 0.11 * crater(x, y, z),
    paint(s, x, y, z) {
      set(s.colour, light!);
      lay(s.colour, sea!, smooth(0.48, 0.6, layeredNoise(x * 1.6, y * 1.6, z * 1.6)) * 0.8);
      lay(s.colour, floor!, smooth(0.05, -0.5, crater(x, y, z)) * 0.8 - 0.25);
    },
  };
}

/** Nebulae and stars behind glass. */
export function galaxy(): BallSkin {
  const [night, violet, pink, blue] = ['#160a52', '#7a1fe0', '#ff4fc0', '#2fd0ff'].map(linear) as Vec3[];
  return {
    rough: 0.03,
    mirror: 0.06,
    paint(s, x, y, z) {
      const bend = layeredNoise(x * 1.4, y * 1.4, z * 1.4) * 3;
      const cloud = layeredNoise(x * 1.5 + bend, y * 2.3 - bend, z * 1.5 + 3, 5);
      set(s.colour, night!);
      lay(s.colour, violet!, smooth(0.42, 0.6, cloud) * 0.9);
      lay(s.colour, pink!, smooth(0.55, 0.7, cloud) * 0.75);
      lay(s.colour, blue!, smooth(0.58, 0.74, layeredNoise(x * 2 + 11, y * 2 + bend, z * 2, 4)) * 0.7);
      glow(s, s.colour, 0.25);
      for (const [fine, size, bright] of [
        [3, 0.1, 1.5],
        [7, 0.13, 0.8],
      ] as const)
        glow(s, [1, 1, 1], smooth(size, size * 0.35, cells(x * fine, y * fine, z * fine).near) * bright);
    },
  };
}

/** Black rock with glowing lava in its cracks. */
export function lava(): BallSkin {
  const [rock, ash] = ['#2a1a28', '#4d3040'].map(linear) as Vec3[];
  const crack = (x: number, y: number, z: number) => {
    const shift = noise(x * 4, y * 4, z * 4) * 0.5;
    const { near, next } = cells(x * 2.1 + shift, y * 2.1 + 5, z * 2.1 - shift);
    return next - near;
  };
  return {
    rough: 0.6,
    mirror: 0.03,
    height: (x, y, z) => 0.07 * smooth(0, 0.22, crack(x, y, z)) + 0.012 * noise(x * 14, y * 14, z * 14),
    paint(s, x, y, z) {
      const gap = crack(x, y, z);
      set(s.colour, rock!);
      lay(s.colour, ash!, noise(x * 8, y * 8, z * 8) * 0.8);
      glow(s, [1.4, 0.1, 0], smooth(0.26, 0.06, gap) * 0.6);
      glow(s, [0.5, 0.62, 0.03], smooth(0.12, 0.03, gap));
    },
  };
}
