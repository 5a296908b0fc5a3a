import type { Container } from 'pixi.js';
import { back, quad } from '../../../platform/ease.ts';
import type { Tween, Tweens } from '../../../platform/tweens.ts';
import { GameText, type TextOptions } from './GameText.ts';

/** A hidden text grows from this scale when it appears. */
const HIDDEN_SCALE = 0.4;

/** A text that pops up and pulses while it is visible. It is drawn at the start, but hidden. */
export class PulsingText {
  private readonly text: GameText;
  private pulse: Tween | undefined;

  constructor(
    parent: Container,
    text: string,
    x: number,
    y: number,
    style: TextOptions,
    private readonly tweens: Tweens,
  ) {
    this.text = new GameText(text, x, y, style);
    this.hide();
    parent.addChild(this.text);
  }

  /** Fades the text in, then makes it pulse. If it is already visible, it doesn't disappear first. */
  show(seconds: number): void {
    const { text, tweens } = this;
    this.stop();
    tweens.to(text, { alpha: 1 }, seconds, { ease: quad.in });
    tweens.to(text.scale, { x: 1, y: 1 }, seconds, {
      ease: back.out,
      done: () => {
        this.pulse = tweens.value(1, 1.2, 1, (scale) => text.scale.set(scale), {
          ease: quad.out,
          repeat: Infinity,
          reflect: true,
        });
      },
    });
  }

  fade(wait: number, seconds: number): void {
    this.tweens.to(this.text, { alpha: 0 }, seconds, { delay: wait, ease: quad.out, done: () => this.hide() });
  }

  hide(): void {
    this.stop();
    this.text.scale.set(HIDDEN_SCALE);
    this.text.alpha = 0;
  }

  private stop(): void {
    this.tweens.stop(this.text);
    this.tweens.stop(this.text.scale);
    this.pulse?.stop();
  }
}
