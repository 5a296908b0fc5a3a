import { Container, type Sprite } from 'pixi.js';
import { getSprite } from '../../../kits/class-per-file-studio/globals.ts';
import { createBitmap, createCentred } from '../../../kits/class-per-file-studio/motion/sprites.ts';
import { TickMotion } from '../../../kits/class-per-file-studio/motion/TickMotion.ts';
import type { Tweens } from '../../../platform/tweens.ts';
import { Board } from '../rules/Board.ts';
import type { Settings } from '../rules/settings.ts';

/** The lower end of the arm, from the board's middle. The board covers it. */
const ARM_END = -80;
const SHAKE_TIME = 0.5;
const SHAKE_ANGLE = 0.014;

/** The visible backboard. */
export class CBoard extends Board {
  private readonly _oBoardContainer = new Container();
  private readonly picture: Sprite;
  private readonly motion: TickMotion;

  constructor(
    settings: Settings,
    parent: Container,
    private readonly tweens: Tweens,
  ) {
    super(settings);
    this.motion = new TickMotion(this.getX(), this.getY());
    this.picture = createCentred(getSprite('board'));
    const arm = createBitmap(getSprite('arm'));
    arm.pivot.set(arm.width / 2, arm.height);
    arm.y = ARM_END;
    this._oBoardContainer.addChild(arm, this.picture);
    parent.addChild(this._oBoardContainer);
    this.draw(1);
  }

  getBoardContainer(): Container {
    return this._oBoardContainer;
  }

  override update(elapsed: number): void {
    super.update(elapsed);
    this.motion.moveTo(this.getX(), this.getY());
  }

  draw(between: number): void {
    this.motion.place(this._oBoardContainer, between);
  }

  /** Shakes the whole board after a hit on the rim. */
  shake(): void {
    this.tweens.value(1, 0, SHAKE_TIME, (left) => {
      this.picture.rotation = Math.sin(left * 28) * left * SHAKE_ANGLE;
    });
  }
}
