import { rgb } from '../../base/colour.ts';
import { clamp, scale3, type Vec3 } from '../../base/maths.ts';
import type { Who } from '../who.ts';
import { Material, type MaterialId, SKINS } from './materials.ts';

/** How a material looks: its colour at each point, its shine, and its tint in the shade. */
export interface Dye {
  colour: (u: number, v: number, w: number) => Vec3;
  gloss: number;
  shade: Vec3;
  /** Whether yellow turns orange in the shade instead of brown. Skin and eyes keep their own tint. */
  warms: boolean;
}

/** Colour of the white highlights in an eye. They are bright in any light. */
export const GLINT: Vec3 = [1, 1, 1];

const CLOTH: Vec3 = [0.68, 0.6, 0.8];

/** All materials in the colours of a person and a kit. */
export function dyes(who: Who): Record<MaterialId, Dye> {
  const flat = (colour: string | Vec3, gloss = 0.1, shade = CLOTH): Dye => {
    const c = typeof colour === 'string' ? rgb(colour) : colour;
    return { colour: () => c, gloss, shade, warms: true };
  };
  /** A material with two colours: the second one is for all points where `is` returns true. */
  const marked = (pair: readonly [string, string], is: (u: number, v: number, w: number) => boolean, gloss = 0.1) => {
    const [first, second] = pair.map(rgb) as [Vec3, Vec3];
    return { ...flat(first, gloss), colour: (u: number, v: number, w: number) => (is(u, v, w) ? second : first) };
  };
  const [main = '#e8323c', second = '#ffffff', accent = second] = who.shirt ?? [];
  const shirt = [rgb(main), rgb(second), rgb(accent)];
  const { shirt: pattern, sleeve } = who.pattern ?? {};
  const skin = rgb(who.skin ?? SKINS[1]);
  const hair = rgb(who.hair ?? '#4a2b1a');
  const shorts = who.shorts ?? ['#ffffff', main];
  const boots = who.boots ?? ['#20242c', '#ffe14a'];
  const gloves = who.gloves ?? ['#ffd92e', '#20242c'];
  const brow: Vec3 = who.browColour ? rgb(who.browColour) : [hair[0] * 0.72, hair[1] * 0.66, hair[2] * 0.7];
  const onMark = (_u: number, _v: number, w: number) => w > 0.5;

  return {
    [Material.skin]: { ...flat(skin, 0.14, [0.86, 0.59, 0.57]), warms: false },
    [Material.shirt]: { ...flat(main), colour: (u, v) => shirt[pattern?.(u, v) ?? 0]! },
    [Material.sleeve]: {
      ...flat(main),
      colour: (u, v, w) => shirt[v > 0.86 ? (who.cuffs ?? 1) : (sleeve?.(u, v, w) ?? 0)]!,
    },
    [Material.trim]: flat(who.collar ?? second),
    [Material.shorts]: marked(shorts, (_u, _v, w) => Math.abs(w) < 0.16),
    [Material.sock]: marked(
      who.socks ?? ['#e8323c', '#ffffff'],
      (_, v) => v < 0.16 || (v > 0.24 && v < 0.3 && who.sockHoop !== false),
    ),
    [Material.boot]: marked(boots, onMark, 0.5),
    [Material.sole]: flat(boots[1], 0.2),
    [Material.hair]: { ...flat(hair, 0.3, [0.62, 0.52, 0.66]), colour: (x, y, z) => scale3(hair, strand(x, y, z)) },
    [Material.brow]: flat(brow, 0.1, [0.7, 0.6, 0.7]),
    [Material.glove]: marked(gloves, onMark, 0.2),
    [Material.cuff]: marked([gloves[1], gloves[0]], onMark),
    [Material.palm]: flat(who.palm ?? '#f4f4ef'),
    [Material.band]: flat(who.band ?? '#ffd92e'),
    [Material.nail]: flat(
      [Math.min(1, skin[0] * 1.05), skin[1] * 0.95 + 0.05, skin[2] * 0.95 + 0.1],
      0.4,
      [0.86, 0.62, 0.62],
    ),
    [Material.tear]: flat([0.62, 0.88, 1], 1, [0.8, 0.8, 1]),
    [Material.lash]: flat([0.13, 0.08, 0.09]),
    [Material.accessory]: flat(who.accessory ?? '#2b2f3a', 0.35),
    [Material.eye]: { colour: eye(rgb(who.iris ?? '#4a2c18')), gloss: 0, shade: [0.8, 0.82, 0.92], warms: false },
    [Material.wood]: flat(who.wood ?? '#d18542', 0.4),
    [Material.leather]: marked([who.leather ?? '#b5602a', '#6e3416'], onMark, 0.25),
    [Material.metal]: flat([0.75, 0.78, 0.84], 0.8),
    [Material.lamp]: flat([1, 0.95, 0.55], 1, [1, 0.92, 0.7]),
    [Material.string]: flat([0.96, 0.94, 0.86]),
    [Material.feather]: flat(who.feather ?? '#ff4b3a'),
    [Material.ball]: marked(who.ball ?? ['#ffffff', '#292e3d'], onMark, 0.35),
  };
}

/** Brightness of hair at a point: fine lighter and darker strands that run around the head. */
function strand(x: number, y: number, z: number): number {
  const round = Math.atan2(x, z + 3) * 7 + y * 0.22;
  return 1 + 0.07 * Math.sin(round * 2.1) + 0.05 * Math.sin(round * 5.3 + 1);
}

/**
 * An eye: pupil, iris with a dark rim and a lighter lower half, white, and two highlights.
 * A `size` above 1 makes pupil and iris smaller, so that more white is visible.
 */
function eye(iris: Vec3): Dye['colour'] {
  const pupil: Vec3 = [0.06, 0.04, 0.07];
  const white: Vec3 = [1, 1, 1];
  const rim = scale3(iris, 0.5);
  return (u, v, size) => {
    if (Math.hypot(u + 0.22, v - 0.27) < 0.19 || Math.hypot(u - 0.26, v + 0.28) < 0.085) return GLINT;
    const r = Math.hypot(u, v) * size;
    if (r < 0.33) return pupil;
    if (r >= 0.62) return white;
    if (r > 0.54) return rim;
    const light = 1 + 0.9 * Math.max(0, -v - 0.1);
    return [clamp(iris[0] * light), clamp(iris[1] * light), clamp(iris[2] * light)];
  };
}
