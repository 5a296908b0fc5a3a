import { Body } from '../../../kits/class-per-file-studio/football/Body.ts';

/** Milliseconds until a power-up on the pitch fades. */
const LIFE = 7000;

/** A power-up that waits for a ball. */
export class Token extends Body {
  /** Milliseconds on the pitch. */
  _iUnloadTime = 0;

  constructor(
    x: number,
    y: number,
    radius: number,
    private readonly type: number,
  ) {
    super(x, y, radius);
  }

  getType(): number {
    return this.type;
  }

  /** Adds to the time on the pitch, and returns whether that time is over. */
  checkUnload(elapsed: number): boolean {
    this._iUnloadTime += elapsed;
    if (this._iUnloadTime < LIFE) return false;
    this._iUnloadTime = 0;
    return true;
  }

  fadeOut(_seconds: number): void {}
}
