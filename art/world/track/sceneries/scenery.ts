import { linear } from '../../../base/colour.ts';
import { smooth, type Vec3 } from '../../../base/maths.ts';
import { layeredNoise, noise } from '../../../base/noise.ts';
import type { Light } from '../../light.ts';
import type { Scatter } from '../things.ts';

/** A point of open ground. `off` is its distance from the road's wall, `along` its place along the road. */
export interface Terrain {
  x: number;
  y: number;
  off: number;
  along: number;
  /** Distance to the edge of the picture. */
  rim: number;
  /** Look of the point. The function `land` sets these values. */
  colour: Vec3;
  gloss: number;
  glow: number;
}

/**
 * The surroundings of a track. They have few and bold colours, because the game shows the picture three times as wide.
 */
export interface Scenery {
  name: string;
  /** Colour that the game shows beyond the edge of the picture. */
  beyond: string;
  road: string;
  line: string;
  kerb: readonly [string, string];
  wall: readonly [string, string];
  /** Colour of the top of the walls. */
  cap: string;
  /** What the slippery patches on the road consist of. */
  slip: 'oil' | 'ice' | 'water';
  light: Light;
  things: readonly Scatter[];
  /** Distance in units between the lamps along the road. If there are lamps, the kerbs shine, too. */
  lamps?: number;
  /** For tracks in open water: each thing beside the road stands on a small island. */
  islets?: boolean;
  /** Paints a point and returns its height. */
  land(s: Terrain): number;
}

/** How far a point is inside a patch with soft corners, below 0 outside. Patches cover `share` of the ground. */
export const patch = (s: Terrain, wide: number, seed: number, share: number) =>
  layeredNoise(s.x / wide, s.y / wide, seed, 2) + noise(s.x / 13, s.y / 13, seed) * 0.05 - 1 + share;
export const inPatch = (s: Terrain, wide: number, seed: number, share: number, inner = 0) =>
  smooth(inner, inner + 0.016, patch(s, wide, seed, share));
/** Low hills. Their lit and shaded sides give depth to open ground. */
export const swells = (s: Terrain, high: number, wide = 58) =>
  smooth(6, 34, s.off) * smooth(10, 50, s.rim) * high * smooth(0.36, 0.8, noise(s.x / wide, s.y / wide, 12));
export const colours = <K extends string>(of: Record<K, string>) =>
  Object.fromEntries(Object.entries<string>(of).map(([k, v]) => [k, linear(v)])) as Record<K, Vec3>;
