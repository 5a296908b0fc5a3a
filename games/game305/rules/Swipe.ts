import type { Spot } from './throw.ts';

/** The two points that define a swipe: where the finger came down, and where it is now. */
export class Swipe {
  private _oClickPoint: Spot | undefined;
  private _oReleasePoint: Spot | undefined;

  /** Whether the finger has moved since it came down. */
  get _bPressMove(): boolean {
    return this._oReleasePoint !== undefined;
  }

  press(at: Spot): void {
    this._oClickPoint = at;
    this._oReleasePoint = undefined;
  }

  /** If the finger came down before the turn began, its swipe starts at its first movement in this turn. */
  drag(to: Spot): void {
    if (this._oClickPoint) this._oReleasePoint = to;
    else this._oClickPoint = to;
  }

  forget(): void {
    this._oClickPoint = undefined;
    this._oReleasePoint = undefined;
  }

  /** Undefined until the finger has moved. */
  get(): { press: Spot; release: Spot } | undefined {
    const { _oClickPoint: press, _oReleasePoint: release } = this;
    return press && release ? { press, release } : undefined;
  }
}
