import { Container, type Texture } from 'pixi.js';
import { createBitmap } from '../motion/sprites.ts';
import { GameText } from '../texts/GameText.ts';
import { Widget } from './Widget.ts';

/** A picture button with words on it. If `placement` is "bottom", the words are below the picture. */
export class CTextButton extends Widget {
  constructor(
    x: number,
    y: number,
    image: Texture,
    text: string,
    font: string,
    colour: string,
    size: number,
    parent?: Container,
    placement?: string,
  ) {
    const view = new Container();
    const picture = createBitmap(image);
    const lines = text.split('\n').length;
    const top = placement === 'bottom' ? image.height / 2 + size * 0.8 : (-(lines - 1) * size * 1.15) / 2;
    view.addChild(picture, new GameText(text, 0, top, { size, font, colour, baseline: 'middle' }));
    super(picture, x, y, parent, view);
  }
}
