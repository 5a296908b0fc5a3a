import type { MovieClipExt } from './movie-clip-ext.ts';

/** Something in a scene that the framework finds by name and hides or fades. */
export interface SceneObject {
  name: string;
  visible: boolean;
  /** What "fade" changes: the object's own material. */
  material?: { alpha: number } | null;
}

/** The game's own scene below the pictures, as levels with `has3DScene` use it. Names come with "3D:" taken off. */
export interface Scene3D {
  /** Another level with a scene begins; the scene is current again. */
  initLevel(level: number): void;
  /** A level without a scene begins. */
  destroy(): void;
  /** Time of a level that runs. */
  update(milliseconds: number): void;
  /** Every frame, also while the level is paused. */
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
