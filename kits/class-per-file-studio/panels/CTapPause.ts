import { globals, settings } from '../globals.ts';
import { Layer } from '../Layer.ts';
import { listen } from '../StagePointers.ts';
import { GameText } from '../text.ts';

const FADE = 0.4;

/** A pause that a press anywhere ends. The match stands from its first moment to its last. */
export class CTapPause {
  private readonly layer = new Layer();

  constructor(text: string) {
    const { CANVAS_WIDTH: w, CANVAS_HEIGHT: h } = settings();
    const { layer } = this;
    globals.s_oGame?.setPause?.(true);
    const shade = layer.addShade(0);
    const title = layer.addChild(new GameText(text, w / 2, h / 2, { size: 185 }));
    title.alpha = 0;
    layer.tweens.to(title, { alpha: 1 }, FADE);
    layer.tweens.to(shade, { alpha: 0.5 }, FADE, { done: () => listen(shade, { press: () => this.onExit() }) });
  }

  onExit(): void {
    const { layer } = this;
    listen(layer, {});
    for (const part of layer.children) listen(part, {});
    layer.tweens.to(layer, { alpha: 0 }, FADE, {
      done: () => {
        layer.remove();
        globals.s_oGame?.setPause?.(false);
      },
    });
  }
}
