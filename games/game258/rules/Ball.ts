import { Body } from '../../../kits/class-per-file-studio/football/Body.ts';
import type { Settings } from './settings.ts';

/** The colour of the paddle that touched the ball last. */
interface LastTouch {
  color: number;
}

export class Ball extends Body {
  private _oUserData: LastTouch | null = null;

  constructor(
    private readonly settings: Pick<Settings, 'CANVAS_HEIGHT'>,
    x: number,
    y: number,
    radius: number,
    readonly _iID: string,
  ) {
    super(x, y, radius);
  }

  checkGoalTop(): boolean {
    return this.getY() <= 0;
  }

  checkGoalBottom(): boolean {
    return this.getY() >= this.settings.CANVAS_HEIGHT;
  }

  setUserData(touch: LastTouch): void {
    this._oUserData = touch;
  }

  getUserData(): LastTouch | null {
    return this._oUserData;
  }

  /** Called in each sub-step. */
  updateTrajectory(): void {}
}
