import type { Canvas } from '../../../base/canvas.ts';
import { linear } from '../../../base/colour.ts';
import type { Vec3 } from '../../../base/maths.ts';
import { timber } from '../../materials.ts';
import { lathe } from '../../mesh/solids.ts';
import { inside, lay, line, set } from '../../paint.ts';
import { chain, move, turnZ } from '../../renderer/matrix.ts';
import type { Part } from '../../renderer/model.ts';
import { planView } from '../../renderer/plan.ts';

interface CueLook {
  /** Colours of the butt and of the chalk. */
  butt?: string;
  tip?: string;
}

/** A cue that stands on its butt. It is `length` high, and `thick` wide at the butt. */
function cue(length: number, thick: number, { butt = '#3a1230', tip = '#2f86e8' }: CueLook = {}): Part {
  const r = thick / 2;
  const maple = timber({ light: '#f3cf94', dark: '#d9a863', grain: 0.4, gloss: 0.1 });
  const [dark, colour, chalk, ivory, gold, black] = [butt, '#18a0c8', tip, '#fff8ea', '#ffc23c', '#14121c'].map(
    linear,
  ) as [Vec3, Vec3, Vec3, Vec3, Vec3, Vec3];
  const neck = length * 0.4;
  return {
    mesh: lathe(
      [
        [0, 0],
        [r * 0.9, 0, r * 0.4],
        [r, length * 0.05],
        [r * 0.78, neck],
        [r * 0.46, length - r * 0.2, r * 0.3],
        [0, length],
      ],
      48,
    ),
    material: {
      colour: [1, 1, 1],
      rough: 0.12,
      mirror: 0.05,
      paint(s) {
        const [x, y, z] = s.local;
        maple(s, y, x, z);
        // Four points of dark wood with coloured edges reach into the light wood.
        const around = Math.abs((((Math.atan2(z, x) / Math.PI) * 2 + 8.5) % 1) - 0.5) * 2;
        const point = y - neck * (0.62 + 0.42 * (1 - around));
        lay(s.colour, colour, inside(point - thick * 0.35, s.pixel));
        lay(s.colour, dark, inside(point, s.pixel));
        if (y < neck * 0.5 && y > neck * 0.16) {
          // The grip is wound with thread.
          set(s.colour, Math.floor(y / (thick * 0.13)) % 2 ? black : dark);
          s.rough = 0.7;
        }
        for (const ring of [0.14, 0.16, 0.5, 0.52]) lay(s.colour, gold, line(y - neck * ring, thick * 0.2, s.pixel));
        if (y < length * 0.012) set(s.colour, black);
        const fromTip = length - y;
        if (fromTip < thick * 1.1) set(s.colour, ivory);
        if (fromTip < thick * 0.32) {
          set(s.colour, chalk);
          s.rough = 0.9;
          s.mirror = 0;
        }
      },
    },
  };
}

/** A cue lying from left to right, its tip at the picture's right edge. */
export const cuePicture = (w: number, h: number, look?: CueLook): Canvas =>
  planView(
    [{ ...cue(w / 100 - 0.02, (h - 2) / 100, look), at: chain(move(-w / 200 + 0.01, 0, 0), turnZ(-Math.PI / 2)) }],
    w,
    h,
    {
      unit: 100,
      tilt: 0,
      fine: 4,
    },
  );
