import { Container } from 'pixi.js';
import { getSprite } from '../../../kits/class-per-file-studio/globals.ts';
import { Layer } from '../../../kits/class-per-file-studio/Layer.ts';
import { createBitmap } from '../../../kits/class-per-file-studio/motion/sprites.ts';
import { seenArea } from '../../../kits/class-per-file-studio/sizing.ts';
import { GameText } from '../../../kits/class-per-file-studio/texts/GameText.ts';
import { lettering } from './lettering.ts';

/** Position and size of the number in the picture. */
const NUMBER = { x: 29, y: 33, size: 30 };

/** A sign that shows, before the launch, from which edge a target will come. */
export class CIndicator {
  private readonly layer: Layer;

  constructor(x: number, y: number, number: number, parent?: Container) {
    this.layer = new Layer(parent);
    const { layer } = this;
    const arrow = layer.addChild(new Container());
    const picture = arrow.addChild(createBitmap(getSprite('indicator')));
    const { width, height } = picture;
    const seen = seenArea();
    const text = new GameText(String(number), NUMBER.x, NUMBER.y, { ...lettering(NUMBER.size), baseline: 'middle' });
    arrow.addChild(text);
    if (y < 0) {
      arrow.angle = -90;
      text.angle = 90;
      // Keep the sign inside the window, even if the target starts further left or right.
      arrow.position.set(Math.max(seen.left, Math.min(seen.right - height, x)), seen.top + width);
    } else {
      const isLeft = x < 0;
      arrow.scale.x = text.scale.x = isLeft ? -1 : 1;
      arrow.position.set(isLeft ? seen.left + width : seen.right - width, y - height / 2);
    }
    layer.alpha = 0;
    layer.tweens.to(layer, { alpha: 1 }, 1);
  }

  remove(): void {
    const { layer } = this;
    if (!layer.destroyed) layer.tweens.to(layer, { alpha: 0 }, 0.5, { done: () => layer.remove() });
  }
}
