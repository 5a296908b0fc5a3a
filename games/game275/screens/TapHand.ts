import type { Container, Sprite } from 'pixi.js';
import { getSprite } from '../../../kits/class-per-file-studio/globals.ts';
import { createCentred } from '../../../kits/class-per-file-studio/motion/sprites.ts';
import { seenArea } from '../../../kits/class-per-file-studio/sizing.ts';
import { quad } from '../../../platform/ease.ts';
import type { Tweens } from '../../../platform/tweens.ts';

/** Place of the hand, at least `edge` units above the lower edge of the window. */
const PLACE = { x: 248, y: 896, edge: 84 };
const RAISED = { x: 1.12, y: 1.12 };
const DOWN = { x: 0.92, y: 0.92 };
/** Steps of a pitch at which a tap hits the ball, and at which the finger goes up again. */
const MEETS = 23;
const RISES = 33;
const MOVES = 0.09;
const FADES = 0.3;

/** Whether the player has hit a ball since the page was opened. After that, the hand never appears. */
let hasHit = false;

/** A hand that shows when to tap, until the player has hit the first ball. */
export class TapHand {
  private readonly picture: Sprite;
  private isDown = false;

  constructor(
    parent: Container,
    private readonly tweens: Tweens,
  ) {
    const y = Math.min(PLACE.y, seenArea().bottom - PLACE.edge);
    this.picture = parent.addChild(createCentred(getSprite('hand_touch'), PLACE.x, y));
    this.picture.scale.set(RAISED.x);
    this.picture.visible = !hasHit;
  }

  /** Call it once per tick with the steps of the current pitch, or with 0 if there is none. */
  watch(steps: number): void {
    const isDown = steps >= MEETS && steps < RISES;
    if (isDown === this.isDown || hasHit) return;
    this.isDown = isDown;
    this.tweens.to(this.picture.scale, isDown ? DOWN : RAISED, MOVES, { ease: quad.out });
  }

  /** Called when the player has hit a ball. The hand isn't needed any more. */
  hit(): void {
    hasHit = true;
    this.leave();
  }

  leave(): void {
    this.tweens.to(this.picture, { alpha: 0 }, FADES);
  }
}
