import type { Container, Sprite, Texture } from 'pixi.js';
import { tweensIn } from '../../../kits/class-per-file-studio/Layer.ts';
import { createCentred } from '../../../kits/class-per-file-studio/motion/sprites.ts';
import type { Spot } from '../../../kits/class-per-file-studio/numbers.ts';
import { quart } from '../../../platform/ease.ts';
import type { Tweens } from '../../../platform/tweens.ts';
import { settings } from '../globals.ts';

/** A hand that shows how to swipe. It repeats three strokes. */
export class CHandSwipeAnim {
  protected readonly picture: Sprite;
  private looping = false;

  constructor(
    private readonly start: Spot,
    private readonly ends: readonly Spot[],
    image: Texture,
    parent: Container,
    protected readonly tweens: Tweens = tweensIn(parent),
  ) {
    this.picture = parent.addChild(createCentred(image));
    this.picture.alpha = 0;
  }

  isAnimate(): boolean {
    return this.looping;
  }

  animAllSwipe(): void {
    this.looping = true;
    this.stroke(0);
  }

  /** Stops the movement and hides the hand at once. */
  removeTweens(): void {
    this.looping = false;
    this.tweens.stop(this.picture);
    this.picture.alpha = 0;
  }

  private stroke(index: number): void {
    const { picture, tweens, ends } = this;
    const seconds = settings.MS_TIME_SWIPE_END / 1000;
    picture.position.copyFrom(this.start);
    tweens.to(picture, { alpha: 1 }, 0.1 * seconds);
    tweens.to(picture, { alpha: 0 }, 0.5 * seconds, { delay: 0.4 * seconds, ease: quart.out });
    tweens.to(picture, { ...ends[index]! }, seconds, {
      ease: quart.out,
      done: () => this.stroke((index + 1) % ends.length),
    });
  }
}
