import type { Texture } from 'pixi.js';
import type { Atlas } from '../gfx/atlas.ts';
import type { GameMode } from '../modes/game-mode.ts';
import type { LevelMain } from './level-main.ts';
import type { LevelPack } from './pack.ts';
import type { Scene3D } from './scene-3d.ts';
import type { LevelSetup } from './setup.ts';

/** A game within a level, which the level's setup can switch on. */
export interface ModeKind {
  /** The key in the setup that switches the mode on. */
  flag: keyof LevelSetup;
  make(setup: LevelSetup): GameMode;
  /** Called at the start of every level, even if the level doesn't have this mode. */
  levelBegins?(setup: LevelSetup, main: LevelMain): void;
}

/** Everything that a game provides if its screens are levels. */
export interface LevelGame {
  pack: LevelPack;
  /** The sheets in which pictures are searched. The first one is the main sheet. */
  atlases: readonly Pick<Atlas, 'images'>[];
  /**
   * Returns the picture behind a level, by its name in the level's record. It may still be loading. Null if there is
   * none.
   */
  background(name: string): Texture | null;
  /** Functions that the action "call" can run, by name. */
  functions?: Record<string, (...values: string[]) => void>;
  modes?: readonly ModeKind[];
  /** Returns the groups of files that must be loaded before the level with this number opens. */
  needs?(level: number): readonly string[];
  /** Builds the scene that all levels with `has3DScene` share. Called when the first of them opens. */
  scene3D?(): Scene3D;
  /** Functions that build the scenes of single levels, by the level's number. They replace `scene3D` there. */
  ownScenes?: Readonly<Record<number, () => Scene3D>>;
}
