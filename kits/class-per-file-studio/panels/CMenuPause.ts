import type { Container } from 'pixi.js';
import { VEIL } from '../../../platform/veil.ts';
import { globals, settings } from '../globals.ts';
import { Layer } from '../Layer.ts';
import { createPauseHeading } from './pause-heading.ts';

/** In the middle there may be a button to kick off with. */
const ABOVE = 230;

/** The backdrop of a settings menu that opens during a match: whoever opened it closes it. */
export class CMenuPause {
  private readonly layer: Layer;

  constructor(parent: Container, text: string) {
    const { CANVAS_WIDTH: w, CANVAS_HEIGHT: h } = settings();
    globals.s_oGame?.setPause?.(true);
    this.layer = new Layer(parent);
    this.layer.addShade(VEIL.alpha);
    this.layer.addChild(createPauseHeading({ x: w / 2, y: h / 2 - ABOVE }, text, { size: 100, baseline: 'middle' }));
  }

  onExit(): void {
    this.layer.remove();
    globals.s_oGame?.setPause?.(false);
  }
}
