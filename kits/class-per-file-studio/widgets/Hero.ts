import { Container, Sprite } from 'pixi.js';
import { quad } from '../../../platform/ease.ts';
import type { Tweens } from '../../../platform/tweens.ts';
import { getSprite } from '../globals.ts';

/** y of the feet in the pictures from `art/figures/hero.ts`, as a part of the picture's height. */
const FEET = 0.965;

/** Place of the feet, and height of the whole picture. */
interface Stand {
  x: number;
  y: number;
  height: number;
}

/** A breathing person beside a title or a score. */
export class Hero extends Container {
  private readonly picture: Sprite;

  /** `breath` is the number of seconds for breathing in. Happy people breathe fast. */
  constructor(parent: Container, tweens: Tweens, image: string, stand: Stand, breath = 1.2) {
    super();
    this.picture = this.addChild(new Sprite({ texture: getSprite(image), anchor: { x: 0.5, y: FEET } }));
    tweens.to(this.picture.scale, { y: 1.018 }, breath, { ease: quad.inOut, repeat: Infinity, reflect: true });
    parent.addChild(this);
    this.stand(stand);
  }

  stand({ x, y, height }: Stand): void {
    this.position.set(x, y);
    this.scale.set(height / Math.max(1, this.picture.texture.height));
  }
}
