import type { Container } from 'pixi.js';
import { VEIL } from '../../../platform/veil.ts';
import { globals, settings } from '../globals.ts';
import { Layer } from '../Layer.ts';
import { createPauseHeading } from './pause-heading.ts';

/** The heading is this far above the centre, because there may be a kick-off button in the centre. */
const ABOVE = 230;

/** The backdrop of a settings menu that opens during a match. The code that opens it also closes it. */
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
