import type { Texture } from 'pixi.js';
import type { Ball3D } from '../../../kits/class-per-file-studio/ball-3d/BallWorld.ts';
import { RollingBall } from '../../../kits/class-per-file-studio/ball-3d/RollingBall.ts';
import type { Layer } from '../../../kits/class-per-file-studio/Layer.ts';

/** The ball as the keeper sees it, over its shadow. */
export class CBall extends RollingBall {
  constructor(iXPos: number, iYPos: number, oSprite: Texture, oPhysics: Ball3D, oParentContainer: Layer) {
    super(oSprite, oPhysics, oParentContainer, oParentContainer.tweens, { startScale: 0.93, lean: 0.15 });
    this.setPosition(iXPos, iYPos);
  }
}
