import type { Desk } from '../../../kits/first-studio/levels/desk.ts';
import { hasGraphicsCard } from '../../../platform/graphics-card.ts';
import type { Pictures } from './bowling-hall.ts';
import { Game3D } from './game-3d.ts';
import { type BallLook, hallScene } from './hall-scene.ts';
import { View3D } from './view-3d.ts';
import { ViewCamera } from './view-camera.ts';

/** Builds the hall on a canvas. Devices whose processor draws get a plainer one. */
export function openScene(
  desk: Desk,
  canvas: HTMLCanvasElement,
  { looks, balls }: { looks: Pictures; balls: readonly BallLook[] },
): Game3D {
  const isPlain = !hasGraphicsCard();
  const content = hallScene(looks, balls, isPlain);
  return new Game3D(desk, new View3D(canvas, content.scene, new ViewCamera('view'), isPlain), content);
}
