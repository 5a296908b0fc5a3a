import type { Sprite } from 'pixi.js';
import { getSprite } from '../../../kits/class-per-file-studio/globals.ts';
import type { Layer } from '../../../kits/class-per-file-studio/Layer.ts';
import { createCentred } from '../../../kits/class-per-file-studio/motion/sprites.ts';
import { quad } from '../../../platform/ease.ts';

const SECONDS = 0.22;

/** A light where the gloves have met the ball. */
export class HitLight {
  private readonly light: Sprite;

  constructor(private readonly parent: Layer) {
    this.light = parent.addChild(createCentred(getSprite('hit')));
    this.light.alpha = 0;
  }

  flash(x: number, y: number): void {
    const { light, parent } = this;
    light.position.set(x, y);
    light.alpha = 1;
    light.scale.set(0.7);
    parent.tweens.to(light, { alpha: 0 }, SECONDS, { ease: quad.in });
    parent.tweens.to(light.scale, { x: 2.4, y: 2.4 }, SECONDS, { ease: quad.out });
  }
}
