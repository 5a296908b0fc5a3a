import type { Vec3 } from '../base/maths.ts';

/** One point of a thing while it is painted and lit. Colours are linear, lengths are metres. */
export interface Surface {
  /** Position of the point in the world (`place`), and in the thing's own coordinates (`local`). */
  place: Vec3;
  local: Vec3;
  normal: Vec3;
  /** Direction to the eye. */
  view: Vec3;
  u: number;
  v: number;
  /** Size of the area that one sample covers. `paint` functions fade out details that are smaller. */
  pixel: number;
  colour: Vec3;
  /** Light that the surface itself emits. */
  glow: Vec3;
  /**
   * Share of light that the surface reflects when seen from the front (0 none, 0.04 plastic, 0.6 metal), and how much
   * stronger the reflection gets towards the edges of the thing.
   */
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
  /** How far light reaches around the form into the shade, as it does on thin and fluffy things. */
  wrap?: number;
  /** Share of its own colour that the part always shows, so that its shaded side stays colourful. */
  selfLight?: number;
  /** Seen from behind as well. */
  twoSided?: boolean;
  /** True where the part has a hole (nets, leaves). */
  hole?: (x: number, y: number, z: number, u: number, v: number) => boolean;
  noShadow?: boolean;
  noRim?: boolean;
  /** Part of the background. It can be blurred, and it casts no shadow in models that are built with `small`. */
  far?: boolean;
  /** A floor that reflects the scene. The floor itself is left out of the reflection. */
  floor?: boolean;
  /** Shows nothing but the shadow that falls on the part, with this strength. `fade` lets the shadow fade out. */
  shadowOnly?: number;
  fade?: (s: Surface) => number;
}
