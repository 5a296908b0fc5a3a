import { Container } from 'pixi.js';
import { getSprite } from '../../../kits/class-per-file-studio/globals.ts';
import { Layer } from '../../../kits/class-per-file-studio/Layer.ts';
import { createCentred } from '../../../kits/class-per-file-studio/motion/sprites.ts';
import { ON_MOUSE_UP } from '../../../kits/class-per-file-studio/settings.ts';
import { CGfxButton } from '../../../kits/class-per-file-studio/widgets/CGfxButton.ts';
import { settings } from '../globals.ts';
import { texts } from '../texts.ts';
import { fitText } from './lettering.ts';

const FADE = 0.5;

/** Asks whether the player wants to erase the progress of the tournament. */
export class DeletePanel {
  private readonly layer = new Layer();
  private readonly buttons: CGfxButton[];

  constructor(erase: () => void) {
    const { layer } = this;
    layer.addShade(0.5);
    const panel = layer.addChild(new Container());
    panel.position.set(settings.CANVAS_WIDTH / 2, settings.CANVAS_HEIGHT / 2);
    panel.addChild(createCentred(getSprite('msg_box')));
    fitText(panel, texts.TEXT_DELETE_SAVE, [-300, -210, 600, 200]);
    const yes = new CGfxButton(-100, 150, getSprite('but_yes_big'), panel);
    const no = new CGfxButton(100, 150, getSprite('but_no_big'), panel);
    no.pulseAnimation();
    yes.addEventListener(ON_MOUSE_UP, () => {
      erase();
      this.leave();
    });
    no.addEventListener(ON_MOUSE_UP, () => this.leave());
    this.buttons = [yes, no];
    layer.alpha = 0;
    layer.tweens.to(layer, { alpha: 1 }, FADE);
  }

  private leave(): void {
    for (const button of this.buttons) button.disable();
    const { layer } = this;
    layer.tweens.stop(layer);
    layer.tweens.to(layer, { alpha: 0 }, FADE, { done: () => layer.remove() });
  }
}
