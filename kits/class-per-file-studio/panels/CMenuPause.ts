import type { Container } from 'pixi.js';
import { getSprite, globals, settings } from '../globals.ts';
import { Layer } from '../Layer.ts';
import { createCentred } from '../motion/sprites.ts';
import { GameText } from '../texts/GameText.ts';

/** The backdrop of a settings menu that opens during a match: whoever opened it closes it. */
export class CMenuPause {
  private readonly layer: Layer;

  constructor(parent: Container, text: string) {
    const { CANVAS_WIDTH: w, CANVAS_HEIGHT: h } = settings();
    globals.s_oGame?.setPause?.(true);
    this.layer = new Layer(parent);
    this.layer.addShade(0.6);
    const panel = this.layer.addChild(createCentred(getSprite('msg_box'), w / 2, h / 2));
    panel.scale.set(0.8);
    this.layer.addChild(new GameText(text, w / 2, h / 2, { size: 100, colour: '#191919', baseline: 'middle' }));
  }

  onExit(): void {
    this.layer.remove();
    globals.s_oGame?.setPause?.(false);
  }
}
