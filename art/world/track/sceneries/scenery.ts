import { linear } from '../../../base/colour.ts';
import { smooth, type Vec3 } from '../../../base/maths.ts';
import { layeredNoise, noise } from '../../../base/noise.ts';
import type { Light } from '../../light.ts';
import type { Scatter } from '../things.ts';

/** A spot of open ground: how far it lies off the road's wall, and how far along the road. */
export interface Terrain {
  x: number;
  y: number;
  off: number;
  along: number;
  /** Distance to the picture's edge. */
  rim: number;
  /** What the spot is to become. */
  colour: Vec3;
  gloss: number;
  glow: number;
}

/** What a track lies in. Colours are bold and few: the game shows the picture three times as wide. */
export interface Scenery {
  name: string;
  /** Shown by the game where the picture ends. */
  beyond: string;
  road: string;
  line: string;
  kerb: readonly [string, string];
  wall: readonly [string, string];
  /** Top of the walls. */
  cap: string;
  /** What lies on the road and takes the cars' grip. */
  slip: 'oil' | 'ice' | 'water';
  light: Light;
  things: readonly Scatter[];
  /** Lamps along the road, this many units apart; kerbs shine. */
  lamps?: number;
  /** Open water: each thing beside the road stands on a small island. */
  islets?: boolean;
  /** Paints a spot and returns its height. */
  land(s: Terrain): number;
}

/** How far a spot lies inside a patch with soft corners, below 0 outside; `share` of the ground is covered. */
export const patch = (s: Terrain, wide: number, seed: number, share: number) =>
  layeredNoise(s.x / wide, s.y / wide, seed, 2) + noise(s.x / 13, s.y / 13, seed) * 0.05 - 1 + share;
export const inPatch = (s: Terrain, wide: number, seed: number, share: number, inner = 0) =>
  smooth(inner, inner + 0.016, patch(s, wide, seed, share));
/** Low hills: their lit and shaded sides give open ground its depth. */
export const swells = (s: Terrain, high: number, wide = 58) =>
  smooth(6, 34, s.off) * smooth(10, 50, s.rim) * high * smooth(0.36, 0.8, noise(s.x / wide, s.y / wide, 12));
export const colours = <K extends string>(of: Record<K, string>) =>
  Object.fromEntries(Object.entries<string>(of).map(([k, v]) => [k, linear(v)])) as Record<K, Vec3>;
