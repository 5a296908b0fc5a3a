import type { Container, Sprite } from 'pixi.js';
import { getSprite } from '../../../kits/class-per-file-studio/globals.ts';
import { tweensIn } from '../../../kits/class-per-file-studio/Layer.ts';
import { createCentred } from '../../../kits/class-per-file-studio/motion/sprites.ts';
import type { Tweens } from '../../../platform/tweens.ts';

/** The ball that waits on the penalty spot. */
export class CStartBall {
  protected readonly picture: Sprite;

  constructor(
    x: number,
    y: number,
    parent: Container,
    private readonly tweens: Tweens = tweensIn(parent),
  ) {
    this.picture = parent.addChild(createCentred(getSprite('start_ball'), x, y));
  }

  setVisible(visible: boolean): void {
    this.picture.visible = visible;
  }

  setAlpha(alpha: number): void {
    this.picture.alpha = alpha;
  }

  /** Times in milliseconds. */
  fadeAnim(alpha: number, time: number, wait = 0): void {
    this.tweens.stop(this.picture);
    this.tweens.to(this.picture, { alpha }, time / 1000, { delay: wait / 1000 });
  }
}
