/*
 * Creates a ring of transparent number texts once, and each `show` restarts the next one at the
 * given place, then lets it shrink, rise and fade.
 */
import type { Container } from 'pixi.js';
import { quad } from '../../../platform/ease.ts';
import type { Tweens } from '../../../platform/tweens.ts';
import type { TextOptions } from './GameText.ts';
import { NumberText } from './NumberText.ts';

/** Largest number of texts that are visible at once. */
const RISING = 4;

/** Shows points that rise from the place where the player earned them. */
export class RisingPoints {
  private readonly texts: NumberText[];
  private next = 0;

  constructor(
    parent: Container,
    style: TextOptions,
    private readonly tweens: Tweens,
  ) {
    this.texts = Array.from({ length: RISING }, () => {
      const text = parent.addChild(new NumberText('+', 0, 0, style));
      text.alpha = 0;
      return text;
    });
  }

  show(points: number, x: number, y: number): void {
    const { texts, tweens } = this;
    const text = texts[this.next]!;
    // The index wraps from 3 to 0, so the fifth call takes the first text again, even if it is
    // still visible.
    this.next = (this.next + 1) % texts.length;
    // An earlier rise of this text may still be changing its y and alpha.
    tweens.stop(text);
    text.setNumber(points);
    text.position.set(x, y);
    text.alpha = 1;
    text.scale.set(2.2);
    tweens.to(text.scale, { x: 1, y: 1 }, 0.6, { ease: quad.inOut });
    tweens.to(text, { y: y - 300, alpha: 0 }, 1.5, { ease: quad.in });
  }
}
