import { Body } from '../../../kits/class-per-file-studio/football/Body.ts';
import type { Settings } from './settings.ts';

/** Frames of one turn of the ball. */
export const ROLL_FRAMES = 7;
/** Largest number of frames that the ball rolls in a sub-step. */
const FASTEST_ROLL = 0.1;

export class Ball extends Body {
  /** How far the ball has rolled, in frames. */
  protected _iFrame = 0;

  constructor(
    private readonly settings: Settings,
    private readonly startX: number,
    private readonly startY: number,
    radius: number,
  ) {
    super(startX, startY, radius);
  }

  getHalfRadius(): number {
    return this.getRadius() / 2;
  }

  /** Called in each sub-step. */
  rolls(): void {
    const step = this.settings.BALL_SPRITE_ANIM_MULTIPLIER * this.vCurForce().length() ** 2;
    this._iFrame = (this._iFrame + Math.min(step, FASTEST_ROLL)) % ROLL_FRAMES;
  }

  /** Puts the ball back to the place of the kick-off, at rest. */
  resetPos(): void {
    this.vPos().set(this.startX, this.startY);
    this.vCurForce().set(0, 0);
    this.updateSpritePosition();
  }

  setVisible(_visible: boolean): void {}

  scale(_scale: number): void {}
}
