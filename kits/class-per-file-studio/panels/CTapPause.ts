import { VEIL } from '../../../platform/veil.ts';
import { getSprite, globals, settings } from '../globals.ts';
import { listen } from '../input/StagePointers.ts';
import { Layer } from '../Layer.ts';
import { createCentred } from '../motion/sprites.ts';
import { createPauseHeading } from './pause-heading.ts';

const FADE = 0.4;

/** A pause that ends when the player presses anywhere. The match is paused until the panel has faded out. */
export class CTapPause {
  private readonly layer = new Layer();
  private readonly shade = this.layer.addShade(0);

  /** `go` is a picture below the heading. It shows that a press continues the match. */
  constructor(text: string, go?: string) {
    const { CANVAS_WIDTH: w, CANVAS_HEIGHT: h } = settings();
    const { layer, shade } = this;
    globals.s_oGame?.setPause?.(true);
    const signs = [createPauseHeading({ x: w / 2, y: h / 2 - (go ? 90 : 0) }, text, { size: 185 })];
    if (go) signs.push(createCentred(getSprite(go), w / 2, h / 2 + 90));
    for (const sign of signs) {
      layer.addChild(sign).alpha = 0;
      layer.tweens.to(sign, { alpha: 1 }, FADE);
    }
    const press = () => this.onExit();
    layer.tweens.to(shade, { alpha: VEIL.alpha }, FADE, { done: () => listen(shade, { press, hand: true }) });
  }

  onExit(): void {
    const { layer, shade } = this;
    listen(shade, {});
    layer.tweens.to(layer, { alpha: 0 }, FADE, {
      done: () => {
        layer.remove();
        globals.s_oGame?.setPause?.(false);
      },
    });
  }
}
