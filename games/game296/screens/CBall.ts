import type { Container, Texture } from 'pixi.js';
import type { Ball3D } from '../../../kits/class-per-file-studio/ball-3d/BallWorld.ts';
import { RollingBall } from '../../../kits/class-per-file-studio/ball-3d/RollingBall.ts';
import { tweensIn } from '../../../kits/class-per-file-studio/Layer.ts';
import { settings } from '../globals.ts';

/** The ball and its shadow, as the kicker sees them. */
export class CBall extends RollingBall {
  constructor(x: number, y: number, image: Texture, physics: Ball3D, parent: Container) {
    const startScale = settings.FOV * settings.BALL_RADIUS;
    super(image, physics, parent, tweensIn(parent), { startScale, lean: -0.15 });
    this.setPosition(x, y);
  }
}
