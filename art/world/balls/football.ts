import { linear } from '../../base/colour.ts';
import { smooth, unit3, type Vec3 } from '../../base/maths.ts';
import { lay, set } from '../paint.ts';
import type { BallSkin } from './skin.ts';

// The ball has 12 pentagons and 20 hexagons. Each has a plane above the sphere. A point belongs to the panel whose
// plane is highest there.
const PHI = (1 + Math.sqrt(5)) / 2;
const pentagons: Vec3[] = [];
const hexagons: Vec3[] = [];
for (const a of [-1, 1])
  for (const b of [-1, 1]) {
    pentagons.push([0, a, b * PHI], [a, b * PHI, 0], [b * PHI, 0, a]);
    hexagons.push([0, a / PHI, b * PHI], [a / PHI, b * PHI, 0], [b * PHI, 0, a / PHI]);
    for (const c of [-1, 1]) hexagons.push([a, b, c]);
  }
const PENTAGON_REACH = 1 / 0.9393;
const HEXAGON_REACH = 1 / 0.9149;
const planes = new Float64Array([
  ...pentagons.flatMap((p) => unit3(p).map((v) => v * PENTAGON_REACH)),
  ...hexagons.flatMap((p) => unit3(p).map((v) => v * HEXAGON_REACH)),
]);

const panel = { seam: 0, index: 0 };
/** Finds the panel at a point (0 to 11 are pentagons, 12 to 31 hexagons) and the distance to its seam. */
function panelAt(x: number, y: number, z: number) {
  let top = -1;
  let next = -1;
  for (let i = 0; i < 96; i += 3) {
    const v = x * planes[i]! + y * planes[i + 1]! + z * planes[i + 2]!;
    if (v > top) {
      next = top;
      top = v;
      panel.index = i / 3;
    } else if (v > next) next = v;
  }
  panel.seam = (top - next) * 1.35;
  return panel;
}

interface FootballColours {
  /** Colour of the hexagons, or several colours that take turns. */
  white?: string | string[];
  /** Colour of the pentagons, or several colours. */
  black?: string | string[];
  seam?: string;
  /** Roughness. Polished balls of metal or glass have 0.03 to 0.3. */
  rough?: number;
  metal?: number;
}

export function football({
  white = '#f3f4f6',
  black = '#1d2236',
  seam = '#4d5468',
  rough = 0.3,
  metal = 0,
}: FootballColours = {}): BallSkin {
  const light = [white].flat().map(linear);
  const dark = [black].flat().map(linear);
  const thread = linear(seam);
  return {
    rough,
    mirror: metal ? 0.5 : 0.045,
    height: (x, y, z) => -0.055 * (1 - smooth(0, 0.1, panelAt(x, y, z).seam)),
    paint(s, x, y, z) {
      const p = panelAt(x, y, z);
      set(s.colour, p.index < 12 ? dark[p.index % dark.length]! : light[p.index % light.length]!);
      if (p.index < 12) s.rough = rough * 0.73;
      s.metal = metal;
      lay(s.colour, thread, (1 - smooth(0.008, 0.022, p.seam)) * 0.9);
    },
  };
}
