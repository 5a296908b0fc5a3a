import type { Container, Texture } from 'pixi.js';
import { createBitmap } from '../motion/sprites.ts';
import { Widget } from './Widget.ts';

/** A button that is one picture, centred at its position. */
export class CGfxButton extends Widget {
  constructor(x: number, y: number, image: Texture, parent?: Container) {
    super(createBitmap(image), x, y, parent);
  }
}
