import { linear } from '../../../../art/base/colour.ts';
import { clamp, lerp, smooth } from '../../../../art/base/maths.ts';
import { layeredNoise } from '../../../../art/base/noise.ts';
import { type BallSkin, basketball } from '../../../../art/world/index.ts';

const coal = basketball({ skin: '#8a0a04', shade: '#3c0503', seam: '#ffe04a' });
const HEAT = ['#8c1000', '#f03a00', '#ff8a00', '#ffdc3a'].map(linear);

/** A burning basketball, with glowing seams and veins of embers in its skin. */
export const fireball: BallSkin = {
  ...coal,
  mirror: 0.02,
  paint(s, x, y, z) {
    coal.paint(s, x, y, z);
    const seam = smooth(0.3, 0.6, s.colour[1]!); // 1 on a seam: only seams are yellow
    // A vein runs where the noise is close to its middle value. It is hottest in its core.
    const vein = 1 - Math.abs(layeredNoise(x * 1.35 + 9, y * 1.35, z * 1.35, 3) - 0.5) * 8;
    const heat = clamp(Math.max(0.42 * smooth(-0.6, 0.6, vein) + 0.58 * smooth(0.45, 1, vein), seam)) * 2.999;
    const step = Math.floor(heat);
    for (let i = 0; i < 3; i++) {
      const colour = lerp(HEAT[step]![i]!, HEAT[step + 1]![i]!, heat - step);
      s.colour[i] = colour * 0.42;
      s.glow[i] = colour * 0.5;
    }
  },
};
