import type { Container, Texture } from 'pixi.js';
import { globals } from '../../../kits/class-per-file-studio/globals.ts';
import { tweensIn } from '../../../kits/class-per-file-studio/Layer.ts';
import {
  type AnimatedSprite,
  createSprite,
  cutFrames,
  range,
} from '../../../kits/class-per-file-studio/motion/sprites.ts';
import { playSound } from '../../../kits/class-per-file-studio/sound.ts';
import type { Tweens } from '../../../platform/tweens.ts';
import type { CGame } from './CGame.ts';

const COLUMNS = 10;
const ROWS = 8;
/** The last frame of the run-up, in which the foot meets the ball. The ball leaves in the next frame. */
const MEETS = 42;
const RUN_UP = 45;
/** Frames per second, whatever the number of ticks. */
const RATE = 30;
const FADE = 0.5;

/** The striker, who is visible only for the kick. The position is that of the feet. */
export class COpponent {
  private readonly sprite: AnimatedSprite;
  private readonly tweens: Tweens;

  constructor(iXPos: number, iYPos: number, oSprite: Texture, oParentContainer: Container) {
    this.tweens = tweensIn(oParentContainer);
    const [w, h] = [oSprite.width / COLUMNS, oSprite.height / ROWS];
    const sheet = {
      frames: cutFrames([oSprite], w, h),
      regX: w / 2,
      regY: h,
      framerate: RATE,
      animations: {
        shot: { frames: range(MEETS + 1 - RUN_UP, MEETS).map((i) => Math.max(0, i)), next: 'stay' },
        stay: { frames: range(MEETS + 1, 79), next: 'remain' },
        remain: { frames: [79] },
      },
    };
    this.sprite = oParentContainer.addChild(createSprite(sheet, 0));
    this.sprite.position.set(iXPos, iYPos);
    this.sprite.alpha = 0;
  }

  changeState(szState: 'shot' | 'stay' | 'remain'): void {
    this.sprite.gotoAndPlay(szState);
  }

  stopAnimation(): void {
    this.sprite.stop();
  }

  playAnimation(): void {
    this.sprite.play();
  }

  fadeAnimation(fVal: number): void {
    this.tweens.stop(this.sprite);
    this.tweens.to(this.sprite, { alpha: fVal }, FADE);
  }

  /** When the run-up ends, the striker kicks the ball once and fades out. */
  onFinishAnimation(): void {
    this.sprite.ended = (animation) => {
      if (animation !== 'shot') return;
      this.sprite.ended = undefined;
      (globals.s_oGame as CGame).addImpulseToBall();
      playSound('kick', 0.3, false);
      this.fadeAnimation(0);
    };
  }
}
