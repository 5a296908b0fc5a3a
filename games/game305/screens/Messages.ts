import type { Container } from 'pixi.js';
import { GameText } from '../../../kits/class-per-file-studio/text.ts';
import { back, quad } from '../../../platform/ease.ts';
import type { Tween, Tweens } from '../../../platform/tweens.ts';
import { lettering } from './lettering.ts';

/** A text that appears in the field and pulses while it is shown. */
export class PulsingText {
  private readonly text: GameText;
  private pulse: Tween | undefined;

  constructor(
    parent: Container,
    text: string,
    x: number,
    y: number,
    private readonly tweens: Tweens,
  ) {
    this.text = new GameText(text, x, y, lettering(50));
    this.text.visible = false;
    parent.addChild(this.text);
  }

  show(seconds: number): void {
    const { text, tweens } = this;
    this.hide();
    text.visible = true;
    text.alpha = 0;
    tweens.to(text, { alpha: 1 }, seconds, {
      ease: quad.in,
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
    this.tweens.stop(this.text);
    this.pulse?.stop();
    this.text.scale.set(1);
    this.text.visible = false;
  }
}

/** The points of a basket or star rise from the board. */
export function showPoints(parent: Container, tweens: Tweens, points: number, x: number, y: number): void {
  const text = parent.addChild(new GameText(`+${points}`, x, y, lettering(40)));
  text.scale.set(0.3);
  tweens.to(text.scale, { x: 1, y: 1 }, 0.3, { ease: back.out });
  tweens.to(text, { y: y - 300, alpha: 0 }, 1.5, { ease: quad.in, done: () => text.destroy() });
}
