import type { Spot } from './throw.ts';

/** The two points of a swipe that count: where it was pressed, and where the finger is now. */
export class Swipe {
  private _oClickPoint: Spot | undefined;
  private _oReleasePoint: Spot | undefined;

  /** The finger has moved since it came down. */
  get _bPressMove(): boolean {
    return this._oReleasePoint !== undefined;
  }

  press(at: Spot): void {
    this._oClickPoint = at;
    this._oReleasePoint = undefined;
  }

  /** A finger that came down before the turn began starts its swipe where the turn finds it. */
  drag(to: Spot): void {
    if (this._oClickPoint) this._oReleasePoint = to;
    else this._oClickPoint = to;
  }

  forget(): void {
    this._oClickPoint = undefined;
    this._oReleasePoint = undefined;
  }

  /** Nothing until the finger has moved. */
  get(): { press: Spot; release: Spot } | undefined {
    const { _oClickPoint: press, _oReleasePoint: release } = this;
    return press && release ? { press, release } : undefined;
  }
}
