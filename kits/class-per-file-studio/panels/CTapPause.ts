import { globals, settings } from '../globals.ts';
import { listen } from '../input/StagePointers.ts';
import { Layer } from '../Layer.ts';
import { GameText } from '../texts/GameText.ts';

const FADE = 0.4;

/** A pause that a press anywhere ends. The match stands from its first moment to its last. */
export class CTapPause {
  private readonly layer = new Layer();
  private readonly shade = this.layer.addShade(0);

  constructor(text: string) {
    const { CANVAS_WIDTH: w, CANVAS_HEIGHT: h } = settings();
    const { layer, shade } = this;
    globals.s_oGame?.setPause?.(true);
    const title = layer.addChild(new GameText(text, w / 2, h / 2, { size: 185 }));
    title.alpha = 0;
    layer.tweens.to(title, { alpha: 1 }, FADE);
    layer.tweens.to(shade, { alpha: 0.5 }, FADE, { done: () => listen(shade, { press: () => this.onExit() }) });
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
