import type { Texture } from 'pixi.js';
import type { Atlas } from '../gfx/atlas.ts';
import type { GameMode } from '../modes/game-mode.ts';
import type { LevelMain } from './level-main.ts';
import type { LevelPack } from './pack.ts';
import type { Scene3D } from './scene-3d.ts';
import type { LevelSetup } from './setup.ts';

/** A kind of game that a level's setup can switch on. */
export interface ModeKind {
  /** The key of the setup that does. */
  flag: keyof LevelSetup;
  make(setup: LevelSetup): GameMode;
  /** Told of every level, also of those without it. */
  levelBegins?(setup: LevelSetup, main: LevelMain): void;
}

/** What a game of levels gives. */
export interface LevelGame {
  pack: LevelPack;
  /** Where pictures are looked for; the first one is the main one. */
  atlases: readonly Pick<Atlas, 'images'>[];
  /** The picture behind a level, by the name that its record holds; one may come late. Null: what lies below is seen. */
  background(name: string): Texture | null;
  /** What the action "call" may run, by name. */
  functions?: Record<string, (...values: string[]) => void>;
  modes?: readonly ModeKind[];
  /** Which groups of later files a level shows, by its number. */
  needs?(level: number): readonly string[];
  /** Builds the scene that lies below levels with `has3DScene`, at the first of them. */
  scene3D?(): Scene3D;
  /** The same for levels that have one of their own, by their numbers. */
  ownScenes?: Readonly<Record<number, () => Scene3D>>;
}
