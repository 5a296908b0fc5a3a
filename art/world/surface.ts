import type { Vec3 } from '../base/maths.ts';

/** One point of a thing while it is being painted and lit. Colours are linear; lengths are metres. */
export interface Surface {
  /** Where it lies in the world, and on the thing itself before that was placed. */
  place: Vec3;
  local: Vec3;
  normal: Vec3;
  /** Direction to the eye. */
  view: Vec3;
  u: number;
  v: number;
  /** Size of what one sample covers: paints fade detail out that is finer. */
  pixel: number;
  colour: Vec3;
  /** Light of its own. */
  glow: Vec3;
  /** Share of light mirrored head-on (0 none, 0.04 plastic, 0.6 metal) and how much it grows towards the rim. */
  mirror: number;
  rimMirror: number;
  /** 0 polished, 1 dull. */
  rough: number;
  metal: number;
  opaque: number;
}

export const newSurface = (): Surface => ({
  place: [0, 0, 0],
  local: [0, 0, 0],
  normal: [0, 1, 0],
  view: [0, 0, 1],
  u: 0,
  v: 0,
  pixel: 0,
  colour: [1, 1, 1],
  glow: [0, 0, 0],
  mirror: 0.04,
  rimMirror: 1,
  rough: 0.4,
  metal: 0,
  opaque: 1,
});

/** What a part of a model is made of. */
export interface Material {
  colour: Vec3;
  rough?: number;
  mirror?: number;
  rimMirror?: number;
  metal?: number;
  opaque?: number;
  /** Changes the surface at one point: pattern, bumps, lamps. */
  paint?: (s: Surface) => void;
  /** Lets light creep round the form, as thin and fluffy things do. */
  wrap?: number;
  /** Share of its own colour that it always shows: the shade of heroes stays colourful. */
  selfLight?: number;
  /** Seen from behind as well. */
  twoSided?: boolean;
  /** True where the part has a hole (nets, leaves). */
  hole?: (x: number, y: number, z: number, u: number, v: number) => boolean;
  noShadow?: boolean;
  noRim?: boolean;
  /** Background: it is blurred, and small scenes keep their shadows sharp by leaving it out. */
  far?: boolean;
  /** A floor that mirrors the scene doesn't show up in its own mirror. */
  floor?: boolean;
  /** Shows only the shadow that falls on it, this strong; `fade` lets it run out. */
  shadowOnly?: number;
  fade?: (s: Surface) => number;
}
