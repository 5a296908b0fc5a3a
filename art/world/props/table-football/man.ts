import { linear } from '../../../base/colour.ts';
import { smooth, type Vec3 } from '../../../base/maths.ts';
import { block, limb, melt, oval } from '../../mesh/distance.ts';
import { meshOf } from '../../mesh/skin.ts';
import { inside, lay, line, set } from '../../paint.ts';
import { chain, turnY, turnZ } from '../../renderer/matrix.ts';
import type { Part } from '../../renderer/model.ts';
import type { Surface } from '../../surface.ts';

const WHITE: Vec3 = [1, 1, 1];
const MOUTH = linear('#8a2c2a');

/** Two eyes with highlights, brows and a smile. `side` is the distance from the middle of the face. */
function drawFace(s: Surface, side: number, z: number, y: number, ink: Vec3): void {
  lay(s.colour, WHITE, inside(Math.hypot(side - 0.046, (y - 0.374) * 0.85) - 0.027, 0.003));
  lay(s.colour, ink, inside(Math.hypot(side - 0.044, (y - 0.372) * 0.9) - 0.019, 0.003));
  lay(s.colour, WHITE, inside(Math.hypot(Math.abs(z + 0.007) - 0.046, y - 0.381) - 0.006, 0.002));
  const brow = Math.hypot(Math.max(0, Math.abs(side - 0.048) - 0.02), y - 0.412 - 0.25 * (0.048 - side));
  lay(s.colour, ink, inside(brow - 0.006, 0.003));
  const smile = Math.max(Math.abs(Math.hypot(z, y - 0.325) - 0.037) - 0.006, y - 0.31);
  lay(s.colour, MOUTH, inside(smile, 0.003));
}

export interface ManLook {
  shirt: string;
  /** Second colour: shorts and the stripe over the shoulders. */
  trim?: string;
  hair?: string;
  skin?: string;
  boots?: string;
}

/** A moulded player with the rod through his chest. x leads forwards, and z along the rod. */
const form = (x: number, y: number, z: number): number => {
  const side = Math.abs(z);
  const chest = oval(x, y - 0.1, z, 0.13, 0.2, 0.19);
  const shoulders = limb(x, y, side, [0, 0.18, 0], [0, 0.16, 0.175], 0.1, 0.085);
  const arm = limb(x, y, side, [0, 0.14, 0.2], [0.05, -0.12, 0.205], 0.062, 0.05);
  const shorts = block(x, y + 0.12, z, 0.1, 0.09, 0.13, 0.06);
  const legs = block(x, y + 0.28, z, 0.075, 0.13, 0.1, 0.05);
  const boots = block(x - 0.045, y + 0.41, z, 0.135, 0.055, 0.125, 0.045);
  const body = melt(melt(chest, shoulders, 0.06), melt(shorts, melt(legs, boots, 0.05), 0.05), 0.05);
  const head = melt(Math.hypot(x, y - 0.35, z) - 0.122, Math.hypot(x - 0.12, y - 0.34, z) - 0.028, 0.03);
  return Math.min(melt(body, arm, 0.025), head);
};
const mesh = () => meshOf(form, [-0.2, -0.5, -0.28], [0.24, 0.52, 0.28], 0.014);
let shared: ReturnType<typeof mesh> | undefined;

/** A table football player. `kick`: degrees that his feet swing forwards. `facing`: 1 for right, −1 for left. */
export function footballMan(look: ManLook, kick = 0, facing: 1 | -1 = 1): Part {
  const { shirt, trim = '#ffffff', hair = '#4a2614', skin = '#f5b78c', boots = '#1d2236' } = look;
  const [a, b, c, d, e] = [shirt, trim, hair, skin, boots].map(linear) as [Vec3, Vec3, Vec3, Vec3, Vec3];
  shared ??= mesh();
  return {
    mesh: shared,
    at: chain(turnY(facing > 0 ? 0 : Math.PI), turnZ((kick * Math.PI) / 180)),
    material: {
      colour: [1, 1, 1],
      rough: 0.16,
      mirror: 0.05,
      selfLight: 0.1,
      paint(s) {
        const [x, y, z] = s.local;
        if (Math.hypot(x, y - 0.35, z) < 0.14 || (x > 0.1 && y > 0.3)) {
          set(s.colour, d);
          // The hair doesn't cover the face.
          lay(s.colour, c, inside(x - 0.045 - 4 * Math.max(0, y - 0.405 - 0.1 * z) + 0.35 * z * z, 0.006));
          if (x > 0) drawFace(s, Math.abs(z), z, y, e);
          return;
        }
        set(s.colour, a);
        lay(s.colour, b, line(Math.abs(z) - 0.105, 0.045, s.pixel));
        if (Math.abs(z) > 0.14 && y < 0.04) set(s.colour, d);
        if (y < -0.04 && Math.abs(z) < 0.145) set(s.colour, b);
        lay(s.colour, d, smooth(-0.2, -0.21, y));
        lay(s.colour, a, smooth(-0.28, -0.29, y));
        lay(s.colour, e, smooth(-0.355, -0.365, y));
      },
    },
  };
}
