import type { Object3D, Scene } from 'three';
import type { Node3D } from './nodes.ts';
import type { ViewCamera } from './view-camera.ts';

/** What a scene holds. Names bind its things to what they are for. */
export interface SceneContent {
  scene: Scene;
  /** All named things hang here, in the lane's places. */
  root: Object3D;
  /** Parents before their children. */
  nodes: readonly Node3D[];
  cameras: readonly ViewCamera[];
  /** Called before each picture. */
  show?(milliseconds: number): void;
  /** Each player has a ball. */
  useBall?(player: number): void;
  /** The machine over the pins is at this share of its work; null when it rests. */
  sweep?(share: number | null): void;
  /** A burst of light behind the pins, from 1 to 0. */
  flash?(x: number, strength: number): void;
}
