import type { Container } from 'pixi.js';
import { NumberText } from '../../../kits/class-per-file-studio/NumberText.ts';
import { GameText } from '../../../kits/class-per-file-studio/text.ts';
import { back, quad } from '../../../platform/ease.ts';
import type { Tween, Tweens } from '../../../platform/tweens.ts';
import { lettering, pointLettering } from './lettering.ts';

/** A hidden text springs up from this size. */
const HIDDEN_SCALE = 0.4;

/** A text that springs up in the field and pulses while it is shown. It is drawn at the start, unseen. */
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
    this.hide();
    parent.addChild(this.text);
  }

  /** A text that is shown already stays in sight. */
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

/** As many as can be seen at once. */
const RISING = 4;

/** The points of a basket or star rise from the board. */
export class RisingPoints {
  private readonly texts: NumberText[];
  private next = 0;

  constructor(
    parent: Container,
    private readonly tweens: Tweens,
  ) {
    this.texts = Array.from({ length: RISING }, () => {
      const text = parent.addChild(new NumberText('+', 0, 0, pointLettering(40)));
      text.alpha = 0;
      return text;
    });
  }

  show(points: number, x: number, y: number): void {
    const { texts, tweens } = this;
    const text = texts[this.next]!;
    this.next = (this.next + 1) % texts.length;
    tweens.stop(text);
    text.setNumber(points);
    text.position.set(x, y);
    text.alpha = 1;
    text.scale.set(2.2);
    tweens.to(text.scale, { x: 1, y: 1 }, 0.6, { ease: quad.inOut });
    tweens.to(text, { y: y - 300, alpha: 0 }, 1.5, { ease: quad.in });
  }
}
