import { Container, type Graphics, type Texture } from 'pixi.js';
import { getSprite } from '../../../kits/class-per-file-studio/globals.ts';
import { listen } from '../../../kits/class-per-file-studio/input/StagePointers.ts';
import { Layer } from '../../../kits/class-per-file-studio/Layer.ts';
import { createCentred } from '../../../kits/class-per-file-studio/motion/sprites.ts';
import { addGoSign } from '../../../kits/class-per-file-studio/panels/go-sign.ts';
import { GameText } from '../../../kits/class-per-file-studio/texts/GameText.ts';
import { NumberText } from '../../../kits/class-per-file-studio/texts/NumberText.ts';
import { cubic, quad } from '../../../platform/ease.ts';
import { settings } from '../globals.ts';
import { GOLD, onPanel } from './lettering.ts';

const FADE = 0.5;

/** A panel that fades in over the game. Then a tap anywhere closes it. */
export class TapPanel {
  protected readonly layer = new Layer();
  /** Its origin is the panel's middle. */
  protected readonly content = new Container();
  private readonly shade: Graphics;

  constructor(private readonly board: Texture) {
    this.layer.alpha = 0;
    this.shade = this.layer.addShade(0.45);
    this.layer.addChild(this.content);
    this.content.position.set(settings.CANVAS_WIDTH / 2, settings.CANVAS_HEIGHT / 2 + 30);
    this.content.addChild(createCentred(board));
  }

  unload(): void {
    this.layer.remove();
  }

  protected write(text: string, y: number, size: number): void {
    this.content.addChild(new GameText(text, 0, y, { ...onPanel(size), wrap: 365 }));
  }

  /** Counts up to the points in large golden digits. `label` is the text above them. */
  protected writePoints(points: number, y: number, seconds: number, label = ''): void {
    const [size, drop] = label ? [92, 18] : [112, 0];
    const number = new NumberText('', 0, y + drop, { ...onPanel(size, GOLD), baseline: 'middle' });
    this.content.addChild(createCentred(getSprite('score_slot'), 0, y), number);
    this.write(label, y - 36, 26);
    const show = (value: number) => number.setNumber(Math.round(value));
    this.layer.tweens.value(0, points, seconds, show, { ease: quad.out });
  }

  protected open(tapped: () => void): void {
    const { layer, content, board, shade } = this;
    addGoSign(content, layer.tweens, board);
    content.scale.set(0.86);
    layer.tweens.to(content.scale, { x: 1, y: 1 }, FADE, { ease: cubic.out });
    layer.tweens.to(layer, { alpha: 1 }, FADE, {
      ease: cubic.out,
      done: () => {
        const press = () => {
          this.unload();
          tapped();
        };
        // The shade also receives taps beside the panel.
        for (const part of [shade, content]) listen(part, { press, hand: true });
      },
    });
  }
}
