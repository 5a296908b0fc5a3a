import { Container, type Graphics, type Sprite, type Texture } from 'pixi.js';
import { back, type Ease, linear } from '../../../platform/ease.ts';
import { getSprite, settings } from '../globals.ts';
import { Layer } from '../Layer.ts';
import { createCentred } from '../motion/sprites.ts';
import { seenArea, sizeForPanel } from '../sizing.ts';

/** Seconds until the screen is dark. */
const SHADE = 0.5;

interface SlideOptions {
  /** A picture, or its name. */
  panel: string | Texture;
  shade?: number;
  shadeEase?: Ease;
  /** Final y of the panel's centre. Default: the centre of the canvas. */
  restY?: number;
  seconds?: number;
  ease?: Ease;
  arrived?: () => void;
}

/** A panel that slides in from below while the screen gets dark, and leaves the same way. */
export class SlidingPanel {
  readonly layer = new Layer();
  readonly shade: Graphics;
  /** Contains everything that moves with the panel. Its origin is the panel's centre. */
  readonly content = new Container();
  private readonly panel: Sprite;
  leaving = false;

  constructor(options: SlideOptions) {
    const { CANVAS_WIDTH, CANVAS_HEIGHT } = settings();
    const { panel, shade = 0.7, shadeEase = linear, restY = CANVAS_HEIGHT / 2 } = options;
    const { seconds = 1, ease = back.out, arrived } = options;
    this.shade = this.layer.addShade(0);
    this.layer.tweens.to(this.shade, { alpha: shade }, SHADE, { ease: shadeEase });

    this.panel = this.content.addChild(createCentred(typeof panel === 'string' ? getSprite(panel) : panel));
    // The size is checked with each frame, because the player can turn the device.
    this.content.onRender = () => this.content.scale.set(sizeForPanel(this.panel.width));
    this.content.position.set(CANVAS_WIDTH / 2, this.below);
    this.layer.addChild(this.content);
    this.layer.tweens.to(this.content, { y: restY }, seconds, { ease, done: arrived });
  }

  /** y at which the panel is out of sight, even on a tall phone that shows more than the canvas. */
  private get below(): number {
    const { width, height } = this.panel;
    return Math.max(settings().CANVAS_HEIGHT, seenArea().bottom) + (sizeForPanel(width) * height) / 2;
  }

  /** Slides the panel out. The dark layer catches presses until the panel is gone. Only the first call counts. */
  leave(gone: () => void = () => {}, { seconds = 0.4, ease = back.in }: { seconds?: number; ease?: Ease } = {}): void {
    if (this.leaving) return;
    this.leaving = true;
    const { tweens } = this.layer;
    tweens.to(this.shade, { alpha: 0 }, 0.5);
    tweens.to(this.content, { y: this.below }, seconds, {
      ease,
      done: () => {
        this.layer.remove();
        gone();
      },
    });
  }
}
