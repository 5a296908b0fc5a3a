import type { Container, Sprite } from 'pixi.js';
import { getSprite } from '../../../kits/class-per-file-studio/globals.ts';
import { tweensIn } from '../../../kits/class-per-file-studio/Layer.ts';
import { createCentred } from '../../../kits/class-per-file-studio/motion/sprites.ts';
import { TickMotion } from '../../../kits/class-per-file-studio/motion/TickMotion.ts';
import type { Tweens } from '../../../platform/tweens.ts';
import { settings } from '../globals.ts';
import { Scope } from '../rules/Scope.ts';

const FADE = 0.5;
/** Colour of the scope while a shot would hit. */
const LIT = 0xffe14a;

/** The picture of the scope. */
export class CScope extends Scope {
  private readonly sprite: Sprite;
  private readonly motion: TickMotion;

  constructor(
    parent: Container,
    private readonly tweens: Tweens = tweensIn(parent),
  ) {
    super(settings);
    const { x, y } = this.at;
    this.sprite = parent.addChild(createCentred(getSprite('scope'), x, y));
    this.motion = new TickMotion(x, y);
  }

  override setPos(x: number, y: number): void {
    super.setPos(x, y);
    this.motion.jumpTo(x, y);
  }

  override update(): void {
    super.update();
    this.motion.moveTo(this.at.x, this.at.y);
  }

  /** Changes the scope's colour while a shot would hit, because the scope's ring is larger than a target. */
  draw(between: number, isOnTarget: boolean): void {
    this.motion.place(this.sprite, between);
    this.sprite.tint = isOnTarget ? LIT : 0xffffff;
  }

  getSprite(): Sprite {
    return this.sprite;
  }

  setVisible(isSeen: boolean): void {
    this.tweens.stop(this.sprite);
    this.sprite.alpha = isSeen ? 1 : 0;
  }

  setFadeVisible(isSeen: boolean): void {
    this.tweens.to(this.sprite, { alpha: isSeen ? 1 : 0 }, FADE);
  }
}
