import type { Container, Texture } from 'pixi.js';
import type { Ball3D } from '../../../kits/class-per-file-studio/ball-3d/BallWorld.ts';
import { RollingBall } from '../../../kits/class-per-file-studio/ball-3d/RollingBall.ts';
import { tweensIn } from '../../../kits/class-per-file-studio/Layer.ts';

/** The ball and its shadow, as the keeper sees them. */
export class CBall extends RollingBall {
  constructor(iXPos: number, iYPos: number, oSprite: Texture, oPhysics: Ball3D, oParentContainer: Container) {
    super(oSprite, oPhysics, oParentContainer, tweensIn(oParentContainer), { startScale: 0.93, lean: 0.15 });
    this.setPosition(iXPos, iYPos);
  }
}
