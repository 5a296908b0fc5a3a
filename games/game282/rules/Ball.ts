import { Body } from '../../../kits/class-per-file-studio/football/Body.ts';
import type { Settings } from './settings.ts';

/** Pictures of one turn of the ball. */
export const ROLL_FRAMES = 7;
/** The most that a sub-step rolls it, in pictures. */
const FASTEST_ROLL = 0.1;

export class Ball extends Body {
  /** How far it has rolled, in pictures. */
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

  /** Once a sub-step. */
  rolls(): void {
    const step = this.settings.BALL_SPRITE_ANIM_MULTIPLIER * this.vCurForce().length() ** 2;
    this._iFrame = (this._iFrame + Math.min(step, FASTEST_ROLL)) % ROLL_FRAMES;
  }

  /** Back to the place of the kick-off, at rest. */
  resetPos(): void {
    this.vPos().set(this.startX, this.startY);
    this.vCurForce().set(0, 0);
    this.updateSpritePosition();
  }

  setVisible(_visible: boolean): void {}

  scale(_scale: number): void {}
}
