import type { HitZone } from '../pack.ts';
import type { LevelSetup } from '../setup.ts';

// The source form of a pack, as its author writes it.

/** A picture of a sheet. Its middle lies at x and y of the clip. */
export interface PictureSource {
  image: string;
  x?: number;
  y?: number;
  scale?: number | readonly [x: number, y: number];
  /** In degrees. */
  angle?: number;
  alpha?: number;
}

/** The pictures of a frame, from back to front. */
export type FrameSource = string | PictureSource | readonly (string | PictureSource)[];

export interface ClipSource {
  frames: readonly FrameSource[];
  /**
   * Whether pictures lie with their upper left corner at x and y, not with their middle. Clips for texts need this.
   * Their frames are the ten digits, then x, / and −.
   */
  fromCorner?: boolean;
  /** Animations by name: first and last frame. "loop" repeats the animation, and "stop" keeps it on its first frame. */
  labels?: Record<string, readonly [from: number, to: number, way?: 'loop' | 'stop']>;
  /** Names of single frames. */
  marks?: Record<string, number>;
  /** The frame at which each sound starts. The name "NAME_loop" repeats the sound NAME, and "NAME_stop" ends it. */
  sounds?: Record<string, number>;
  /** Hit zones of each frame, in the level's units. */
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
  /** By default "level" and the index in the pack. */
  name?: string;
  /** Name of the background picture, and the place of its upper left corner. */
  bg: { i: string; x?: number; y?: number };
  setup?: LevelSetup;
  /** From back to front. If several elements have the same name, a search by name finds the first one. */
  elements: readonly ElementSource[];
}

export interface PackSource {
  /** Clips by name. A string stands for a clip that shows only this picture. */
  clips: Record<string, ClipSource | string>;
  levels: readonly LevelSource[];
}

/** Files and functions of the game that a pack can refer to. The checks need them. */
export interface Surroundings {
  /** Sizes of the pictures by name, in game units. */
  pictures: Readonly<Record<string, { w: number; h: number }>>;
  backgrounds: readonly string[];
  /** Sounds that can be played. */
  sounds?: readonly string[];
  /** Functions that the action "call" can run. */
  functions?: readonly string[];
}
