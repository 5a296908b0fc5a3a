import { linear } from '../../base/colour.ts';
import { lerp, mix3, smooth, type Vec3 } from '../../base/maths.ts';
import { lay } from '../paint.ts';
import type { Material, Surface } from '../surface.ts';

export const BLACK = linear('#15161d');
export const DARK: Material = { colour: linear('#14151b'), rough: 0.5, mirror: 0.03 };
export const CHROME: Material = { colour: linear('#dfe5ee'), rough: 0.1, mirror: 0.8, metal: 0.8 };
export const TYRE: Material = { colour: linear('#23242c'), rough: 0.8, mirror: 0.03 };
export const ALLOY: Material = { colour: linear('#c9d0dc'), rough: 0.25, mirror: 0.5, metal: 0.55 };
export const GLASS = linear('#0e1626');

const GLASS_TOP = linear('#3f6ea8');
const STREAK = linear('#9fc4ea');

/**
 * Paints a window, so that its reflections needn't be computed: dark below, lighter above, with two slanting streaks.
 * `across` is the place across the streaks.
 */
export function paintGlass(s: Surface, cover: number, across: number, height: number): void {
  const soft = Math.max(0.012, s.pixel * 1.5);
  const wide = smooth(0, soft, across) - smooth(0.13, 0.13 + soft, across);
  const thin = smooth(0.19, 0.19 + soft, across) - smooth(0.23, 0.23 + soft, across);
  const colour: Vec3 = mix3(GLASS, GLASS_TOP, height * 0.55);
  lay(colour, STREAK, Math.max(wide, thin * 0.8) * 0.55);
  lay(s.colour, colour, cover);
  s.mirror = lerp(s.mirror, 0.02, cover);
  s.rimMirror = lerp(s.rimMirror, 0.3, cover);
}
