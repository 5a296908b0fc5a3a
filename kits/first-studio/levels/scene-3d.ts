import type { MovieClipExt } from './movie-clip-ext.ts';

/** An object in a scene. The kit finds it by name, and can hide or fade it. */
export interface SceneObject {
  name: string;
  visible: boolean;
  /** The object's own material. The action "fade" changes its alpha. */
  material?: { alpha: number } | null;
}

/**
 * The game's own scene below the pictures, for levels with `has3DScene`. Names can arrive with or without the prefix
 * "3D:".
 */
export interface Scene3D {
  /** Called when another level opens that uses this scene, even after `destroy`. */
  initLevel(level: number): void;
  /** Called when a level opens that doesn't use this scene. */
  destroy(): void;
  /** Called on each frame, except while the level is paused. */
  update(milliseconds: number): void;
  /** Called on each frame, even while the level is paused. */
  drawFrame?(milliseconds: number): void;
  onResize?(): void;

  getTargetsMeshes3D(name: string): SceneObject[];
  playAnimation(name: string): void;
  changeFrameClick(group: string): void;
  setChangeFrameCam(group: string): boolean;
  getElFrame(name: string): number;

  getElementsByNamePrefix_(target: string): SceneObject[];
  checkRemoveObject(objects: SceneObject[]): SceneObject | null;
  removeToolEnd(): void;
  showTutor(object: SceneObject, hint: MovieClipExt | null): void;
  removeTutor(object: SceneObject): void;

  getClosestMouseHitMesh(objects: SceneObject[]): SceneObject | null;
  get3DObject2DCoords(object: SceneObject): { x: number; y: number };
  removedByToolsMeshes: SceneObject[];
}
