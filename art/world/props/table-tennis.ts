import { linear } from '../../base/colour.ts';
import { noise } from '../../base/noise.ts';
import { block, common, melt, oval } from '../mesh/distance.ts';
import { quad } from '../mesh/mesh.ts';
import { meshOf } from '../mesh/skin.ts';
import { box } from '../mesh/solids.ts';
import { dim, lay, line, netHole, set } from '../paint.ts';
import { move } from '../renderer/matrix.ts';
import type { Part } from '../renderer/model.ts';
import type { Material } from '../surface.ts';

const WOOD = linear('#e9b878');
const HANDLE = linear('#8a4b22');
const BACK = linear('#22232c');

/** A bat, 17 cm wide, with a black back. The origin is in the middle of the blade, and the handle points down. */
export function paddle(colour = '#e8202a'): Part {
  const form = (x: number, y: number, z: number) => {
    const blade = common(Math.hypot(x, y * 0.94) - 0.082, Math.abs(z) - 0.0085, 0.004);
    const grip = melt(
      block(x, y + 0.128, z, 0.0135, 0.062, 0.012, 0.008),
      oval(x, y + 0.085, z, 0.03, 0.035, 0.0085),
      0.02,
    );
    return melt(blade, grip, 0.01);
  };
  return {
    mesh: meshOf(form, [-0.1, -0.21, -0.03], [0.1, 0.1, 0.03], 0.0052),
    material: {
      colour: linear(colour),
      rough: 0.45,
      mirror: 0.04,
      paint(s) {
        const [x, y, z] = s.local;
        if ((Math.abs(z) < 0.0055 && y > -0.07) || y < -0.055 - x * x * 2) {
          set(s.colour, WOOD);
          if (y < -0.085) {
            if (Math.abs(x) < 0.004) set(s.colour, HANDLE);
            dim(s.colour, 0.82);
          }
          s.rough = 0.4;
        } else if (z < 0) set(s.colour, BACK);
      },
    },
  };
}

export const TABLE = { width: 1.525, length: 2.74, height: 0.76, net: 0.1525 };

/** A table of real size on the floor. The net is parallel to the x axis. */
export function tableTennisTable({ top = '#1f66d6', legs = '#2a3047' } = {}): Part[] {
  const { width, length, height, net } = TABLE;
  const white = linear('#f4f6fb');
  const frame: Material = { colour: linear(legs), rough: 0.4 };
  const surface: Material = {
    colour: linear(top),
    rough: 0.3,
    mirror: 0.045,
    paint(s) {
      if (s.normal[1] <= 0.6) {
        set(s.colour, white);
        dim(s.colour, 0.85);
        return;
      }
      const x = Math.abs(s.local[0]);
      const z = Math.abs(s.local[2]);
      dim(s.colour, 0.96 + noise(s.local[0] * 300, s.local[2] * 300) * 0.06);
      const lines = Math.max(
        line(x - width / 2 + 0.013, 0.026, s.pixel),
        line(z - length / 2 + 0.013, 0.026, s.pixel * 1.6),
        line(x, 0.009, s.pixel),
      );
      lay(s.colour, white, lines);
    },
  };
  const strings: Material = {
    colour: linear('#e9eefb'),
    twoSided: true,
    noShadow: true,
    mirror: 0,
    rough: 1,
    hole: (x, y) => y <= height + 0.135 && netHole(x, y, 0.021, 0.0026),
  };
  const side = width / 2 + 0.15;
  const parts: Part[] = [
    { mesh: box(width, 0.035, length, 0.008, 2), at: move(0, height - 0.0175, 0), material: surface },
    { mesh: box(width - 0.16, 0.08, length - 0.2, 0.01, 1), at: move(0, height - 0.075, 0), material: frame },
    {
      mesh: quad([-side, height, 0], [side, height, 0], [side, height + net, 0], [-side, height + net, 0]),
      material: strings,
    },
    {
      mesh: box(side * 2, 0.019, 0.008, 0.003, 1),
      at: move(0, height + 0.148, 0),
      material: { colour: white, rough: 0.7 },
    },
  ];
  for (const a of [-1, 1]) {
    parts.push({ mesh: box(0.022, 0.21, 0.03, 0.006, 1), at: move(a * side, height + 0.06, 0), material: frame });
    parts.push({ mesh: box(1.2, 0.05, 0.05, 0.01, 1), at: move(0, 0.16, a * 0.95), material: frame });
    for (const b of [-1, 1])
      parts.push({
        mesh: box(0.055, height - 0.08, 0.055, 0.012, 2),
        at: move(a * 0.58, (height - 0.08) / 2, b * 0.95),
        material: frame,
      });
  }
  return parts;
}
