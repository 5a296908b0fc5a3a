import { Sprite, Texture } from 'pixi.js';
import type { Atlas } from '../../../kits/first-studio/gfx/atlas.ts';
import type { Desk } from '../../../kits/first-studio/levels/desk.ts';
import { hasGraphicsCard } from '../../../platform/graphics-card.ts';
import type { Pictures } from './bowling-hall.ts';
import type { SceneContent } from './content.ts';
import { Game3D } from './game-3d.ts';
import { type BallLook, hallScene } from './hall-scene.ts';
import { Eye, View3D } from './view-3d.ts';
import { ViewCamera } from './view-camera.ts';

interface Loaded {
  atlas: Atlas;
  looks: Pictures;
  balls: readonly BallLook[];
}

/** Builds the hall on a canvas. On devices without a graphics card, the hall is plainer. */
export const openScene = (desk: Desk, canvas: HTMLCanvasElement, { atlas, looks, balls }: Loaded): Game3D =>
  showScene(desk, canvas, (isPlain) => hallScene(looks, balls, isPlain), atlas.images.no3D);

/** Shows a scene. If the device can't draw it, a notice appears, and the rest of the game still works. */
export function showScene(
  desk: Desk,
  canvas: HTMLCanvasElement,
  build: (isPlain: boolean) => SceneContent,
  noScene = Texture.EMPTY,
): Game3D {
  const isPlain = !hasGraphicsCard();
  const content = build(isPlain);
  const camera = new ViewCamera('view');
  try {
    return new Game3D(desk, new View3D(canvas, content.scene, camera, isPlain), content);
  } catch (fault) {
    console.warn('no 3D pictures', fault);
    const notice = desk.main.addChild(new Sprite(noScene));
    notice.anchor.set(0.5);
    notice.scale.set(0.8);
    notice.position.set(desk.main.sWidth / 2, desk.main.sHeight / 2);
    return new Game3D(desk, new Eye(camera), content);
  }
}
