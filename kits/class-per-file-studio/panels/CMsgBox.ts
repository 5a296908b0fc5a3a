import type { Container } from 'pixi.js';
import { getSprite, settings } from '../globals.ts';
import { Layer } from '../Layer.ts';
import { createCentred } from '../motion/sprites.ts';
import { ON_MOUSE_UP } from '../settings.ts';
import { GameText, type TextOptions } from '../texts/GameText.ts';
import { TVWText } from '../texts/TVWText.ts';
import { CGfxButton } from '../widgets/CGfxButton.ts';

interface MsgBoxOptions {
  shade: number;
  panel: string;
  /** Either a text whose first line is at `y`, or a box into which the text is fitted. */
  text: (TextOptions & { y: number }) | { box: [x: number, y: number, width: number, height: number]; size: number };
  button: { image: string; x: number; y: number };
}

/** A message over the screen with one button that closes it. */
export class CMsgBox {
  private readonly layer: Layer;

  constructor(text: string, parent: Container, options: MsgBoxOptions) {
    const { CANVAS_WIDTH: w, CANVAS_HEIGHT: h, PRIMARY_FONT } = settings();
    this.layer = new Layer(parent);
    this.layer.addShade(options.shade);
    this.layer.addChild(createCentred(getSprite(options.panel), w / 2, h / 2));
    if ('box' in options.text) {
      const [x, y, width, height] = options.text.box;
      const size = options.text.size;
      // biome-ignore format: one line for the box, one for its text
      new TVWText(this.layer, x, y, width, height, size, 'center', '#fff', PRIMARY_FONT, 1, 0, 0,
        text, true, true, true, false);
    } else this.layer.addChild(new GameText(text, w / 2, options.text.y, options.text));

    const { image, x, y } = options.button;
    new CGfxButton(x, y, getSprite(image), this.layer).addEventListener(ON_MOUSE_UP, this._onButOk, this);
  }

  unload(): void {
    this.layer.remove();
  }

  private _onButOk(): void {
    this.unload();
  }
}
