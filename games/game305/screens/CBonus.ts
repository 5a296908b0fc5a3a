import type { Container, Sprite } from 'pixi.js';
import { getSprite } from '../../../kits/class-per-file-studio/globals.ts';
import { createCentred } from '../../../kits/class-per-file-studio/motion/sprites.ts';
import { TickMotion } from '../../../kits/class-per-file-studio/motion/TickMotion.ts';
import { quad } from '../../../platform/ease.ts';
import type { Tweens } from '../../../platform/tweens.ts';
import { Star } from '../rules/Star.ts';

/** The visible star. It moves up and down, and flies away when the ball collects it. */
export class CBonus extends Star {
  private readonly picture: Sprite;
  private readonly motion: TickMotion;

  constructor(
    x: number,
    y: number,
    parent: Container,
    index: number,
    private readonly tweens: Tweens,
  ) {
    const picture = createCentred(getSprite('bonus'), x, y);
    super(x, y, picture.width, picture.height);
    this.picture = picture;
    this.motion = new TickMotion(x, y);
    parent.addChildAt(picture, index);
    picture.alpha = 0;
    tweens.to(picture, { alpha: 1 }, 0.25);
  }

  override update(elapsed: number): void {
    super.update(elapsed);
    this.motion.moveTo(this.getX(), this.getY());
  }

  draw(between: number): void {
    if (!this.isBonusTaken()) this.motion.place(this.picture, between);
  }

  override onBonusTaken(): void {
    super.onBonusTaken();
    this.tweens.to(this.picture, { y: 0, alpha: 0 }, 1, { ease: quad.out, done: () => this.unload() });
  }

  unload(): void {
    this.tweens.stop(this.picture);
    this.picture.destroy();
  }
}
