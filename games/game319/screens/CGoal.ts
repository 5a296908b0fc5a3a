/*
 * Draws the goal as one picture in the given container and reports a depth by which it can be
 * sorted among other objects. The physics body comes from the caller and is optional. Moving the
 * picture leaves the body where it is, so the depth follows the body and not the picture.
 */
import type { Container, Sprite, Texture } from 'pixi.js';
import type { Body } from '../../../kits/class-per-file-studio/ball-3d/BallWorld.ts';
import type { DepthObject } from '../../../kits/class-per-file-studio/ball-3d/sort-depth.ts';
import { createBitmap } from '../../../kits/class-per-file-studio/motion/sprites.ts';

/** Posts, bar and net around the whole scene. The position is that of the upper left corner. */
export class CGoal implements DepthObject {
  private readonly picture: Sprite;

  constructor(
    iX: number,
    iY: number,
    oSprite: Texture,
    private readonly oPhysics: Body | null,
    oParentContainer: Container,
  ) {
    this.picture = oParentContainer.addChild(createBitmap(oSprite));
    this.setPosition(iX, iY);
  }

  setPosition(x: number, y: number): void {
    this.picture.position.set(x, y);
  }

  getX(): number {
    return this.picture.x;
  }

  getY(): number {
    return this.picture.y;
  }

  getPhysics(): Body | null {
    return this.oPhysics;
  }

  getObject(): Sprite {
    return this.picture;
  }

  getDepthPos(): number {
    // Without a body, as in the level menu, the depth is 0.
    return this.oPhysics?.position.y ?? 0;
  }

  unload(): void {
    this.picture.destroy();
  }
}
