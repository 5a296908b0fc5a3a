import type { Object3D, Scene } from 'three';
import type { Node3D } from './nodes.ts';
import type { ViewCamera } from './view-camera.ts';

/** The content of a 3D scene. The game finds its objects by their names. */
export interface SceneContent {
  scene: Scene;
  /** The parent of all named objects. Their positions are in the coordinates of the lane. */
  root: Object3D;
  /** Parents come before their children. */
  nodes: readonly Node3D[];
  cameras: readonly ViewCamera[];
  /** Called before each frame is drawn. */
  show?(milliseconds: number): void;
  /** Shows the ball of a player. */
  useBall?(player: number): void;
  /** Shows the pin machine when this share of its work is done. The machine rests if `share` is null. */
  sweep?(share: number | null): void;
  /** Shows a flash of light behind the pins. Its strength falls from 1 to 0. */
  flash?(x: number, strength: number): void;
}
