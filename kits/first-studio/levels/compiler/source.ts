import type { HitZone } from '../pack.ts';
import type { LevelSetup } from '../setup.ts';

// A pack as its author writes it.

/** A picture of a sheet, its middle on x and y of the clip. */
export interface PictureSource {
  image: string;
  x?: number;
  y?: number;
  scale?: number | readonly [x: number, y: number];
  /** In degrees. */
  angle?: number;
  alpha?: number;
}

/** What a frame shows, from back to front. */
export type FrameSource = string | PictureSource | readonly (string | PictureSource)[];

export interface ClipSource {
  frames: readonly FrameSource[];
  /** Pictures lie with their upper left corner on their place, as those of texts must: one for each digit, x, / and −. */
  fromCorner?: boolean;
  /** Animations: first and last frame, and whether they repeat or wait on their first frame. */
  labels?: Record<string, readonly [from: number, to: number, way?: 'loop' | 'stop']>;
  /** Names of single frames. */
  marks?: Record<string, number>;
  /** Sounds by name, with the frame at which they begin; "NAME_loop" repeats, "NAME_stop" ends one. */
  sounds?: Record<string, number>;
  /** In the level's units, for each frame. */
  hit?: readonly HitZone[][];
}

export interface ElementSource {
  clip: string;
  x: number;
  y: number;
  name?: string;
  folder?: string;
  layer?: string;
  scale?: number | readonly [x: number, y: number];
  /** In degrees. */
  angle?: number;
  alpha?: number;
}

export interface LevelSource {
  /** By default "level" and its place in the pack. */
  name?: string;
  /** Where the background's upper left corner lies. */
  bg: { i: string; x?: number; y?: number };
  setup?: LevelSetup;
  /** From back to front. Of several with one name, the first one is found by it. */
  elements: readonly ElementSource[];
}

export interface PackSource {
  /** A text is a clip of one picture. */
  clips: Record<string, ClipSource | string>;
  levels: readonly LevelSource[];
}

/** What the game has beside the pack, for the check. */
export interface Surroundings {
  /** Sizes of the pictures in units, by name. */
  pictures: Readonly<Record<string, { w: number; h: number }>>;
  backgrounds: readonly string[];
  /** Sounds that can be played. */
  sounds?: readonly string[];
  /** What the action "call" may run. */
  functions?: readonly string[];
}
