import { Container, type Sprite } from 'pixi.js';
import type { CVector3 } from '../../../kits/class-per-file-studio/geometry/CVector3.ts';
import { getSprite } from '../../../kits/class-per-file-studio/globals.ts';
import {
  type AnimatedSprite,
  createBitmap,
  createSprite,
  cutFrames,
  range,
} from '../../../kits/class-per-file-studio/motion/sprites.ts';
import { TickMotion } from '../../../kits/class-per-file-studio/motion/TickMotion.ts';
import { quad, sine } from '../../../platform/ease.ts';
import type { Tweens } from '../../../platform/tweens.ts';
import { BALL_FADE_TIME, Ball } from '../rules/Ball.ts';
import type { Settings } from '../rules/settings.ts';
import type { Spot } from '../rules/throw.ts';
import { FireTrail } from './FireTrail.ts';

const FADE = BALL_FADE_TIME / 1000;

/** The visible ball: spin, size by distance, shadow, and a trail of fire while the score bonus lasts. */
export class CBall extends Ball {
  private readonly _oBallContainer = new Container();
  private readonly _oBall: AnimatedSprite;
  private readonly _oBallShadow: Sprite;
  private readonly motion: TickMotion;
  private readonly trail: FireTrail;

  constructor(
    settings: Settings,
    start: Spot,
    parent: Container,
    private readonly tweens: Tweens,
  ) {
    super(settings, start);
    const size = settings.BALL_SIZE;
    const images = [getSprite('ball'), getSprite('ball_bonus')];
    this._oBall = createSprite(
      {
        frames: images.flatMap((image) => cutFrames([image], size, size).slice(0, 18)),
        regX: size / 2,
        regY: size / 2,
        framerate: 20,
        animations: { idle: { frames: range(0, 17) }, bonus: { frames: range(18, 35) } },
      },
      0,
    );
    this._oBallContainer.addChild(this._oBall);
    this.trail = new FireTrail(size / 4, settings.PARTICLE_COLOR, settings.FPS * settings.PHYSICS_ITERATIONS);
    parent.addChild(this.trail, this._oBallContainer);
    this._oBallShadow = parent.addChild(createBitmap(getSprite('ball_shadow')));
    this._oBallShadow.pivot.set(50, -40);
    this._oBallShadow.position.set(start.x, start.y);
    this.motion = new TickMotion(start.x, start.y);
    this.draw(1);
  }

  getContainer(): Container {
    return this._oBallContainer;
  }

  /** Called once per tick, after the ball's sub-steps. */
  noteTick(): void {
    this.motion.moveTo(this.getX(), this.getY(), this.getScale());
  }

  draw(between: number): void {
    this.motion.place(this._oBallContainer, between);
  }

  override updateSpritePosition(): void {
    super.updateSpritePosition();
    this._oBall.framerate = 1.2 * this.vCurForce().length();
    if (this._bBonus && this._oBallContainer.alpha === 1) this.trail.leave(this.getX(), this.getY());
  }

  override stopBall(): void {
    super.stopBall();
    this.showFirstFrame();
  }

  override setBonus(bonus: boolean): void {
    super.setBonus(bonus);
    this.showFirstFrame();
  }

  override startBallAnimation(): void {
    this._oBall.gotoAndPlay(this.look());
    if (!this.isStopped()) this.showAtOnce();
  }

  override shadowFadeOut(): void {
    this.tweens.stop(this._oBallShadow);
    this.tweens.to(this._oBallShadow, { alpha: 0 }, 0.2, { ease: quad.out });
  }

  override fadeOut(): void {
    if (this._oBallContainer.alpha === 1) this.tweens.to(this._oBallContainer, { alpha: 0 }, FADE, { ease: sine.out });
  }

  override resetPosition(x: number, y: number, z: number): void {
    super.resetPosition(x, y, z);
    this.tweens.to(this._oBallContainer, { alpha: 0 }, FADE, { ease: sine.out });
  }

  protected override arrive(position: CVector3): void {
    super.arrive(position);
    this.motion.jumpTo(this.getX(), this.getY());
    if (this.vCurForce().length() > 0) {
      // The player threw the ball before it arrived here, so the floor shows no shadow.
      this.showAtOnce();
      return;
    }
    this.tweens.stop(this._oBallContainer);
    this.showFirstFrame();
    this._oBallShadow.position.set(this.getX(), this.getY());
    for (const part of [this._oBallContainer, this._oBallShadow]) {
      this.tweens.to(part, { alpha: 1 }, 0.25, { delay: 0.2, ease: sine.out });
    }
  }

  /** Ends the ball's fading. Otherwise a ball that is thrown while it appears would be invisible in the air. */
  private showAtOnce(): void {
    this.tweens.stop(this._oBallContainer);
    this._oBallContainer.alpha = 1;
  }

  private look(): string {
    return this._bBonus ? 'bonus' : 'idle';
  }

  private showFirstFrame(): void {
    this._oBall.gotoAndStop(this.look());
  }
}
