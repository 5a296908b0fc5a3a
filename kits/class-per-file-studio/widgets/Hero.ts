import { Container, Sprite } from 'pixi.js';
import { quad } from '../../../platform/ease.ts';
import type { Tweens } from '../../../platform/tweens.ts';
import { getSprite } from '../globals.ts';

/** Where the feet are in the pictures that `art/figures/hero.ts` draws, from above. */
const FEET = 0.965;

/** Where the feet stand, and how high the whole picture is there. */
interface Stand {
  x: number;
  y: number;
  height: number;
}

/** Somebody beside a title or a score, who breathes. */
export class Hero extends Container {
  private readonly picture: Sprite;

  /** `breath` in seconds: who is glad breathes fast. */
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
